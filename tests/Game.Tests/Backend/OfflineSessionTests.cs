/*
 * Plays the game with no server, so that wins, losses, lives, purchases, nightmares and updates
 * are settled on the device. The constructor hands the session a generated data set of 40 levels,
 * and each test then acts on it through the helpers of SessionRun. The expected gold, lives and
 * levels follow from that data, so a changed price or lock shifts the sums in the tests. Restart
 * stands between steps where a test proves that state survives.
 */
using Noxa.Backend;
using Noxa.Backend.Events;

namespace Noxa.Tests.Backend;

/// <summary>The whole game without a server.</summary>
public class OfflineSessionTests : SessionRun
{
    /// <summary>
    /// ShippedWith puts the levels in place of %%; the brackets around it nest the episodes within
    /// one world. Product 1 belongs to level 2, so the win there unlocks it.
    /// </summary>
    private const string Shipped = """
        {"products":[{"id":1,"category":1,"name":"pillowGrabber","price":9,"amount":1,"levelId":2,"episodeId":1},
                     {"id":101,"category":10,"name":"fullLives","price":12,"amount":1},
                     {"id":105,"category":11,"name":"immortality","price":20,"amount":3},
                     {"id":120,"category":5,"name":"levelUnlock","price":9,"amount":1},
                     {"id":4,"category":2,"name":"amulet","price":5,"amount":5}],
         "universe":[[[%%]]]}
        """;

    public OfflineSessionTests() => TakeOver(40);

    [Fact]
    public void AWonLevelOpensTheNextAndGivesTheLifeBackAndALostOneKeepsIt()
    {
        Assert.True(Play(1));
        Assert.Equal((5, 2, 0), (Player.Lives, Progress.CurrentLevel.ToInt(), Player.Gold));
        Play(2);
        Assert.Equal((30, 1), (Player.Gold, Inventory.GetItemAmount(new ProductId(1))));
        Assert.Equal([new ProductId(1).Id], Find<ItemEvent>(EventId.ItemUnlocked).ItemIds);
        // Winning level 2 again raises its score to 500, but the 30 gold and the item came with
        // the first win and do not come twice.
        Play(2, score: 500);
        Assert.Equal((30, 1, 500), (Player.Gold, Inventory.GetItemAmount(new ProductId(1)), Progress.GetScoreForLevel(new Level(2))));
        Play(3, reason: LevelEndReason.OutOfMoves);
        Assert.Equal((4, 3), (Player.Lives, Progress.CurrentLevel.ToInt()));
        Restart();
        Assert.Equal((4, 3, 30), (Player.Lives, Progress.CurrentLevel.ToInt(), Player.Gold));
        Assert.True(Events.HasEvent(new LevelEvent(EventId.LevelUnlocked, new Level(3))));
    }

    [Fact]
    public void WithoutLivesNothingStartsUntilOneIsBoughtOrTimeHasPassed()
    {
        // Each quit costs a life, so five of them use up the 5. The next start still counts as
        // finished, but brings no level data.
        for (int i = 0; i < 5; i++) Play(1, reason: LevelEndReason.UserQuit);
        Assert.Equal((Result.Finished, null), Start(1));
        Assert.True(Events.HasEvent(EventId.NoLives));
        // Once the interval has passed, Update gives a life back and a start can go ahead. The
        // purchase for 12 then fills the lives up to 5 and leaves no gold.
        Pass(Interval + 1);
        Player.Update();
        Assert.NotNull(Start(1).Data);
        Player.AddGold(12);
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(ProductId.FullLives, 1, answer)));
        Assert.Equal((5, 0), (Player.Lives, Player.Gold));
    }

    [Fact]
    public void ALevelWithoutAFileCostsNoLife()
    {
        // This start fails outright, unlike one without lives, which finishes with no data.
        LevelFiles = 0;
        Assert.Equal((Result.Failed, null), Start(1));
        Assert.Equal(5, Player.Lives);
    }

    [Fact]
    public void ImmortalsPayNoLifeAndGetNoneBack()
    {
        // Six units make 360 seconds, so one unit is a minute.
        Session.AddReward(new RewardItem(ProductId.Immortality, 6));
        Assert.Equal(360, Player.ImmortalityTimeLeftInSeconds);
        Play(1, reason: LevelEndReason.OutOfMoves);
        Play(1);
        Assert.Equal(5, Player.Lives);
        // A life beyond the usual ones comes back as such.
        Pass(400);
        // 400 seconds outlast the 360, so a start costs a life again: 7 drops to 6, and the win
        // brings it back to 7, above the usual 5.
        Player.Update();
        Player.AddLives(2, true);
        Play(2);
        Assert.Equal(7, Player.Lives);
    }

    [Fact]
    public void TheGateOpensForGoldToo()
    {
        // Level 20 ends the first episode and has a time lock of 3600 seconds, so winning it
        // leaves the player before a closed gate. The 9 gold is exactly the price of opening it.
        WinLevels(1, 19);
        Play(20);
        Assert.False(Progress.CanProgress());
        Assert.True(Events.HasEvent(EventId.EpisodeCompleted));
        Player.AddGold(9);
        Ask(answer => Session.Buy(ProductId.LevelUnlock, 1, answer));
        Assert.Equal((21, 0), (Progress.CurrentLevel.ToInt(), Player.Gold));
    }

    [Fact]
    public void AfterTheLastLevelNightmaresOpenAndEveryTenthHatBringsGold()
    {
        WinLevels(1, 39);
        Play(40);
        Assert.True(Events.HasEvent(EventId.GameCompleted));
        Assert.False(Events.HasEvent(EventId.LevelUnlocked));
        Assert.True(Find<SpecialModeUnlock>(EventId.SpecialModeUnlock).ShowsPopup());
        Assert.True(Nightmare.IsEnabledForLevel(new Level(7)));
        Profiles.CreatePlayerProfile(Player.Id, 0);
        // Ten different levels give ten hats, and the tenth brings 3 gold. Winning level 1 again
        // adds neither, and the 9999 points leave its ordinary score of 300 alone.
        for (int level = 1; level <= 10; level++) Play(level, score: 9999, nightmare: true);
        Play(1, nightmare: true);
        Assert.Equal((3, 10, 300), (Player.Gold, Progress.CountNightmareHats(), Progress.GetScoreForLevel(Level.Min)));
        // After a restart the mode opens again with the progress.
        Restart();
        Session.UpdateNightmareActiveState(saveProgress: false);
        Assert.True(Nightmare.IsActive());
    }

    [Fact]
    public void GoldBuysOnlyWhatItCovers()
    {
        // 29 gold would pay for one immortality at 20 but not for two at 40. A refused purchase
        // takes nothing and leaves nothing pending.
        Player.AddGold(29);
        Assert.Equal(Result.Failed, Ask(answer => Session.Buy(ProductId.Immortality, 2, answer)));
        Assert.Equal(Result.Failed, Ask(answer => Session.Buy(new ProductId(999), 1, answer)));
        Assert.Equal((29, false, false), (Player.Gold, Player.IsImmortal, OfflineStore.HasPendingBuyForGold()));
        // One purchase costs 5 gold and brings 5 amulets, so 29 - 5 = 24 remain.
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(ProductId.Amulet, 1, answer)));
        Assert.Equal((24, 5, 5), (Player.Gold, Inventory.GetItemAmount(ProductId.Amulet), OfflineStore.CalcSpentGold()));
    }

    [Fact]
    public void ItemsAreUsedInALaterFrameAndOnlyIfThereAreAny()
    {
        var inventory = new PlayerInventory(Session, Inventory);
        Inventory.SetItemAmount(new ProductId(1), 2);
        ConsumeItemResult? used = null;
        // Success is reported only after a frame has run, so a caller cannot count on the result
        // when the call returns. Too few items are reported at once.
        inventory.ConsumeItem(new ProductId(1), 2, result => used = result);
        Assert.Null(used);
        Frame();
        Assert.Equal((ConsumeItemResult.Success, 0), (used, Inventory.GetItemAmount(new ProductId(1))));
        inventory.ConsumeItem(new ProductId(1), 1, result => used = result);
        Assert.Equal(ConsumeItemResult.NotEnoughItems, used);
    }

    [Fact]
    public void AnUpdateBringsNewLevelsAndNewPrices()
    {
        WinLevels(1, 40);
        Assert.True(Progress.IsProgressCompleted());
        Config = Settings(levels: 60);
        Restart();
        // Without a full update a known price stays at 12; the full one replaces it with 15.
        Session.InitWithOfflineData(JsonNode.Parse(ShippedWith(60).Replace("\"price\":12", "\"price\":15")), fullUpdate: false);
        Assert.Equal(12, Products.Get(ProductId.FullLives)!.Price);
        Session.InitWithOfflineData(JsonNode.Parse(ShippedWith(60).Replace("\"price\":12", "\"price\":15")), fullUpdate: true);
        Assert.Equal(15, Products.Get(ProductId.FullLives)!.Price);
        // What the map does each time it is entered.
        Progress.SetLevelLimitFromRemote();
        Universe.Trim(Progress.RemoteLevelLimit);
        // The 40 old levels were won, so the player goes on at 41, and level 60 must have survived
        // the trimming.
        Assert.Equal((41, true), (Progress.CurrentLevel.ToInt(), Universe.GetLevel(new Level(60)) is not null));
    }

    /// <summary>
    /// Cuts the levels into episodes of 20 and joins them with "],[", which closes one episode and
    /// opens the next. For 40 levels that makes two episodes, with the locks on levels 20 and 40.
    /// </summary>
    private static string ShippedWith(int levels) =>
        Shipped.Replace("%%", string.Join("],[", Enumerable.Range(1, levels).Chunk(20).Select(episode =>
        string.Join(",", episode.Select(level => $$"""{"scores":[100,200,300],"timeLock":{{(level % 20 == 0 ? 3600 : 0)}}}""")))));

    private void TakeOver(int levels) => Session.InitWithOfflineData(JsonNode.Parse(ShippedWith(levels)), fullUpdate: true);

    /// <summary>The waiting event of a kind, as it comes back after a restart.</summary>
    private T Find<T>(EventId id) where T : Event
    {
        // Saving comes first because the search reads the stored text. Single fails if no event of
        // the kind waits, or more than one.
        Events.Save();
        var found =
            JsonNode.Parse(Store.Load(Noxa.Events.CacheName)!)["EventsPending"].Items.Select(Event.LoadFromJson).Single(e => e.Id == id);
        return Assert.IsType<T>(found);
    }
}
