/*
 * Scores each move by making the swap in the board's own arrays, finding the matches it leads to,
 * adding up what they do for the goals, and swapping back. Best reads the goals into wishes once,
 * calls Judge for each move and keeps the highest value. Judge and its helpers share matched, hit
 * and cashed, which are emptied for each move and filled in a fixed order: matched cells first,
 * then what these set off elsewhere. What falls in afterwards isn't played out. As this state
 * lives in fields, two threads mustn't share a player.
 */
using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Solver;

/// <summary>Takes the move that does most for the goals at once, as an attentive player would who doesn't plan ahead.</summary>
public sealed class GreedyPlayer : Player
{
    /// <summary>Gold under a wanted piece is a promise only: the next match may take another colour.</summary>
    private const double Gilding = 0.25;

    /// <summary>What has to fall far gains little by one cell.</summary>
    private const double Sinking = 0.5;

    /// <summary>
    /// A match of three adds nothing for its length, one of four 0.05, one of five 0.10.
    /// </summary>
    private const int LongMatch = 4;
    private const double LongMatchValue = 0.05;
    private const double BonusValue = 0.1;

    private static readonly Position[] Around = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    private readonly MatchFinder matchFinder = new();
    private readonly Wishes wishes = new();
    /// <summary>
    /// Cells of the matches, ids of the elements already counted, and colours matched on gold, all
    /// for the move being judged.
    /// </summary>
    private readonly HashSet<Position> matched = [];
    private readonly HashSet<int> hit = [];
    private readonly HashSet<ElementColor> cashed = [];

    /// <summary>For a board that somebody else drives; null when it offers no move.</summary>
    public Move? Choose(GameBoard board, IReadOnlyList<Requirement> goals) => Best(board, goals, board.GetMoves());

    protected override Move Choose(LevelRun run, List<Move> moves) => Best(run.Board, run.State.Requirements, moves)!;

    /// <summary>Null when there is none to choose from.</summary>
    internal Move? Best(GameBoard board, IReadOnlyList<Requirement> goals, List<Move> moves)
    {
        wishes.Read(board, goals);
        (Move? Move, double Value) best = (null, double.NegativeInfinity);
        // The first of several equal moves wins, and even a move worth 0 beats the starting value,
        // so only an empty list gives null.
        foreach (var move in moves)
            if (Judge(board, move) is var value && value > best.Value) best = (move, value);
        return best.Move;
    }

    /// <summary>
    /// Looks through a cover that lets matches pass to what lies beneath; anything else, null
    /// included, comes back as it is.
    /// </summary>
    private static Element? Shown(Element? element) =>
        element?.PassThru is { } cover && cover.IsPassThru() ? cover.GetElementUnderneath() : element;

    private static ElementColor ColorOf(Element? element) => element?.Matchable?.GetElementColor() ?? element?.Color ?? ElementColor.None;

    private static bool IsGold(Element? tile) => tile is { Type: ElementType.GoldTile or ElementType.InfiniteGoldTile };

    /// <summary>
    /// The first index is x, the second y. Neighbours and gold lines step over the edge, so they
    /// ask here before they read a cell.
    /// </summary>
    private static bool IsOnBoard(Element?[,] pieces, Position cell) =>
        cell.x >= 0 && cell.y >= 0 && cell.x < pieces.GetLength(0) && cell.y < pieces.GetLength(1);

    private double Judge(GameBoard board, Move move)
    {
        var pieces = board.GetBoardForLayer(BoardLayer.Pillows);
        var floor = board.GetBoardForLayer(BoardLayer.Tiles);
        // References into the array let one tuple swap make the move and the same one undo it.
        // Leaving before the undo would have the next moves judged on a changed board.
        ref var from = ref pieces[move.From.x, move.From.y];
        ref var to = ref pieces[move.To.x, move.To.y];
        (from, to) = (to, from);
        matched.Clear();
        hit.Clear();
        cashed.Clear();
        double value = 0;
        var matches = matchFinder.FindMatches(pieces, true, -1, -1, -1, -1);
        foreach (var match in matches)
        {
            if (match.Length >= LongMatch) value += LongMatchValue * (match.Length - LongMatch + 1);
            // Where two matches cross, the shared cell is in both; Add refuses it the second time,
            // so it counts once.
            for (int i = 0; i < match.Length; i++)
                if (matched.Add(match[i])) value += JudgeMatched(board, pieces, floor, match[i]);
        }
        // Needs the colours that the loop above has gathered from all matches.
        value += JudgeCashIn(pieces, floor);
        // Waits until matched is complete, or a cell of a later match would pass for a neighbour.
        foreach (var cell in matched)
            foreach (var step in Around) value += JudgeNeighbour(pieces, cell + step);
        foreach (var match in matches)
        {
            // Gold runs on from both ends of the match: ahead from its last cell, and backwards
            // from its first.
            value += JudgeGoldLine(pieces, floor, match[match.Length - 1], match.Direction);
            value += JudgeGoldLine(pieces, floor, match.Position, default(Position) - match.Direction);
        }
        (from, to) = (to, from);
        return value;
    }

    private double JudgeMatched(GameBoard board, Element?[,] pieces, Element?[,] floor, Position cell)
    {
        var piece = Shown(pieces[cell.x, cell.y]);
        var tile = floor[cell.x, cell.y];
        if (IsGold(tile)) cashed.Add(ColorOf(piece));
        if (piece is not null) hit.Add(piece.Id);
        double value = WithContent(piece);
        if (tile is ITileElement) value += wishes.Of(tile);
        if (board.GetBonusAtPosition(cell) is not null) value += BonusValue;
        // Pieces at a smaller y sink when this cell empties. Three matched cells below one such
        // piece add 3 × 0.5 of its wish.
        for (int y = 0; y < cell.y; y++)
            if (pieces[cell.x, y] is ICustomTipSupporter falling && falling.ShouldUseFallingTip())
                value += Sinking * wishes.Of(pieces[cell.x, y]);
        return value;
    }

    /// <summary>
    /// The second test keeps a piece that is its own cage's content from counting twice.
    /// </summary>
    private double WithContent(Element? piece) =>
        wishes.Of(piece) + (piece?.Cage?.ElementInCage is { } content && content != piece ? wishes.Of(content) : 0);

    /// <summary>A match on gold takes all gilded pieces of its colour along.</summary>
    private double JudgeCashIn(Element?[,] pieces, Element?[,] floor)
    {
        if (cashed.Count == 0) return 0;
        double value = 0;
        for (int x = 0; x < pieces.GetLength(0); x++)
        {
            for (int y = 0; y < pieces.GetLength(1); y++)
            {
                // Matched cells already have their value from JudgeMatched.
                if (!IsGold(floor[x, y]) || matched.Contains(new(x, y))) continue;
                var piece = Shown(pieces[x, y]);
                if (piece?.CanBeCollectedByGoldTiles() == true && cashed.Contains(ColorOf(piece))) value += WithContent(piece);
            }
        }
        return value;
    }

    private double JudgeNeighbour(Element?[,] pieces, Position cell)
    {
        if (!IsOnBoard(pieces, cell) || matched.Contains(cell)) return 0;
        if (Shown(pieces[cell.x, cell.y]) is not { HasAbilities: true } element) return 0;
        // An element beside several matched cells counts once. Its id is noted only if it reacts
        // to neighbours, so one that doesn't can still count in a gold line.
        return element.ActivatedByNeighbour() && hit.Add(element.Id) ? wishes.Of(element) : 0;
    }

    /// <summary>
    /// Walks outwards until the edge, a cell that shows nothing, or an obstacle.
    /// </summary>
    private double JudgeGoldLine(Element?[,] pieces, Element?[,] floor, Position end, Position direction)
    {
        double value = 0;
        for (var cell = end + direction; IsOnBoard(pieces, cell) && Shown(pieces[cell.x, cell.y]) is { } element; cell += direction)
        {
            // What gold sets off counts in full, but once; a plain piece only gets the share for
            // gilding.
            if (element.HasAbilities && element.ActivatedByGoldTile()) value += hit.Add(element.Id) ? wishes.Of(element) : 0;
            else if (!element.HasAbilities) value += Gilding * wishes.Of(element);
            bool isSpecialFloor = floor[cell.x, cell.y] is { Type: not ElementType.None } tile && !IsGold(tile);
            // Comes after the value is added, so the cell that stops the line still counts itself.
            if (element.IsBlockingTilesCreation() || isSpecialFloor) break;
        }
        return value;
    }
}
