/*
 * Scores the elements of one step. CollectElements clears idToScore, then has the pillows scored
 * and after them the other elements, and raises ScoreMultiplier only afterwards. Both passes go
 * through Enter, which files the points under the element's id and adds them to Score. What a goal
 * asks for or a collector took is scored by other rules than what merely leaves the board.
 */
using static Noxa.Switcher.ElementScores;
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameState
{
    private const int GatherBonus = 100;
    private const int ExpansionBonus = 100;
    private const int ScorePerCell = 10;
    private const int BlockerGoal = 600;

    private static readonly CollectionType[] ScoredLists =
        [CollectionType.Matched, CollectionType.Gold, CollectionType.Other, CollectionType.Tiles];

    private readonly Dictionary<int, int> idToScore = new(GameBoard.UsualCells);

    public static bool ElementWasCollectedIntoCollector(int elementId, GameBoardStepData stepData)
    {
        foreach (int collector in stepData.GetCollectors())
            foreach (var taken in stepData.GetForCollector(collector))
                if (taken.Id == elementId) return true;
        return false;
    }

    /// <summary>
    /// Matched pillows score by their combination: length 4 at multiplier 2 gives (4 - 1) * 10 * 2
    /// = 60, or 160 when gathered. The others score by the number of gold elements in the step:
    /// with 3 of them each pillow gets 300, or 400 when gathered.
    /// </summary>
    private void CalculateScoreForPillows(GameBoardStepData stepData)
    {
        int expansion = ExpansionBonus * stepData.Get(CollectionType.Gold).Count;
        int line = 0;
        foreach (var piece in stepData.Get(CollectionType.Matched))
        {
            if (piece.Type != ElementType.Pillow) continue;
            // A pillow outside the combinations keeps the value of the one before it, 0 at the
            // start.
            if (FindCombinationContainingPosition(piece.Position, stepData.Combinations) is { } combination)
                line = CalculateScoreCombinationRate(combination) * ScoreMultiplier;
            bool gathered = HasRequirement(piece.Type, piece.Color) || ElementWasCollectedIntoCollector(piece.Id, stepData);
            Enter(piece.Id, CalculateScorePerPillow(gathered, line));
        }
        foreach (var type in (ReadOnlySpan<CollectionType>)[CollectionType.Gold, CollectionType.Other, CollectionType.ByBooster])
        {
            foreach (var piece in stepData.Get(type))
            {
                if (piece.Type != ElementType.Pillow) continue;
                bool gathered = HasRequirement(piece.Type, piece.Color)
                    || (type != CollectionType.ByBooster && ElementWasCollectedIntoCollector(piece.Id, stepData));
                Enter(piece.Id, CalculateScorePerPillow(gathered, expansion));
            }
        }
    }

    private void CalculateScoreForSpecialElements(GameBoardStepData stepData)
    {
        // ByBooster isn't among these lists, so special elements that a booster takes get no score
        // here.
        foreach (var type in ScoredLists)
            foreach (var element in stepData.Get(type))
                if (element.Type != ElementType.Pillow && element.Id != ElementData.INVALID.Id)
                    Enter(element.Id, CalculateScoreForElement(element, stepData));
    }

    /// <summary>
    /// Gathered pieces score even with moves below 0, others don't; disablePillowsScore overrules
    /// both.
    /// </summary>
    private int CalculateScorePerPillow(bool gathered, int points) =>
        disablePillowsScore ? 0 : gathered ? points + GatherBonus : CanCountScore() ? points : 0;

    private void Enter(int id, int points)
    {
        // A repeated id would overwrite its entry but count twice in Score; GameBoardStepData.Add
        // refuses an id it already knows for the scored lists.
        idToScore[id] = points;
        Score += points;
    }

    private int CalculateScoreForElement(ElementData element, GameBoardStepData stepData)
    {
        var type = element.Type;
        if (ElementWasCollectedIntoCollector(element.Id, stepData))
        {
            bool byScreen = stepData.CollectedElementToCollectorType.TryGetValue(element.Id, out var collector)
                && collector is ElementType.TvSet or ElementType.Computer;
            int score = byScreen ? GetScoreForSpecialElement(type) : GetScoreForSpecialElementCollectedToCollector(type);
            // Only a score of exactly 600 - 100 = 500 is raised to 600; others stay as they are.
            return score == BlockerGoal - GatherBonus && ShouldGiveBlockerScore(type) ? BlockerGoal : score;
        }
        if (!HasRequirement(type, element.Color)) return GetScoreForSpecialElementRemoval(type);
        return GetScoreForSpecialElement(type) + (ShouldGiveBlockerScore(type) ? GatherBonus : 0);
    }

    private static int CalculateScoreCombinationRate(Combination combination) => (combination.Length - 1) * ScorePerCell;

    private static Combination? FindCombinationContainingPosition(Position position, List<Combination> combinations)
    {
        foreach (var combination in combinations)
            if (combination.MatchedPositions.Contains(position)) return combination;
        return null;
    }
}
