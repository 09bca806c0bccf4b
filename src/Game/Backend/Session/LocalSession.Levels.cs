using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// Starting and ending levels. Lives are the device's business; results go to the server when it is there and knows all earlier ones.
/// </summary>
public sealed partial class LocalSession
{
    private readonly List<Action<Result>> UnansweredEnds = [];
    private bool StartedGameWhileImmortal;

    /// <summary>The life at stake was one beyond those that come back by themselves.</summary>
    private bool LifeTakenAsExtra;

    public long StartGame(Level level, bool nightmare, StartGameResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        void Answer(Result result, int moves, string? data)
        {
            if (responseDelegate.CanBeCalled()) responseDelegate!(id, result, moves, data, false);
        }

        var player = Services.Player;
        if (player.Lives < 1 && !player.IsImmortal)
        {
            Services.Events.AddEvent(new Event(EventId.NoLives), saveImmediately: true);
            Answer(Result.Finished, 0, null);
            return;
        }
        Services.GameResources.Loadlevel(level, false, (moves, data) =>
        {
            if (moves < 1 || string.IsNullOrEmpty(data))
            {
                Answer(Result.Failed, 0, null);
                return;
            }
            StartedGameWhileImmortal = player.IsImmortal;
            LifeTakenAsExtra = player.Lives > player.MaxLives;
            player.AddLives(-1, false);
            Answer(Result.Finished, moves, data);
        });
    });

    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        var end = new GameEnd(id, level, isNightmare, reason, score, coins, specialItems, Services.Progress, responseDelegate);
        if (CanAskServer && (forceOnline || !Services.Progress.HasPendingWins()))
            EndOnline(end, lastLevel, watchedAd, skipLocal, forceOnline);
        else if (skipLocal) Answer(end, isLocal: true);
        else EndGameOffline(end);
    });

    public long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate? responseDelegate) =>
        Enqueue(id => EndGameOffline(new GameEnd(id, level, isNightmare, reason, score, coins, specialItems, Services.Progress,
            responseDelegate)));

    protected override void EndGameCommonProcessing(Level level, bool isNightmare, LevelEndReason reason, int score, int oldScore,
        bool isLocal)
    {
        base.EndGameCommonProcessing(level, false, reason, score, oldScore, false);
        if (reason != LevelEndReason.Success) return;
        if (!StartedGameWhileImmortal) Services.Player.AddLives(1, LifeTakenAsExtra);
        Services.Progress.WinLevel(level, isNightmare ? oldScore : score, isNightmare, isLocal);
        if (isNightmare) return;
        Services.Toplists.AddScore(level, Services.Player.Id, score);
        if (oldScore == 0) CelebrateFirstWin(level);
    }

    private static void Answer(GameEnd end, bool isLocal) =>
        end.Callback.Guarded(() => end.Callback!(end.Id, Result.Finished, isLocal));

    private void EndOnline(GameEnd end, Level lastLevel, bool watchedAd, bool skipLocal, bool forceOnline)
    {
        Services.Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        var (coins, specialItems) = Untold;
        UnsettledCalls.Entry? kept = null;
        UnansweredEnds.Add(TakeAnswer);
        long callId = Api.EndGame(
            end.Level, lastLevel, end.IsNightmare, end.Reason, end.Score, coins + end.Coins, specialItems + end.SpecialItems, watchedAd,
            skipLocal, forceOnline, (_, result, _) => TakeAnswer(result));
        if (coins + end.Coins + specialItems + end.SpecialItems > 0) kept = Keep(callId, coins, specialItems);

        void TakeAnswer(Result result)
        {
            if (!UnansweredEnds.Remove(TakeAnswer)) return;
            if (result == Result.Failed && skipLocal)
            {
                if (kept is not null) Unsettled.Lose(kept);
                Answer(end, isLocal: true);
                return;
            }
            if (result == Result.Finished)
            {
                Settle(kept);
                if (end.IsFirstNightmareWin) UpdateLocalHats(addGold: false);
            }
            else if (result == Result.Failed)
            {
                var (hadCoins, hadItems) = (Services.Coins.LocalAmount, Services.SpecialItems.LocalAmount);
                PrepareEndGameLocally(end);
                if (kept is not null)
                    Unsettled.Lose(kept, Services.Coins.LocalAmount - hadCoins, Services.SpecialItems.LocalAmount - hadItems);
            }
            Finish(end, isLocal: result == Result.Failed);
        }
    }

    private void EndGameOffline(GameEnd end)
    {
        PrepareEndGameLocally(end);
        Finish(end, isLocal: true);
    }

    private void Finish(GameEnd end, bool isLocal)
    {
        EndGameCommonProcessing(end.Level, end.IsNightmare, end.Reason, end.Score, end.OldScore, isLocal);
        Services.Events.Save();
        Answer(end, isLocal);
    }

    /// <summary>How a level ended, and how the player had done in it before.</summary>
    private sealed record GameEnd(
        long Id, Level Level, bool IsNightmare, LevelEndReason Reason, int Score, int Coins, int SpecialItems, int OldScore, bool HadHat,
        EndGameResponseDelegate? Callback)
    {
        public GameEnd(
            long id, Level level, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems,
            IPlayerProgressState progress, EndGameResponseDelegate? callback)
            : this(
                id, level, isNightmare, reason, score, coins, specialItems, progress.GetScoreForLevel(level),
                progress.IsLevelWonOnNightmare(level), callback)
        {
        }

        public bool IsWin => Reason == LevelEndReason.Success;

        public bool IsFirstNightmareWin => IsWin && IsNightmare && !HadHat;
    }
}
