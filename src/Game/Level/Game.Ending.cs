using Noxa.Backend;

namespace Noxa;

public sealed partial class Game
{
    /// <summary>The device has recorded that win already, so the player stands at the next level.</summary>
    private bool hasWonNewestLevel;

    public void End(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats,
        bool watchedAd, bool skipLocal, bool forceOnline, GameEnded? callback)
    {
        LevelRecording.End();
        tracking.EndGame(
            CurrentLevel, IsNightmare, Hash, score, movesLeft, reason, coinsStats.Total, coinsStats.TimeLeft, coinsStats.RequiredCoins,
            AmuletMoves, coins.CurrentCoinIcon, specialItemsStats.Total, specialItemsStats.TimeLeft, specialItemsStats.RequiredItems,
            SpecialBoostersAmount);
        gameTracker.LevelEnd(reason, CurrentLevel, IsNightmare);
        tracking.CoinsGained(coinsStats.JustCollected, coins.CurrentCoinIcon, coinsStats.Total, coinsStats.RequiredCoins);
        tracking.SpecialItemsGained(
            specialItemsStats.JustCollected, specialItems.CurrentItemIcon, specialItemsStats.Total, specialItemsStats.RequiredItems);

        LastEndGameReason = reason;
        LastCollectedSpecialItems = specialItemsStats.JustCollected;
        LastCollectedDynamite = reason == LevelEndReason.Success && goldMine.HasDynamiteOnLevel(CurrentLevel);
        (ForcedCoinType, ForcedSpecialItemType) = ("", "");
        EndLevelForActiveOnLogic(reason);
        orvioTeamManager.LevelEnd(reason);
        if (hasWonNewestLevel || WinsNewestLevel(reason))
            tracking.LevelUp(CurrentLevel.ToInt(), AmuletMoves, SpecialBoostersAmount, specialItemsStats.Total, coinsStats.Total);
        ForgetBoosters();

        session.EndGame(
            CurrentLevel, LastLevel, IsNightmare, reason, score, skipLocal ? 0 : coinsStats.JustCollected,
            skipLocal ? 0 : specialItemsStats.JustCollected, watchedAd, skipLocal, forceOnline, AnswerEnd(reason, callback));
        Crashlytics.Instance?.GetLevelTracker().LevelEnd();
        Hash = null;
    }

    /// <summary>Records the end on the device; the server hears of it later.</summary>
    public void EndLocally(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats, GameEnded? callback)
    {
        // Once the device has recorded the win, the level no longer looks like the one that the player was stuck on.
        gameTracker.LevelEnd(reason, CurrentLevel, IsNightmare);
        hasWonNewestLevel = WinsNewestLevel(reason);
        EndLevelForActiveOnLogic(reason);
        session.EndGameLocally(
            CurrentLevel, LastLevel, IsNightmare, reason, score, coinsStats.JustCollected, specialItemsStats.JustCollected, false,
            (_, result, local) => callback?.Invoke(result == Result.Failed ? LevelEndReason.Error : reason, local));
    }

    private bool WinsNewestLevel(LevelEndReason reason) =>
        reason == LevelEndReason.Success && !IsNightmare && PlayerProgress.instance?.CurrentLevel.ToInt() == CurrentLevel.ToInt();

    private EndGameResponseDelegate? AnswerEnd(
        LevelEndReason reason, GameEnded? callback) => callback is null ? null : (_, result, local) =>
    {
        callback(result == Result.Failed ? LevelEndReason.Error : reason, local);
        if (result != Result.Finished) return;
        if (goldMine.IsEnabled) session.GoldMine(false, null);
        if (!orvioTeamManager.RequestsFetchNeeded || !orvioTeamManager.IsUnlocked()) return;
        orvioTeamManager.RequestsFetchNeeded = false;
        session.RequestCenter(false, ProductId.Invalid, 0, null);
    };
}
