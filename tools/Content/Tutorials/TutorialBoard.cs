using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>A level's board as the player finds it and leaves it with the first move, as far as a tutorial may speak of it.</summary>
internal sealed class TutorialBoard
{
    private readonly GameBoard board;

    public TutorialBoard(LevelDrawing level)
    {
        var preset = PresetParser.Parse(level.Data, seed: 1, randomizeColors: false);
        board = new LevelRun(preset, [], level.Moves, autoBonuses: false).Board;
    }

    /// <summary>Plays a move until its match is collected. What falls then differs from game to game.</summary>
    public void Play(Move move)
    {
        board.MakeMove(move.From, move.To);
        board.CollectMatches();
    }

    /// <summary>The cells of a swap, and the lines that it makes.</summary>
    /// <exception cref="FormatException">It makes none: such a wish would end the tutorial at once.</exception>
    public List<Position> FindLine(Move move)
    {
        List<Position> cells = [move.From, move.To];
        foreach (var start in (Position[])[move.From, move.To])
        {
            foreach (var step in (Position[])[new(1, 0), new(0, 1)])
            {
                List<Position> line = [start];
                foreach (int way in (int[])[1, -1])
                    for (var at = start + Times(step, way); ColorAfter(move, at) == ColorAfter(move, start); at += Times(step, way))
                        line.Add(at);
                if (line.Count >= 3) cells.AddRange(line);
            }
        }
        return cells.Count > 2 ? cells : throw new FormatException($"the level's first move {move.From} -> {move.To} matches nothing");
    }

    /// <summary>Those that lie open; where none does, the covers that hide one.</summary>
    public List<Position> FindCells(ElementType kind)
    {
        var cells = FindCells(cell => LiesOn(cell, kind));
        if (cells.Count == 0) cells = FindCells(cell => IsCoveredOn(cell, kind));
        return cells.Count > 0 ? cells : throw new FormatException($"there is no {kind} on the level's board");
    }

    private static Position Times(Position step, int way) => new(step.x * way, step.y * way);

    /// <summary>Null for whatever is no plain piece.</summary>
    private ElementColor? ColorAfter(Move move, Position cell)
    {
        var from = cell == move.From ? move.To : cell == move.To ? move.From : cell;
        return board.GetPillowAtPosition(from) is { Type: ElementType.Pillow } piece ? piece.Color : null;
    }

    private static bool Covers(Element? element, ElementType kind) =>
        element?.Cage?.ElementInCage is { } content && content != element && (content.Type == kind || Covers(content, kind));

    private Element? ElementOn(Position cell) => board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[cell.x, cell.y];

    private bool IsCoveredOn(Position cell, ElementType kind) => Covers(ElementOn(cell), kind);

    private bool LiesOn(Position cell, ElementType kind) =>
        ElementOn(cell)?.Type == kind
        || board.GetBonusAtPosition(cell)?.Type == kind
        || board.GetPillowAtPosition(cell, GameBoard.BoardLayer.Tiles)?.Type == kind;

    private List<Position> FindCells(Predicate<Position> isMeant)
    {
        var cells = new List<Position>();
        for (int y = 0; y < board.BoardHeight; y++)
            for (int x = 0; x < board.BoardWidth; x++)
                if (isMeant(new Position(x, y))) cells.Add(new Position(x, y));
        return cells;
    }
}
