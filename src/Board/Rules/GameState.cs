namespace Noxa.Switcher;

public delegate void CurrentMovesCallback(int startMovesCount, int moves);

public delegate void ScoreCalculationCallback(Dictionary<int, int> idToScore);

/// <summary>Moves, goals and score of one level. Learns from the board's events what happened.</summary>
public sealed class GameState : IGameState
{
    public GameState(int moves, int minScore, bool allowNegativeMoves, bool disablePillowsScore) => throw new NotImplementedException();

    public event CurrentMovesCallback? OnCurrentMoves;

    public event ScoreCalculationCallback? OnScoreCalculated;

    public int Moves { get; set; }

    public int Score { get; set; }

    public int Coins { get; set; }

    public int SpecialItems { get; set; }

    public bool AllowNegativeMoves { get; set; }

    public int StartMovesCount { get; }

    public int ScoreMultiplier { get; private set; } = 1;

    public IEnumerable<Requirement> Requirements => throw new NotImplementedException();

    public void AddRequirement(ElementType type, ElementColor color, int amount) => throw new NotImplementedException();

    public void AttachToGameBoard(IGameBoard gameBoard) => throw new NotImplementedException();

    /// <summary>Counts goals and score of a step. Called for each step of the attached board, and for the one that resolves a win.</summary>
    public void CollectElements(GameBoardStepData stepData) => throw new NotImplementedException();

    public void Moved() => throw new NotImplementedException();

    public bool IsWon() => throw new NotImplementedException();

    public bool IsLost() => throw new NotImplementedException();

    public bool CanCountScore() => throw new NotImplementedException();
}
