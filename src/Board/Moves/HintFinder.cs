namespace Noxa.Switcher;

/// <summary>
/// Finds the move to show to a player who hesitates: the one whose lines collect or reach most of what the goals still ask for.
/// </summary>
public sealed class HintFinder(IMatchFinder matchFinder, GameBoard board) : MoveFinder(matchFinder)
{
    private const int MatchedValue = 4;
    private const int ReachedValue = 3;

    private static readonly Position[] Around = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    private readonly HashSet<Position> counted = [];

    protected override int EstimateBoardValue(Element?[,] elements)
    {
        int value = 0;
        counted.Clear();
        var matches = MatchFinder.FindMatches(elements, true, -1, -1, -1, -1);
        foreach (var match in matches)
            for (int i = 0; i < match.Length; i++)
                if (counted.Add(match[i])) value += 1 + MatchedValue * CountMatched(elements, match[i]);
        foreach (var match in matches)
        {
            for (int i = 0; i < match.Length; i++)
            {
                foreach (var step in Around)
                {
                    var cell = match[i] + step;
                    if (counted.Add(cell) && At(elements, cell) is { HasAbilities: true } element)
                        value += ReachedValue * CountWanted(element);
                }
            }
            value += ReachedValue * CountOnGold(elements, match.Position, default(Position) - match.Direction);
            value += ReachedValue * CountOnGold(elements, match[match.Length - 1], match.Direction);
        }
        return value;
    }

    /// <summary>Of equals the lowest on the board: the most comes down behind it.</summary>
    protected override Move? GetBestMove(List<Move> moves, List<Move> purpleMoves) =>
        Enumerable.Reverse(moves).MaxBy(move => move.Value);

    private Element? At(Element?[,] elements, Position cell) =>
        GameBoard.CheckIfPositionIsOnBoard(cell, board.BoardWidth, board.BoardHeight) ? elements[cell.x, cell.y] : null;

    private int CountMatched(Element?[,] elements, Position cell)
    {
        var floor = board.GetBoardForLayer(GameBoard.BoardLayer.Tiles)[cell.x, cell.y];
        return CountWanted(elements[cell.x, cell.y]) + (IsWanted(floor) ? 1 : 0);
    }

    /// <summary>The element and what is shut in it.</summary>
    private int CountWanted(Element? element)
    {
        var content = element?.Cage?.ElementInCage;
        return (IsWanted(element) ? 1 : 0) + (content != element && IsWanted(content) ? 1 : 0);
    }

    /// <summary>A line of gold runs on from both ends of a match until something stops it.</summary>
    private int CountOnGold(Element?[,] elements, Position end, Position direction)
    {
        int count = 0;
        for (var cell = end + direction; At(elements, cell) is { } element; cell += direction)
        {
            if (element.HasAbilities && element.ActivatedByGoldTile() && counted.Add(cell)) count += CountWanted(element);
            if (element.IsBlockingTilesCreation()) break;
        }
        return count;
    }

    private bool IsWanted(Element? element)
    {
        if (element is null or { Type: ElementType.None } || board.Requirements is not { } goals) return false;
        for (int i = 0; i < goals.Count; i++)
            if (goals[i].Amount > 0 && Requirement.IsElementARequirement(element, goals[i])) return true;
        return false;
    }
}
