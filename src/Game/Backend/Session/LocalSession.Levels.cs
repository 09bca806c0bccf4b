using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa;

/// <summary>
/// Starting and ending levels. Lives are the device's business; results go to the server when it is there and knows all earlier ones.
/// </summary>
public sealed partial class LocalSession
{
    private bool StartedGameWhileImmortal;

    /// <summary>
    /// In the book from the moment that the ad is watched. Once the level's end is told it takes this call's place, and if it can't be
    /// told, this goes out with the others.
    /// </summary>
    private OpenCall? paidEnd;

    /// <summary>The last run has left some to book.</summary>
    private bool hasLostEnds;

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
            player.AddLives(-1, false);
            Answer(Result.Finished, moves, data);
        });
    });

    public void NoteWin(Level level, bool isNightmare, int score, int coins, int specialItems) => Together(() =>
    {
        BookLostEnds();
        Book.Note(Describe(level, isNightmare, LevelEndReason.Success, score, coins, specialItems).Result);
    });

    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        var end = Describe(level, isNightmare, reason, score, coins, specialItems);
        // Nobody waits for a login to see how they have played: the map's synchronization tells of it.
        if (CanAskServer && IsLoggedIn && (forceOnline || !Services.Progress.HasPendingWins()))
        {
            TellEnd(end, lastLevel, watchedAd, skipLocal, forceOnline, Answer);
            return;
        }
        if (!skipLocal) BookEnd(end);
        Answer(isLocal: true);

        void Answer(bool isLocal)
        {
            paidEnd = null;
            responseDelegate.Guarded(() => responseDelegate!(id, Result.Finished, isLocal));
        }
    });

    public void NoteWatchedAd(Level level, Level lastLevel, bool isNightmare, int score) =>
        Book.Add(paidEnd = new OpenCall { Sent = Api.WritePaidEnd(level, lastLevel, isNightmare, score) });

    public long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate? responseDelegate) => Enqueue(id =>
    {
        BookEnd(Describe(level, isNightmare, reason, score, coins, specialItems));
        responseDelegate.Guarded(() => responseDelegate!(id, Result.Finished, true));
    });

    protected override void EndGameCommonProcessing(Level level, bool isNightmare, LevelEndReason reason, int score, int oldScore,
        bool isLocal)
    {
        base.EndGameCommonProcessing(level, false, reason, score, oldScore, false);
        if (reason != LevelEndReason.Success) return;
        if (!StartedGameWhileImmortal) Services.Player.AddLives(1, Services.Player.LifeTakenAsExtra);
        Services.Progress.WinLevel(level, isNightmare ? oldScore : score, isNightmare, isLocal);
        if (isNightmare) return;
        Services.Toplists.AddScore(level, Services.Player.Id, score);
        if (oldScore == 0) CelebrateFirstWin(level);
    }

    private GameEnd Describe(Level level, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems) =>
        Describe(new LevelResult(level, isNightmare, reason, score, coins, specialItems, StartedGameWhileImmortal));

    private GameEnd Describe(LevelResult result) =>
        new(result, Services.Progress.GetScoreForLevel(result.Level), Services.Progress.IsLevelWonOnNightmare(result.Level));

    /// <summary>
    /// Tells the server how a level has ended. Unless the device has booked that before, it does so with the answer, or without one.
    /// </summary>
    private void TellEnd(GameEnd end, Level lastLevel, bool watchedAd, bool isBooked, bool forceOnline, Action<bool> answer)
    {
        var played = end.Result;
        OpenCall? told = null;
        // It may have to wait for the answers to earlier calls.
        if (!isBooked) Book.Note(played);
        Tell(respond =>
        {
            // The answer brings it again.
            Services.Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
            // Whether the player hears of a friend now is the server's choice, once it can make one.
            foreach (var id in (EventId[])[EventId.FriendsBeaten, EventId.FriendsPassed])
                Services.Events.RemoveEventsOfType(id, saveImmediately: false);
            var (coins, specialItems) = Untold;
            told = new OpenCall { Coins = coins, SpecialItems = specialItems, Level = isBooked ? null : played };
            Book.Note(null);
            if (paidEnd is not null) Book.Remove(paidEnd);
            return (Api.EndGame(
                played.Level, lastLevel, played.IsNightmare, played.Reason, played.Score, coins + played.Coins,
                specialItems + played.SpecialItems, watchedAd, isBooked, forceOnline, (id, result, _) => respond(id, result)), told);
        }, result =>
        {
            bool isLocal = result != Result.Finished;
            if (!isBooked && isLocal) BookEnd(end, told);
            else if (!isBooked) BookAnsweredEnd(end);
            answer(isLocal);
        }, canWait: () => false);
    }

    /// <param name="told">The call that may have told the server of it.</param>
    private void BookEnd(GameEnd end, OpenCall? told = null)
    {
        var (coins, specialItems) = (Services.Coins.LocalAmount, Services.SpecialItems.LocalAmount);
        PrepareEndGameLocally(end);
        if (told is not null)
        {
            // What the level has brought is now among the device's amounts as well.
            told.Coins += Services.Coins.LocalAmount - coins;
            told.SpecialItems += Services.SpecialItems.LocalAmount - specialItems;
            told.Level = null;
            Book.Save();
        }
        Book.Note(null);
        Finish(end, isLocal: true);
    }

    private void BookAnsweredEnd(GameEnd end)
    {
        if (end.IsFirstNightmareWin) UpdateLocalHats(addGold: false);
        Finish(end, isLocal: false);
    }

    private void Finish(GameEnd end, bool isLocal)
    {
        var played = end.Result;
        EndGameCommonProcessing(played.Level, played.IsNightmare, played.Reason, played.Score, end.OldScore, isLocal);
        Services.Events.Save();
    }

    /// <summary>The program was killed before it could book them.</summary>
    private void BookLostEnds()
    {
        if (!hasLostEnds) return;
        hasLostEnds = false;
        foreach (var call in Book.Own.Where(call => call.Level is not null).ToArray()) BookLostEnd(call.Level!, call);
        if (Book.End is { } end) BookLostEnd(end, new OpenCall());
    }

    private void BookLostEnd(LevelResult played, OpenCall told)
    {
        StartedGameWhileImmortal = played.WasImmortal;
        // The round in which they were collected is not known yet in this run.
        Services.Coins.MigrateLocal(played.Coins);
        Services.SpecialItems.MigrateLocal(played.SpecialItems);
        (told.Coins, told.SpecialItems) = (told.Coins + played.Coins, told.SpecialItems + played.SpecialItems);
        BookEnd(Describe(played with { Coins = 0, SpecialItems = 0 }), told);
    }

    /// <summary>How a level ended, and how the player had done in it before.</summary>
    private sealed record GameEnd(LevelResult Result, int OldScore, bool HadHat)
    {
        public bool IsFirstNightmareWin => Result is { IsWin: true, IsNightmare: true } && !HadHat;
    }
}
