using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>A level's board as the player finds it, as far as a tutorial may speak of it.</summary>
internal sealed class TutorialBoard
{
    private readonly GameBoard board;

    public TutorialBoard(LevelDrawing level)
    {
        var preset = PresetParser.Parse(level.Data, seed: 1, randomizeColors: false);
        board = new LevelRun(preset, [], level.Moves, autoBonuses: false).Board;
    }

    /// <summary>A swap without a match would end the tutorial at once.</summary>
    public Move Check(Move move) =>
        board.SwapWouldCauseMatch(move.From, move.To) ? move : throw new FormatException($"the level's first move {move.From} -> {move.To} matches nothing");

    public List<Position> FindCells(ElementType kind)
    {
        var cells = new List<Position>();
        for (int y = 0; y < board.BoardHeight; y++)
            for (int x = 0; x < board.BoardWidth; x++)
                if (Holds(new Position(x, y), kind)) cells.Add(new Position(x, y));
        return cells.Count > 0 ? cells : throw new FormatException($"there is no {kind} on the level's board");
    }

    private bool Holds(Position cell, ElementType kind) =>
        board.GetPillowAtPosition(cell)?.Type == kind
        || board.GetElementInCageAtPosition(cell)?.Type == kind
        || board.GetBonusAtPosition(cell)?.Type == kind
        || board.GetPillowAtPosition(cell, GameBoard.BoardLayer.Tiles)?.Type == kind;
}
