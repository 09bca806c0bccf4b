/*
 * Begins and ends an attempt through the session. Start raises OnStart and asks for the level;
 * TakeLevel turns the answer into a GameStartResult and stores the data, seed and hash for the
 * attempt. The ending methods send the score and what was collected, and Answer translates the
 * session's result for the caller. Hash is set by a successful start and cleared by End.
 */
using Noxa.Backend;

namespace Noxa;

public sealed partial class Game
{
    /// <summary>An attempt begins; nothing is loaded yet.</summary>
    public event GameStart? OnStart;

    public void Start(GameStarted? callback)
    {
        OnStart?.Invoke();
        // TakeLevel runs as the argument of this call, so its state is in place before the
        // callback hears the result; without a callback it isn't run.
        session.StartGame(CurrentLevel, IsNightmare, (_, result, moves, levelData, _) => callback?.Invoke(TakeLevel(result, moves, levelData)));
    }

    public void End(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats,
        bool watchedAd, bool skipLocal, bool forceOnline, GameEnded? callback)
    {
        LastEndGameReason = reason;
        int coins = skipLocal ? 0 : coinsStats.JustCollected;
        int specialItems = skipLocal ? 0 : specialItemsStats.JustCollected;
        session.EndGame(CurrentLevel, LastLevel, IsNightmare, reason, score, coins, specialItems, watchedAd, skipLocal, forceOnline, Answer(reason, callback));
        Hash = null;
    }

    /// <summary>Records the end on the device; the server hears of it later.</summary>
    public void EndLocally(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats, GameEnded? callback) =>
        session.EndGameLocally(
            CurrentLevel, LastLevel, IsNightmare, reason, score, coinsStats.JustCollected, specialItemsStats.JustCollected, false, Answer(reason, callback));

    private static EndGameResponseDelegate Answer(LevelEndReason reason, GameEnded? callback) =>
        (_, result, local) => callback?.Invoke(result == Result.Failed ? LevelEndReason.Error : reason, local);

    private GameStartResult TakeLevel(Result result, int moves, string? levelData)
    {
        LastEndGameReason = LevelEndReason.OutOfMoves;
        // Set before the result is checked, so a failed answer replaces Data too.
        Data = new GameData(moves, levelData);
        if (result != Result.Finished) return GameStartResult.Error;
        // The answer to a player without lives brings no level.
        if (string.IsNullOrEmpty(levelData)) return GameStartResult.NoLives;
        tryAgainSettings.Reset();
        RandomSeed = Seed.Instance?.GetNextSeed() ?? 0;
        Hash = HashGenerator.GetNextHash();
        lastPlayedLevel.Level = CurrentLevel;
        return GameStartResult.Started;
    }
}
