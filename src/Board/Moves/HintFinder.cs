namespace Noxa.Switcher;

/// <summary>
/// Finds the move to show to a player who hesitates: the one whose lines collect or hit most. What is asked for counts more, but hardly
/// anything stands on a board for nothing: it feeds, opens or makes what is wanted.
/// </summary>
public sealed class HintFinder(IMatchFinder matchFinder, GameBoard board) : MoveFinder(matchFinder)
{
    private const int MatchedValue = 4;
    private const int HitValue = 3;

    private static readonly Position[] Around = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    /// <summary>The ids of what the swap has reached so far. What covers several cells counts once.</summary>
    private readonly HashSet<int> reached = [];

    protected override int EstimateBoardValue(Element?[,] elements)
    {
        int value = 0;
        reached.Clear();
        var matches = MatchFinder.FindMatches(elements, true, -1, -1, -1, -1);
        foreach (var match in matches)
            for (int i = 0; i < match.Length; i++)
                if (elements[match[i].x, match[i].y] is { } element && reached.Add(element.Id)) value += JudgeMatched(element, match[i]);
        foreach (var match in matches)
        {
            for (int i = 0; i < match.Length; i++)
                foreach (var step in Around)
                    if (GetElementAt(elements, match[i] + step) is { HasAbilities: true } element && element.ActivatedByNeighbour())
                        value += JudgeHit(element);
            value += JudgeGold(elements, match.Position, default(Position) - match.Direction);
            value += JudgeGold(elements, match[match.Length - 1], match.Direction);
        }
        return value;
    }

    /// <summary>Of equals the lowest on the board: the most comes down behind it.</summary>
    protected override Move? GetBestMove(List<Move> moves, List<Move> purpleMoves) =>
        Enumerable.Reverse(moves).MaxBy(move => move.Value);

    private int JudgeMatched(Element element, Position cell)
    {
        var floor = board.GetBoardForLayer(GameBoard.BoardLayer.Tiles)[cell.x, cell.y];
        int wanted = CountWanted(element) + (IsWanted(floor) ? 1 : 0);
        return 1 + Math.Max(MatchedValue * wanted, element.HasAbilities ? HitValue : 0);
    }

    private int JudgeHit(Element element) =>
        reached.Add(element.Id) ? (MakesWhatIsDone(element) ? 0 : HitValue) + CountWanted(element) : 0;

    /// <summary>A line of gold runs on from both ends of a match until something stops it.</summary>
    private int JudgeGold(Element?[,] elements, Position end, Position direction)
    {
        int value = 0;
        for (var cell = end + direction; GetElementAt(elements, cell) is { } element; cell += direction)
        {
            if (element.HasAbilities && element.ActivatedByGoldTile()) value += JudgeHit(element);
            if (element.IsBlockingTilesCreation()) break;
        }
        return value;
    }

    /// <summary>The element and what is shut in it.</summary>
    private int CountWanted(Element element)
    {
        var content = element.Cage?.ElementInCage;
        return (IsWanted(element) ? 1 : 0) + (content != element && IsWanted(content) ? 1 : 0);
    }

    private bool IsWanted(Element? element) =>
        element is { Type: not ElementType.None }
        && (IsGoal(element.Type, element.Color, isOpen: true) || board.HasCollectorRequirement(new ElementData(element, default)));

    private bool MakesWhatIsDone(Element element) =>
        element is IGenerator maker && (maker.GetGeneratedElementType(), maker.GetGeneratedElementColor()) is var (type, color)
        && IsGoal(type, color, isOpen: false) && !IsGoal(type, color, isOpen: true);

    private bool IsGoal(ElementType type, ElementColor color, bool isOpen)
    {
        if (board.Requirements is not { } goals) return false;
        for (int i = 0; i < goals.Count; i++)
            if (goals[i].Amount > 0 == isOpen && Requirement.IsElementARequirement(type, color, goals[i])) return true;
        return false;
    }
}
