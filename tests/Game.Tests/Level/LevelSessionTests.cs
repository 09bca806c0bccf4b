/*
 * Runs the real Game against the session of the base class and checks what an attempt leaves
 * behind: reports, lives, boosters and the amulet. Restart builds the game and its helpers anew,
 * as a fresh start of the app would, and tests call it midway to see what has been saved. Start
 * and End turn the game's callbacks into return values, and Lose and Win join them into whole
 * attempts. Tracking calls arrive as text in one list that outlives a restart, so a test clears it
 * when only later reports matter.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.Switcher;
using Noxa.Tests.Backend;

namespace Noxa.Tests;

/// <summary>Attempts at levels, from the first start to the win that is reported.</summary>
public class LevelSessionTests : SessionRun
{
    /// <summary>
    /// Filled by the tracking recorder. Being set by an initializer, it exists before the base
    /// constructor runs.
    /// </summary>
    private readonly List<string> reports = [];
    /// <summary>
    /// Only Restart assigns these, so the base class has to run it before a test body begins.
    /// </summary>
    private Game game = null!;
    private SpecialBoosters machine = null!;
    private GoldMine mine = null!;

    public LevelSessionTests() => FillUniverse(40);

    /// <summary>
    /// The base goes first, because the inventory, store and progress handed on below belong to the
    /// new run.
    /// </summary>
    protected override void Restart()
    {
        base.Restart();
        // Game, booster machine, mine and tracker share this recorder, so a report sent twice by
        // different objects shows up as two entries.
        var tracking = Recorder.Of<ITrackingEvents>(reports);
        var amulets = new AmuletBoosterManager(Inventory, AmuletBoosterDefinitions.Shipped, Progress);
        PlayerProgress.instance = new PlayerProgress(Session, Progress, new LastPlayedLevel(new PlayerPrefsWrapper()), Nightmare);
        machine = new SpecialBoosters(Config, Store, Products, Progress, Time, tracking);
        mine = new GoldMine(Store, new PlayerPrefsWrapper(), Time, Progress, Tutorials, tracking);
        // The test itself is passed as the game's source of level files, which is how LevelFiles
        // can make a start fail.
        game = new Game(
            Session, tracking, this, Recorder.Of<ICoins>(), Recorder.Of<ISpecialItems>(), Recorder.Of<ILastPlayedLevel>(), amulets,
            machine, Tutorials, mine, new GameTracker(new PlayerPrefsWrapper(), Progress, tracking),
            Recorder.Of<IOrvioTeamManager>(), Recorder.Of<ITryAgainSettings>());
    }

    [Fact]
    public void TriesAreCountedAcrossRunsUntilTheNewestLevelIsWon()
    {
        Lose(1);
        Lose(1);
        Restart();
        Lose(1);
        Win(1);
        // Three losses, one of them after the restart, and the win make 4 tries. A count kept only
        // in memory would give 2.
        Assert.Equal(["AttemptsToWin(4, 1, False, False, False)"], reports.FindAll(report => report.StartsWith("Attempts")));
        // The two sevens are the coin and special item totals that End hands in.
        Assert.Equal(["LevelUp(1, 0, 0, 7, 7)"], reports.FindAll(report => report.StartsWith("LevelUp")));
        reports.Clear();
        // Level 1 is no longer the newest, so winning it again must report neither tries nor a
        // level up.
        Win(1);
        Assert.DoesNotContain(reports, report => report.StartsWith("Attempts") || report.StartsWith("LevelUp"));
    }

    [Fact]
    public void AnAmuletBringsMovesToTheNewestLevelOnlyAndGoesWithALoss()
    {
        Inventory.SetItemAmount(ProductId.Amulet, 3);
        Win(1);
        // An old level gets the plain 20 moves, and losing it leaves the amulet alone: level 2
        // still starts with 20 + 3.
        Start(new Level(1));
        Assert.Equal((20, false), (game.Data!.Moves, game.AmuletActive));
        End(LevelEndReason.OutOfMoves);
        Start(new Level(2));
        Assert.Equal((23, 3, true), (game.Data!.Moves, game.AmuletMoves, game.AmuletActive));
        End(LevelEndReason.OutOfMoves);
        // The loss before this took the amulet, so the same level is back to 20 moves.
        Start(new Level(2));
        Assert.Equal((20, 0), (game.Data!.Moves, game.AmuletMoves));
    }

    /// <summary>When an ad follows, the device books the level's end first, and the server hears of it after the ad.</summary>
    [Theory]
    [InlineData(LevelEndReason.Success, 3)]
    [InlineData(LevelEndReason.Success, 7)]
    [InlineData(LevelEndReason.OutOfMoves, 3)]
    public void ALevelThatEndsInTwoStepsCountsOnce(LevelEndReason reason, int lives)
    {
        // Only the login sets a session cookie; every call gets an empty object as its answer.
        Server.Answer = call =>
            new Reply("{}") { Headers = call.Path == "api/login" ? "Set-Cookie: sessionid=s1; Path=/\r\n" : "" };
        IsOnline = true;
        Ask(answer => Session.Login(default, null, false, answer, null));
        WinLevels(1, 3);
        machine.UpdateData((SpecialBoostersEvent)Event.Create(EventId.SpecialBoosters, JsonNode.Parse(BoosterMachineTests.Setup)));
        Pass(100);
        machine.Collect(50, true);
        mine.SetCovered([4, 5], 1);
        // Adds just the difference, so that the level starts with exactly the given number of
        // lives.
        Player.AddLives(lives - Player.Lives, asExtraLives: true);
        Start(Progress.CurrentLevel);
        Assert.Equal(1, game.SpecialBoostersAmount);

        // The first step books the end on the device; the second passes isBooked and must not book
        // it again.
        game.EndLocally(reason, 300, 0, new CoinsStats(), new SpecialItemsStats(), null);
        End(reason, isBooked: true);
        bool isWon = reason == LevelEndReason.Success;
        // A loss costs one life, not two: 3 becomes 2. The machine goes from one booster to two,
        // whether the level is won or lost.
        Assert.Equal((isWon ? lives : lives - 1, 2, isWon), (Player.Lives, machine.UnlockedBoostersAmount, game.LastCollectedDynamite));
        Assert.Equal("api/endGame", Server.Calls[^1].Path);
        Assert.Equal(isWon ? 1 : 0, reports.Count(report => report.StartsWith("AttemptsToWin(1, 4,")));
        Assert.Equal(isWon ? 1 : 0, reports.Count(report => report.StartsWith("LevelUp(4,")));
        // After a win this is level 5, after a loss still level 4. One more end adds one more
        // booster, so the count has not got stuck.
        Lose(Progress.CurrentLevel.ToInt());
        Assert.Equal(3, machine.UnlockedBoostersAmount);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AKilledWinGivesTheAmuletBackOnlyIfItCounts(int writes)
    {
        // The store has to be swapped before Restart, which builds its objects on it.
        var disk = new MortalDisk();
        Store = disk.Start();
        Restart();
        FillUniverse(40);
        Inventory.SetItemAmount(ProductId.Amulet, 3);
        Start(new Level(1));
        // Set after the start, so the writes counted are those that follow the start, beginning
        // with the booking of the win.
        disk.DieAfter(writes);
        game.MeetGoals(300, 0, 0);
        Store = disk.Start();
        Restart();
        Frame();
        bool isWon = Progress.IsLevelWon(new Level(1));
        // With no write the win is lost, and the amulet staked at the start is gone too. From the
        // first write on both are there, so no kill may leave a win without its amulet.
        Assert.Equal((writes > 0, writes > 0 ? 3 : 0), (isWon, Inventory.GetItemAmount(ProductId.Amulet)));
    }

    [Fact]
    public void TheBetterAmuletStays()
    {
        // An amulet of 2 is staked and 5 received, then the other way round. Both must end at 5:
        // not the sum of 7, and not simply the latest.
        foreach (var (staked, received) in ((int, int)[])[(2, 5), (5, 2)])
        {
            Inventory.SetItemAmount(ProductId.Amulet, staked);
            Start(Progress.CurrentLevel);
            Services.Amulets.AddItem(ProductId.Amulet, received);
            End(LevelEndReason.Success);
            Assert.Equal(5, Inventory.GetItemAmount(ProductId.Amulet));
        }
    }

    [Fact]
    public void AForcedCoinOfNoKnownKindStillIsACoinAndHoldsForOneLevel()
    {
        game.ForceCoinType("Clover");
        // An unknown name falls back to the general special item instead of failing.
        game.ForceSpecialItemType("no such thing");
        Start(new Level(1));
        Assert.Equal((true, ElementType.Clover, ElementType.SpecialItem), (game.HasCoins, game.CoinType, game.SpecialItemsType));
        Assert.False(game.CanCollectCoins(LevelEndReason.OutOfMoves));
        End(LevelEndReason.OutOfMoves);
        // The second start has nothing forced any more, so the coins are gone and the type is the
        // usual one.
        Start(new Level(1));
        Assert.Equal((false, ElementType.Coin), (game.HasCoins, game.CoinType));
    }

    [Fact]
    public void WithoutLivesOrFileNoAttemptBegins()
    {
        LevelFiles = 0;
        Assert.Equal(GameStartResult.Error, Start(new Level(1)));
        LevelFiles = 100;
        for (int i = 0; i < 5; i++) Lose(1);
        // Drops the reports of the five losses, so that the check below sees only the refused
        // start.
        reports.Clear();
        Assert.Equal(GameStartResult.NoLives, Start(new Level(1)));
        Assert.Empty(reports);
        Assert.Null(game.Hash);
    }

    private void Lose(int level)
    {
        Assert.Equal(GameStartResult.Started, Start(new Level(level)));
        Assert.Equal(LevelEndReason.OutOfMoves, End(LevelEndReason.OutOfMoves));
    }

    private void Win(int level)
    {
        Assert.Equal(GameStartResult.Started, Start(new Level(level)));
        Assert.Equal(LevelEndReason.Success, End(LevelEndReason.Success));
    }

    private GameStartResult Start(Level level)
    {
        // Stays null until the game calls back, which may take some frames.
        GameStartResult? answer = null;
        (game.CurrentLevel, game.LastLevel) = (level, Progress.LastLevel);
        game.Start(result => answer = result);
        WaitUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>
    /// Returns the reason that the game answers with, not the one passed in, so callers can compare
    /// the two.
    /// </summary>
    private LevelEndReason End(LevelEndReason reason, bool isBooked = false)
    {
        LevelEndReason? answer = null;
        game.End(reason, 300, 3, new CoinsStats { Total = 7 }, new SpecialItemsStats { Total = 7 },
            false, isBooked, isBooked, (result, _) => answer = result);
        WaitUntil(() => answer is not null);
        return answer!.Value;
    }
}
