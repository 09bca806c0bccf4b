/*
 * Checks that lives gained while a level is played are worth as much as those gained outside it.
 * The first test plays each case twice, with the gift before and after the level's end, and
 * compares what is left. The second takes random walks beside twin, who gets the same gifts and
 * the same time but starts no level; after a win both must have equally many lives. Open begins
 * each case, because it gives both players fresh stores and the same number of lives.
 */
using Noxa.Backend;

namespace Noxa.Tests.Backend;

/// <summary>The life that a level takes is the player's until that level is lost: what comes meanwhile doesn't take its place.</summary>
public sealed class LifeAtStakeTests : SessionRun
{
    private const int MostLives = 7, MostGifts = 3, Walks = 400;

    private static readonly Level Played = Level.Min;

    private readonly List<string> diary = [];
    private Random random = new(0);

    /// <summary>Gets the same, but doesn't play.</summary>
    private (IStatePersistence Store, Player Player) twin;

    [Theory]
    [InlineData(LevelEndReason.Success, false)]
    [InlineData(LevelEndReason.Success, true)]
    [InlineData(LevelEndReason.OutOfMoves, false)]
    public void AGiftDuringALevelIsWorthAsMuchAsOneAfterIt(LevelEndReason reason, bool isKilled)
    {
        // Lives from 1 to 7 and gifts from 0 to 3 make 28 cases.
        var cases =
            from lives in Enumerable.Range(1, MostLives)
            from gift in Enumerable.Range(0, MostGifts + 1)
            select (lives, gift);
        Assert.Equal(cases.Select(it => Play(it, isGiftLate: true)), cases.Select(it => Play(it, isGiftLate: false)));

        (int Lives, int Gift, int Left) Play((int Lives, int Gift) start, bool isGiftLate)
        {
            Open(start.Lives);
            Start(Played.ToInt());
            if (!isGiftLate) Player.AddLives(start.Gift, asExtraLives: true);
            // A killed game has only this note to go by, since End isn't called then.
            if (reason == LevelEndReason.Success) Session.NoteWin(Played, false, 300, 0, 0);
            if (isKilled) Restart();
            else End(reason, isBooked: false);
            Frame();
            if (isGiftLate) Player.AddLives(start.Gift, asExtraLives: true);
            // The start is part of the result, so a mismatch names its own case.
            return (start.Lives, start.Gift, Player.Lives);
        }
    }

    [Fact]
    public void AWonLevelCostsNothingWhateverComesMeanwhile()
    {
        for (int seed = 0; seed < Walks; seed++)
        {
            random = new Random(seed);
            Open(random.Next(1, MostLives + 1));
            // Open has made an entry of its own, so the diary is cleared only after it; the seed
            // below lets a failing walk be repeated.
            diary.Clear();
            diary.Add($"{seed}: {Player.Lives}");
            if (random.Next(8) == 0) GiveBoth("immortality", player => player.AddImmortality(Interval));
            Start(Played.ToInt());
            Wander();
            Session.NoteWin(Played, false, 300, 0, 0);
            Wander();
            switch (random.Next(3))
            {
                case 0:
                    diary.Add("killed");
                    Restart();
                    Pass(random.Next(3 * Interval));
                    // In half of these walks the player is updated once more than the twin, which
                    // must make no difference.
                    if (random.Next(2) == 0) Player.Update();
                    break;
                case 1:
                    diary.Add("an ad");
                    Session.EndGameLocally(Played, Progress.LastLevel, false, LevelEndReason.Success, 300, 0, 0, false, null);
                    Frame();
                    Wander();
                    End(LevelEndReason.Success, isBooked: true);
                    break;
                default:
                    End(LevelEndReason.Success, isBooked: false);
                    break;
            }
            Frame();
            // Both are updated at the same moment, so that lives grown with time are in both
            // numbers before they are compared.
            GiveBoth("the end", player => player.Update());
            Assert.True(twin.Player.Lives == Player.Lives, $"{string.Join(", ", diary)}: {Player.Lives} instead of {twin.Player.Lives}");
        }
    }

    protected override void Restart()
    {
        base.Restart();
        // The twin is built anew from its own store, as the base class knows only the playing one.
        // Before the first Open there is no such store.
        if (twin.Store is not null) twin.Player = new Player(twin.Store, Time, Config);
    }

    private void Open(int lives)
    {
        (Store, twin.Store) = (new InMemoryStatePersistence(), new InMemoryStatePersistence());
        Restart();
        FillUniverse(2);
        // The argument is a difference: from 5 lives, a start with 3 gives -2 and a start with 7
        // gives 2.
        GiveBoth("", player => player.AddLives(lives - player.Lives, asExtraLives: true));
    }

    /// <summary>
    /// isBooked sets watchedAd, skipLocal and forceOnline together: EndGameLocally has then booked
    /// the end already, and only the online part remains.
    /// </summary>
    private void End(LevelEndReason reason, bool isBooked) =>
        Session.EndGame(Played, Progress.LastLevel, false, reason, 300, 0, 0, isBooked, isBooked, isBooked, null);

    private void Wander()
    {
        for (int steps = random.Next(4); steps > 0; steps--)
        {
            int amount = random.Next(1, MostGifts + 1);
            switch (random.Next(8))
            {
                case < 4:
                    GiveBoth($"+{amount}", player => player.AddLives(amount, asExtraLives: true));
                    break;
                case < 6:
                    // One more than the full intervals, so that the last of the lives is surely
                    // due.
                    Pass(amount * Interval + 1);
                    GiveBoth($"{amount} lives' time", player => player.Update());
                    break;
                case 6:
                    GiveBoth("full lives", player => player.AddLives(player.MaxLives, asExtraLives: false));
                    break;
                default:
                    GiveBoth("immortality", player => player.AddImmortality(Interval));
                    break;
            }
        }
    }

    private void GiveBoth(string what, Action<Player> give)
    {
        diary.Add(what);
        give(Player);
        give(twin.Player);
    }
}
