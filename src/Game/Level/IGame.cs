namespace Noxa;

public delegate void GameStart();

public delegate void GameStarted(GameStartResult result);

/// <param name="result">The reason that was given, or an error.</param>
/// <param name="local">The end was recorded on the device only.</param>
public delegate void GameEnded(LevelEndReason result, bool local);

/// <summary>The one attempt at a level that is under way.</summary>
public interface IGame
{
    Level CurrentLevel { get; }

    bool IsNightmare { get; }

    /// <summary>Names the attempt in reports; null between attempts.</summary>
    string? Hash { get; }

    int RandomSeed { get; }

    bool AutoBonusEnabled { get; set; }

    bool AutoBonusOverriden { get; set; }

    void Start(GameStarted? callback);

    void End(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats,
        bool watchedAd, bool skipLocal, bool forceOnline, GameEnded? callback);
}
