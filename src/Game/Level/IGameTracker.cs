namespace Noxa;

/// <summary>Counts the tries at the player's newest level.</summary>
public interface IGameTracker
{
    void LevelStart(Level level, bool nightmare, bool activeBM, bool activeTimeBM);

    void LevelEnd(LevelEndReason reason, Level level, bool nightmare);

    void Clear();

    int AttemptsToWin { get; }

    /// <summary>Every try was played with the booster machine.</summary>
    bool WithBMOnly { get; }

    /// <summary>Every try was played while the booster machine ran for a time.</summary>
    bool WithTimeBMOnly { get; }
}
