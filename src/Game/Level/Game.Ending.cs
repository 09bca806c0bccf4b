/*
 * Concludes an attempt once, however many calls announce its end. Conclude fixes the outcome on
 * its first call and tells the trackers and boosters; MeetGoals does this early for a win, and End
 * and EndLocally then get the stored outcome. ReportEnd has a guard of its own, so tracking hears
 * of one end as well. End keeps a fixed order: report, conclude, clear the boosters, hand over to
 * the session, drop Hash.
 */
using Noxa.Backend;

namespace Noxa;

public sealed partial class Game
{
    /// <summary>
    /// Null until the attempt is concluded. It has to be null again when the next one begins, or
    /// Conclude would answer with the earlier outcome.
    /// </summary>
    private AttemptOutcome? outcome;
    private bool isEndReported;

    /// <summary>
    /// All goals are reached, and whatever happens from now on, the level is won. The show that follows may still add to the score.
    /// </summary>
    public void MeetGoals(int score, int coinsCollected, int specialItemsCollected)
    {
        if (outcome is not null || IsLevelEditor) return;
        // The win gives back what was at stake.
        session.Together(() =>
        {
            // Comes before NoteWin, because Conclude asks PlayerProgress whether the level had
            // already been won.
            Conclude(LevelEndReason.Success);
            session.NoteWin(CurrentLevel, IsNightmare, score, coinsCollected + ExtraCoins, specialItemsCollected);
        });
    }

    public void NoteWatchedAd(int score) => session.NoteWatchedAd(CurrentLevel, LastLevel, IsNightmare, score);

    /// <summary>A level may end in several steps: on the board, on the device, with the server. It counts once, with the first.</summary>
    public AttemptOutcome Conclude(LevelEndReason reason)
    {
        // The first reason holds: once MeetGoals has concluded a win, a later call with another
        // reason still gets the outcome of the win.
        if (outcome is not null) return outcome;
        var progress = PlayerProgress.instance;
        bool isWon = reason == LevelEndReason.Success;
        // Without PlayerProgress both comparisons give false, so the win counts neither as the
        // first nor as the newest level. The outcome is stored before the calls below, so a nested
        // Conclude returns at once.
        outcome = new AttemptOutcome(
            IsFirstWin: isWon && progress?.IsLevelWon(CurrentLevel) == false,
            IsNewestLevel: isWon && !IsNightmare && progress?.CurrentLevel == CurrentLevel,
            HasDynamite: isWon && goldMine.HasDynamiteOnLevel(CurrentLevel));
        gameTracker.LevelEnd(reason, CurrentLevel, IsNightmare);
        if (amuletBoosters.IsActiveOn(CurrentLevel)) amuletBoosters.LevelEnd(reason);
        if (specialBoosters.IsActive(CurrentLevel, IsNightmare)) specialBoosters.LevelEnd(reason);
        return outcome;
    }

    /// <summary>
    /// Once for each attempt, and before anybody books it: reports compare it with what the player had reached until then.
    /// </summary>
    public void ReportEnd(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats)
    {
        if (isEndReported) return;
        isEndReported = true;
        tracking.EndGame(
            CurrentLevel, IsNightmare, Hash, score, movesLeft, reason, coinsStats.Total, coinsStats.TimeLeft, coinsStats.RequiredCoins,
            AmuletMoves, coins.CurrentCoinIcon, specialItemsStats.Total, specialItemsStats.TimeLeft, specialItemsStats.RequiredItems,
            SpecialBoostersAmount);
        tracking.CoinsGained(coinsStats.JustCollected, coins.CurrentCoinIcon, coinsStats.Total, coinsStats.RequiredCoins);
        tracking.SpecialItemsGained(
            specialItemsStats.JustCollected, specialItems.CurrentItemIcon, specialItemsStats.Total, specialItemsStats.RequiredItems);
    }

    public void End(
        LevelEndReason reason, int score, int movesLeft, CoinsStats coinsStats, SpecialItemsStats specialItemsStats,
        bool watchedAd, bool skipLocal, bool forceOnline, GameEnded? callback)
    {
        LevelRecording.End();
        // Has to precede ForgetBoosters and the clearing of Hash, since the report reads Hash,
        // AmuletMoves and SpecialBoostersAmount.
        ReportEnd(reason, score, movesLeft, coinsStats, specialItemsStats);
        var (_, isNewestLevel, hasDynamite) = Conclude(reason);
        (LastCollectedSpecialItems, LastCollectedDynamite) = (specialItemsStats.JustCollected, hasDynamite);
        (ForcedCoinType, ForcedSpecialItemType) = ("", "");
        orvioTeamManager.LevelEnd(reason);
        if (isNewestLevel)
            tracking.LevelUp(CurrentLevel.ToInt(), AmuletMoves, SpecialBoostersAmount, specialItemsStats.Total, coinsStats.Total);
        ForgetBoosters();

        // With skipLocal the session gets no coins or items, though the report above has counted
        // them in full.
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
        // Only concludes: the report, the boosters and Hash are left to End.
        Conclude(reason);
        session.EndGameLocally(
            CurrentLevel, LastLevel, IsNightmare, reason, score, coinsStats.JustCollected, specialItemsStats.JustCollected, false,
            (_, result, local) => callback?.Invoke(result == Result.Failed ? LevelEndReason.Error : reason, local));
    }

    /// <summary>
    /// Without a callback there is no handler at all, so the gold mine and team requests below are
    /// skipped too. The callback hears of failures as well; the requests follow only a finished
    /// result.
    /// </summary>
    private EndGameResponseDelegate? AnswerEnd(
        LevelEndReason reason, GameEnded? callback) => callback is null ? null : (_, result, local) =>
    {
        callback(result == Result.Failed ? LevelEndReason.Error : reason, local);
        if (result != Result.Finished) return;
        if (goldMine.IsEnabled) session.GoldMine(false, null);
        if (!orvioTeamManager.RequestsFetchNeeded || !orvioTeamManager.IsUnlocked()) return;
        // Cleared before the request, so that a further answer doesn't ask again.
        orvioTeamManager.RequestsFetchNeeded = false;
        session.RequestCenter(false, ProductId.Invalid, 0, null);
    };
}
