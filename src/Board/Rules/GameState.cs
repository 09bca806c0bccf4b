namespace Noxa.Switcher;

public delegate void CurrentMovesCallback(int startMovesCount, int moves);

public delegate void ScoreCalculationCallback(Dictionary<int, int> idToScore);

/// <summary>Moves, goals and score of one level. Learns from the board's events what happened.</summary>
public sealed partial class GameState(int moves, int minScore, bool allowNegativeMoves, bool disablePillowsScore) : IGameState
{
    private readonly List<Requirement> levelRequirements = [];

    /// <summary>Raised before each move is counted.</summary>
    public event CurrentMovesCallback? OnCurrentMoves;

    /// <summary>The scores of a step by the ids of its elements; the table is reused.</summary>
    public event ScoreCalculationCallback? OnScoreCalculated;

    /// <summary>May fall below 0 where negative moves are allowed.</summary>
    public int Moves { get; set; } = moves;

    public int Score { get; set; }

    /// <summary>The score that the level's first star asks for; it decides nothing here.</summary>
    public int MinScore { get; } = minScore;

    /// <summary>Coins collected in this level; <see cref="CoinsOnStart"/> is what the player brought along.</summary>
    public int Coins { get; set; }

    public int CoinsOnStart { get; set; }

    public int SpecialItems { get; set; }

    public int SpecialItemsOnStart { get; set; }

    public bool AllowNegativeMoves { get; set; } = allowNegativeMoves;

    public int StartMovesCount { get; } = moves;

    /// <summary>Grows with each step of a cascade.</summary>
    public int ScoreMultiplier { get; private set; } = 1;

    public IReadOnlyList<Requirement> Requirements => levelRequirements;

    public void AddRequirement(ElementType type, ElementColor color, int amount) =>
        levelRequirements.Add(new Requirement(type, color, amount));

    public void AttachToGameBoard(IGameBoard gameBoard)
    {
        gameBoard.Requirements = Requirements;
        gameBoard.OnElementsCollected += CollectElements;
        gameBoard.OnPlayerMoved += (_, _) => ScoreMultiplier = 1;
    }

    public bool HasRequirement(Element element) => HasRequirement(element.Type, element.Color);

    /// <summary>Does any goal, finished or not, ask for it?</summary>
    public bool HasRequirement(ElementType type, ElementColor color)
    {
        foreach (var goal in levelRequirements)
            if (Requirement.IsElementARequirement(type, color, goal)) return true;
        return false;
    }

    /// <summary>What the first goal of the type still asks for; -1 when there is none.</summary>
    public int GetRequiredAmountOfElementType(ElementType type) => levelRequirements.Find(goal => goal.Type == type)?.Amount ?? -1;

    /// <summary>
    /// Counts goals and score of a step. Called for each step of the attached board, and for the one that resolves a win.
    /// </summary>
    public void CollectElements(GameBoardStepData stepData)
    {
        idToScore.Clear();
        CountGoals(stepData);
        CalculateScoreForPillows(stepData);
        CalculateScoreForSpecialElements(stepData);
        ScoreMultiplier++;
        if (idToScore.Count > 0) OnScoreCalculated?.Invoke(idToScore);
        foreach (var element in stepData.Get(GameBoardStepData.CollectionType.ToBoard))
        {
            if (element.Type is ElementType.Coin or ElementType.Clover) Coins++;
            else if (element.Type == ElementType.SpecialItem) SpecialItems++;
        }
    }

    public void Moved()
    {
        OnCurrentMoves?.Invoke(StartMovesCount, Moves);
        Moves--;
    }

    /// <summary>All goals are reached; a level without goals is won when its moves are used up.</summary>
    public bool IsWon()
    {
        foreach (var goal in levelRequirements)
            if (goal.Amount >= 1) return false;
        return levelRequirements.Count > 0 || (Moves == 0 && !AllowNegativeMoves);
    }

    public bool IsLost() => Moves == 0 && !AllowNegativeMoves && !IsWon();

    public bool CanCountScore() => Moves >= 0;

    public void DebugWinGame(int score)
    {
        (Moves, Score) = (0, score);
        foreach (var goal in levelRequirements) goal.Amount = 0;
    }

    public void DebugLoseGame() => (Moves, Score, AllowNegativeMoves) = (0, 0, false);

    public void DebugAddCoins(int amount) => Coins += amount;

    public void DebugAddSpecialItems(int amount) => SpecialItems += amount;

    private void CountGoals(GameBoardStepData stepData)
    {
        foreach (var type in ScoredLists)
            foreach (var element in stepData.Get(type))
                if (!ElementWasCollectedIntoCollector(element.Id, stepData)) CountForGoal(element);
        foreach (var element in stepData.Get(GameBoardStepData.CollectionType.ByBooster)) CountForGoal(element);
    }

    private void CountForGoal(ElementData element)
    {
        foreach (var goal in levelRequirements)
        {
            if (goal.Amount < 1 || !Requirement.IsElementARequirement(element.Type, element.Color, goal)) continue;
            goal.Amount--;
            return;
        }
    }
}
