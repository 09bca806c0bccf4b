using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameState
{
    private const int GatherBonus = 100;
    private const int ExpansionBonus = 100;
    private const int ScorePerCell = 10;
    private const int BlockerGoal = 600;

    private static readonly CollectionType[] ScoredLists = [CollectionType.Matched, CollectionType.Gold, CollectionType.Other, CollectionType.Tiles];

    private readonly Dictionary<int, int> idToScore = new(GameBoard.UsualCells);

    /// <summary>Did a collector on the board take the element in this step?</summary>
    public static bool WentIntoCollector(ElementData element, GameBoardStepData stepData)
    {
        foreach (int collector in stepData.GetCollectors())
            foreach (var taken in stepData.GetForCollector(collector))
                if (taken.Id == element.Id) return true;
        return false;
    }

    private void CountScore(GameBoardStepData stepData)
    {
        int expansion = ExpansionBonus * stepData.Get(CollectionType.Gold).Count;
        int line = 0;
        foreach (var piece in stepData.Get(CollectionType.Matched))
        {
            if (piece.Type != ElementType.Pillow) continue;
            if (CombinationAt(piece.Position, stepData.Combinations) is { } combination)
                line = (combination.Length - 1) * ScorePerCell * ScoreMultiplier;
            ScorePiece(piece, line, HasRequirement(piece.Type, piece.Color) || WentIntoCollector(piece, stepData));
        }
        foreach (var type in (ReadOnlySpan<CollectionType>)[CollectionType.Gold, CollectionType.Other, CollectionType.ByBooster])
        {
            foreach (var piece in stepData.Get(type))
            {
                if (piece.Type != ElementType.Pillow) continue;
                bool gathered = HasRequirement(piece.Type, piece.Color) || (type != CollectionType.ByBooster && WentIntoCollector(piece, stepData));
                ScorePiece(piece, expansion, gathered);
            }
        }
        foreach (var type in ScoredLists)
            foreach (var element in stepData.Get(type))
                if (element.Type != ElementType.Pillow && element.Id != ElementData.INVALID.Id) Enter(element.Id, ScoreOfSpecial(element, stepData));

        void ScorePiece(ElementData piece, int points, bool gathered) =>
            Enter(piece.Id, disablePillowsScore ? 0 : gathered ? points + GatherBonus : CanCountScore() ? points : 0);
    }

    private void Enter(int id, int points)
    {
        idToScore[id] = points;
        Score += points;
    }

    private int ScoreOfSpecial(ElementData element, GameBoardStepData stepData)
    {
        var type = element.Type;
        if (WentIntoCollector(element, stepData))
        {
            bool byScreen = stepData.CollectedElementToCollectorType.TryGetValue(element.Id, out var collector)
                && collector is ElementType.TvSet or ElementType.Computer;
            int score = byScreen ? ElementScores.Of(type) : ElementScores.OfCollected(type);
            return score == BlockerGoal - GatherBonus && ElementScores.IsBlocker(type) ? BlockerGoal : score;
        }
        if (!HasRequirement(type, element.Color)) return ElementScores.OfRemoved(type);
        return ElementScores.Of(type) + (ElementScores.IsBlocker(type) ? GatherBonus : 0);
    }

    private static Combination? CombinationAt(Position position, List<Combination> combinations)
    {
        foreach (var combination in combinations)
            if (combination.MatchedPositions.Contains(position)) return combination;
        return null;
    }
}
