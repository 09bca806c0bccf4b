/*
 * Plays against a DevelopmentServer whose answers a test can spoil, then compares the device's
 * gold, goods and coins with the server's account. Spoil either lets the server book a call and
 * ruins the answer, or keeps the call from the server altogether. The usual path then puts
 * backend.Answer back and lets the session synchronize, restart or repeat the call. The
 * constructor sets products and gold before Open, which restarts the game, joins the round and
 * synchronizes.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;
using Noxa.Server;
using Noxa.Tests.Online;

namespace Noxa.Tests.Backend;

/// <summary>The server has booked a call or has not, and nobody can tell: whatever was paid or granted arrives exactly once.</summary>
public sealed class LostAnswerTests : SessionRun
{
    private const int Wealth = 60, WandPrice = 9;

    private static readonly ProductId Wand = new(1), Gift = new(3), Moves = ProductId.EndSwipePackageExtra;

    /// <summary>
    /// The only tier needs 90 coins, far more than these tests collect, so no reward of the round
    /// disturbs the wands. The sale's two steps give 1 and 50 wands, so their number tells which
    /// step was handed out, and how often.
    /// </summary>
    private readonly DevelopmentServer backend = new(new ServerOptions(ContentFolder.Root, Scenario.Parse("""
        {"coins":{"seconds":9000,"tiers":[{"needs":90,"rewards":[{"id":1,"amount":1}]}]},
         "requests":{"items":[{"id":3,"amount":1,"required":1,"waitSeconds":0}]},
         "goldMine":{"dynamiteAfter":[0],"mostGold":5,"secondsPerGold":120,"goldAtStart":1},
         "adPlaces":[{"name":"levelWinRewarded","reward":{"id":80,"amount":3}}],
         "sale":{"seconds":9000,"products":[{"productIds":[{"id":1,"amount":1}]},{"productIds":[{"id":1,"amount":50}]}]}}
        """)));

    private readonly SignIn signIn = new();
    /// <summary>
    /// A test changes this between restarts to start the game as another version.
    /// </summary>
    private string version = "1.0";

    public LostAnswerTests()
    {
        FillUniverse(20);
        foreach (var product in (ProductId[])[Wand, Gift])
            Products.Set(product, ProductCategory.GameBooster, $"{product}", WandPrice, 1, Level.Invalid, true);
        (IsOnline, SecondsPerFrame, Server.Answer) = (true, 0.5, backend.Answer);
        Player.AddGold(Wealth);
        Open();
    }

    /// <summary>
    /// Apart from Silence, each value is the HTTP status that Spoil sends with an HTML page. Page
    /// is therefore a success by its status, and only the body gives it away.
    /// </summary>
    public enum Trouble
    {
        /// <summary>The connection breaks off.</summary>
        Silence = 0,

        /// <summary>A hotel's login page.</summary>
        Page = 200,
        Unknown = 404,
        Refusal = 418,
        Fault = 500,
    }

    protected override IAppleSignIn? SecondSignIn => signIn;

    protected override string Version => version;

    protected override bool HasMine => true;

    /// <summary>
    /// Looked up by the current player's id at each use, so it follows a change of owner.
    /// </summary>
    private Account Account => backend.Use(realm => realm.Account(Player.Id.Id));

    private int Wands => Inventory.GetItemAmount(Wand);

    /// <summary>
    /// What the server has counted, as opposed to Services.Coins.LocalAmount, which the device
    /// still holds.
    /// </summary>
    private int CountedCoins => Account.Notes.Of<CoinRounds.CoinRound>().Amount;

    protected override void Close() => backend.Dispose();

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void AGameThatEndsDuringAPurchaseTakesNoGoldForNothing(bool isKilled, bool arrives)
    {
        Spoil("api/buy", Trouble.Silence, arrives);
        Session.Buy(Wand, 1, null);
        // The order must have left before the game ends, otherwise there would be no doubt about
        // whether it was booked.
        WaitUntil(() => Server.Calls.Any(call => call.Path == "api/buy"));
        // This is the orderly close; without it, Open restarts the game as after a kill.
        if (!isKilled) ((LocalSession)Session).FinishOnDevice();
        Server.Answer = backend.Answer;
        Open();
        // All four cases end alike, with 60 - 9 = 51 gold on both sides and a single wand.
        Assert.Equal((Wealth - WandPrice, Wealth - WandPrice, 1), (Account.Gold, Player.Gold, Wands));
    }

    /// <summary>Their level is gone: they are paid for when the player wants some again, and only once.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void MovesThatComeTooLateAreNoLoss(bool isKilled, bool arrives)
    {
        Products.Set(Moves, ProductCategory.OneTimeGameItem, "moves", 9, 1, Level.Invalid, true);
        Spoil("api/buy", Trouble.Silence, arrives);
        Session.Buy(Moves, 1, null);
        Session.Buy(Wand, 1, null);
        WaitUntil(() => Server.Calls.Any(call => call.Path == "api/buy"));
        if (!isKilled) ((LocalSession)Session).FinishOnDevice();
        Server.Answer = backend.Answer;
        Open();
        Synchronize(force: true);
        // A kill loses the wand's order, which was still waiting behind the moves, and its price
        // with it: rest is 60, otherwise 51. If the server has booked the moves, 9 more are gone,
        // leaving 51 or 42.
        int wands = isKilled ? 0 : 1, rest = Wealth - WandPrice * wands, gold = arrives ? rest - 9 : rest;
        Assert.Equal((gold, gold, wands, 0, false),
            (Account.Gold, Player.Gold, Wands, Inventory.GetItemAmount(Moves), Session.HasLostCalls));

        // This purchase settles the earlier one: gold ends at rest - 9 whether the server took it
        // then or takes it now.
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Moves, 1, answer)));
        WaitUntil(() => Player.Gold == Account.Gold);
        Assert.Equal((rest - 9, 1), (Player.Gold, Inventory.GetItemAmount(Moves)));
        // Nothing is left over from before, so this one is a new purchase and costs another 9.
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Moves, 1, answer)));
        Assert.Equal((rest - 18, rest - 18, 2), (Account.Gold, Player.Gold, Inventory.GetItemAmount(Moves)));
    }

    [Theory]
    [InlineData("api/endGame", Trouble.Silence)]
    [InlineData("api/endGame", Trouble.Page)]
    [InlineData("api/sync", Trouble.Silence)]
    [InlineData("api/sync", Trouble.Fault)]
    [InlineData("api/poll", Trouble.Silence)]
    public void ARewardAndAWordInALostAnswerComeLater(string path, Trouble trouble)
    {
        // These three wait at the server for the next answer. The spoiled one carries them off, so
        // a later answer has to bring them again.
        backend.Control("event", $$"""id={{(int)EventId.FanpageRewardReceived}}&data={"ids":[{{Wand}}],"amount":1}""");
        backend.Control("event", $$"""id={{(int)EventId.MessageToTheUser}}&data={"description":"Sorry for the silence."}""");
        backend.Control("event", $$"""id={{(int)EventId.SpecialModeUnlock}}&data={"fromLevel":1,"toLevel":3}""");
        Spoil(path, trouble);
        if (path == "api/sync") Assert.Equal(ErrorCause.SyncFailure, Synchronize(force: true));
        else if (path == "api/poll") Assert.Equal(Result.NoResponse, Ask(Session.Poll));
        else Assert.True(Play(1));
        // Nothing may be handed out before a readable answer has come.
        Assert.Equal(0, Wands);
        Server.Answer = backend.Answer;
        Assert.Equal(ErrorCause.NoError, Synchronize());
        Synchronize(force: true);
        Assert.Equal((1, true, true),
            (Wands, Events.HasEvent(EventId.MessageToTheUser), Events.HasEvent(EventId.SpecialModeUnlock)));
    }

    [Fact]
    public void WhatBeganInALostAnswerIsHeardOfWithTheNext()
    {
        // The constructor's Open may have left such an event already, and the last check would
        // find that one instead of the new round's.
        Events.RemoveEventsOfType(EventId.CoinsStartOrContinue, saveImmediately: true);
        backend.Control("coins", "seconds=900");
        Spoil("api/endGame", Trouble.Silence);
        Play(1);
        Server.Answer = backend.Answer;
        Synchronize();
        Assert.True(Events.HasEvent(EventId.CoinsStartOrContinue));
    }

    [Theory]
    [InlineData(Trouble.Silence)]
    [InlineData(Trouble.Page)]
    [InlineData(Trouble.Refusal)]
    public void AGiftOfTheTeamIsTakenOnce(Trouble trouble)
    {
        HelpPlayer();
        Spoil("api/requestCenter", trouble);
        // The server has booked the gift by now, though the player hears of no answer. The second
        // try must bring this same gift and not a further one.
        Assert.Equal(Result.NoResponse, Ask(TakeGift));
        Server.Answer = backend.Answer;
        Assert.Equal(Result.Finished, Ask(TakeGift));
        Synchronize(force: true);
        Assert.Equal(1, Inventory.GetItemAmount(Gift));
    }

    [Theory]
    [InlineData(Trouble.Silence, true)]
    [InlineData(Trouble.Page, true)]
    [InlineData(Trouble.Silence, false)]
    public void AFreeStepOfASaleIsHandedOutOnce(Trouble trouble, bool triesAgain)
    {
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        var sale = new SpecialSaleService(Session);
        // The steps mirror those of the server's sale: 1 wand, then 50. Had the repeat taken the
        // next step as well, there would be 51.
        sale.UpdateProductsDefinitions(
            2, [new(false, default, [new GoldProductItem(Wand, 1)]), new(false, default, [new GoldProductItem(Wand, 50)])]);
        Spoil("api/claim_reward", trouble);
        Assert.Equal(Result.NoResponse, Ask(answer => Session.ClaimProduct(0, answer)));
        Assert.Equal(0, Wands);
        Server.Answer = backend.Answer;
        if (triesAgain) Assert.Equal(Result.Finished, Ask(answer => Session.ClaimProduct(0, answer)));
        else Synchronize();
        // A reward that comes by synchronization also removes its step, leaving 1 of 2
        // definitions; a claim that is answered to its caller leaves both.
        Assert.Equal((1, triesAgain ? 2 : 1), (Wands, sale.ProductsDefinitions.Count));
        // The repeats must share one hash, by which the server tells them from a new claim.
        Assert.Single(Server.Calls.Where(call => call.Path == "api/claim_reward").Select(call => call["hash"]).Distinct());
    }

    /// <summary>Its call goes out only once the disk has it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGiftWhoseCallTheDiskHoldsBackIsTakenLater(bool isOfTeam)
    {
        var disk = new MortalDisk();
        Store = disk.Start();
        Open();
        foreach (var product in (ProductId[])[Wand, Gift])
            Products.Set(product, ProductCategory.GameBooster, $"{product}", WandPrice, 1, Level.Invalid, true);
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        new SpecialSaleService(Session).UpdateProductsDefinitions(2, [new(false, default, [new GoldProductItem(Wand, 1)])]);
        if (isOfTeam) HelpPlayer();
        // Holds all the files there are, and Together.dat by name in case it doesn't exist yet, so
        // that the call can't be written and therefore may not go out.
        disk.Held.UnionWith([.. disk.List(), "Together.dat"]);
        Assert.Equal(Result.NoResponse, Ask(Take));
        disk.Held.Clear();
        // The store gets a second chance to write what was held; the repeat below can succeed only
        // after that.
        Store.SaveAgain();
        Assert.Equal((Result.Finished, 1), (Ask(Take), Inventory.GetItemAmount(isOfTeam ? Gift : Wand)));

        long Take(ResponseDelegate answer) => isOfTeam ? TakeGift(answer) : Session.ClaimProduct(0, answer);
    }

    [Fact]
    public void AStepThatIsAskedForTooLateIsNotTakenFromTheNextSale()
    {
        PlayerInventory.instance = new PlayerInventory(Session, Inventory);
        new SpecialSaleService(Session).UpdateProductsDefinitions(2, [new(false, default, [new GoldProductItem(Wand, 1)])]);
        // The sale lasts 9000 seconds, so the server's clock now stands one second past its end.
        backend.Control("clock", "seconds=9001");
        Assert.Equal(Result.NoResponse, Ask(answer => Session.ClaimProduct(0, answer)));
        Synchronize();
        Synchronize(force: true);
        Assert.Equal((0, false), (Wands, Session.HasLostCalls));
    }

    [Theory]
    [InlineData(Trouble.Unknown)]
    [InlineData(Trouble.Refusal)]
    [InlineData(Trouble.Fault)]
    public void APurchaseThatIsRefusedKeepsNothingElseBack(Trouble trouble)
    {
        Spoil("api/buy", trouble, arrives: false);
        // The server never gets this order, yet the purchase finishes, because the device sells
        // the wand by itself.
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Wand, 1, answer)));
        IsOnline = false;
        Play(1);
        IsOnline = true;
        Assert.Equal(ErrorCause.NoError, Synchronize());
        // The win made offline has reached the server although the order before it is still
        // refused.
        Assert.Equal((300, Wealth - WandPrice, 1), (Account.Scores[1], Player.Gold, Wands));
        Server.Answer = backend.Answer;
        Synchronize();
        Assert.Equal((Wealth - WandPrice, false), (Account.Gold, Session.HasLostCalls));
    }

    /// <summary>It lets players in, and that is all.</summary>
    [Fact]
    public void AnOutageCostsNothingHoweverLongItLasts()
    {
        HelpPlayer();
        Server.Answer = call => call.Path == "api/login" ? backend.Answer(call) : new Reply("", 503);
        Ask(TakeGift);
        Ask(answer => Session.Buy(Wand, 1, answer));
        Play(1, coins: 4);
        // More rounds than the 12 after which ACallThatAloneIsRefusedIsGivenUpInTheEnd expects a
        // call to be dropped: in an outage, nothing may be given up.
        for (int hour = 0; hour < 15; hour++) Synchronize(force: true);
        Server.Answer = backend.Answer;
        Synchronize(force: true);
        Assert.Equal((1, 1, Wealth - WandPrice, Wealth - WandPrice, 4),
            (Inventory.GetItemAmount(Gift), Wands, Account.Gold, Player.Gold, CountedCoins));
    }

    [Fact]
    public void ACallThatAloneIsRefusedIsGivenUpInTheEnd()
    {
        // Other paths are still answered, which sets this apart from an outage: the refusal
        // concerns this call alone, so it may be dropped.
        Spoil("api/requestCenter", Trouble.Refusal, arrives: false);
        Ask(TakeGift);
        for (int round = 0; round < 12; round++) Synchronize(force: true);
        Assert.False(Session.HasLostCalls);
    }

    [Theory]
    [InlineData("none")]
    [InlineData("network")]
    [InlineData("close")]
    [InlineData("kill")]
    [InlineData("answer")]
    public void TheAdAfterAWinIsPaidOnce(string trouble)
    {
        Play(2);
        Synchronize(force: true);
        // Taken after level 2 has been settled, so that only the ad's 3 gold can make a difference
        // later.
        int gold = Account.Gold;
        Session.EndGameLocally(new Level(1), Progress.LastLevel, false, LevelEndReason.Success, 300, 0, 0, false, null);
        WaitUntil(() => Progress.IsLevelWon(new Level(1)));
        Session.NoteWatchedAd(new Level(1), Progress.LastLevel, false, 300);
        // Whoever asks meanwhile changes nothing.
        Ask(Session.Poll);
        if (trouble == "network") IsOnline = false;
        if (trouble == "answer") Spoil("api/endGame", Trouble.Silence);
        if (trouble == "close") ((LocalSession)Session).FinishOnDevice();
        if (trouble is "close" or "kill")
        {
            // EndGame isn't called in these two cases, so the new game has only what NoteWatchedAd
            // has kept to claim the reward from.
            Open();
        }
        else
        {
            bool isOver = false;
            Session.EndGame(
                new Level(1), Progress.LastLevel, false, LevelEndReason.Success, 300, 0, 0, watchedAd: true, skipLocal: true,
                forceOnline: true, (_, _, _) => isOver = true);
            WaitUntil(() => isOver);
        }
        (IsOnline, Server.Answer) = (true, backend.Answer);
        Synchronize(force: true);
        Assert.Equal((gold + 3, gold + 3), (Account.Gold, Player.Gold));
    }

    [Fact]
    public void ASilentServerHoldsNoResultBack()
    {
        // This task never completes, so only the game's own patience ends the wait.
        Server.Answer = _ => new Reply("") { After = new TaskCompletionSource().Task };
        double start = Machine.Clock.RealtimeSinceStartup;
        Assert.True(Play(1));
        Assert.True(Play(2));
        // Measured by the game's clock and not by the test's running time; the limits hold for
        // both levels together.
        Assert.InRange(Machine.Clock.RealtimeSinceStartup - start, 5, 14);
        Assert.Equal((2, Player.MaxLives), (Progress.GetPendingWins().Count, Player.Lives));
    }

    [Fact]
    public void AWagonThatComesLateIsNotSoldAgain()
    {
        var wagon = FindWagon();
        Spoil("api/buy", Trouble.Silence);
        Assert.NotEqual(Result.Finished, Ask(answer => Session.Buy(wagon, 1, answer)));
        // Orders are answered again but questions about the mine fail, so the mine has to start
        // producing without that answer.
        Server.Answer = call => call.Path == "api/goldMine" ? new Reply("", 500) : backend.Answer(call);
        Assert.Equal(Result.Finished, Ask(answer => Session.Buy(Wand, 1, answer)));
        Assert.Equal(GoldMineState.Producing, Services.GoldMine.CurrentState);
        Server.Answer = backend.Answer;
        Synchronize(force: true);
        WaitUntil(() => Services.GoldMine.GoldAvailable == 1);
        Assert.Equal(Player.Gold, Account.Gold);
    }

    [Fact]
    public void AWagonThatIsOrderedAgainInTheVerySecondInWhichItComesIsPaidForOnce()
    {
        var wagon = FindWagon();
        Spoil("api/buy", Trouble.Silence);
        Ask(answer => Session.Buy(wagon, 1, answer));
        Server.Answer = backend.Answer;
        Result? again = null;
        Services.GoldMine.StateChanged += OrderAgain;
        Synchronize();
        WaitUntil(() => again is not null);
        // 60 - 19 = 41 on both sides: the order made while the wagon arrives finishes without a
        // second payment.
        Assert.Equal((Result.Finished, Wealth - 19, Wealth - 19), (again, Account.Gold, Player.Gold));

        void OrderAgain()
        {
            // Unsubscribes before ordering, because the order may change the state again and would
            // otherwise call this once more.
            Services.GoldMine.StateChanged -= OrderAgain;
            Session.Buy(wagon, 1, (_, result) => again = result);
        }
    }

    [Fact]
    public void GoldThatTheServerHasBookedIsNotTakenOffAgain()
    {
        Spoil("api/buy", Trouble.Silence);
        Ask(answer => Session.Buy(Wand, 1, answer));
        Assert.Equal(Wealth - WandPrice, Player.Gold);
        // Any answer may tell of the player.
        Ask(Session.Poll);
        // The poll may tell of the server's 51 while the order still counts as open; taking its 9
        // off again would show 42.
        Assert.Equal(Wealth - WandPrice, Player.Gold);
        Server.Answer = backend.Answer;
        Assert.False(Play(1));
        Assert.Equal((Wealth - WandPrice, Wealth - WandPrice), (Account.Gold, Player.Gold));
    }

    [Fact]
    public void EachPlayerOfADevicePaysAndCollectsForThemselves()
    {
        var (first, second) = (Vouch(7001), Vouch(7002));
        Become(first);
        var owner = Player.Id.Id;
        Become(second);
        // A sum of their own for the second player: if the first one's order were charged to them,
        // 91 would show.
        backend.Use(realm => Account.Gold = 100);
        Become(first);
        IsOnline = false;
        Ask(answer => Session.Buy(Wand, 1, answer));
        Play(1, coins: 4);
        IsOnline = true;
        Become(second);
        Assert.Equal((100, 100, 0), (Account.Gold, Player.Gold, CountedCoins));
        // Restarts while the second player is signed in, so the first one's calls have to outlast
        // a restart that isn't their owner's.
        Open();
        Become(first);
        Assert.Equal((owner, Wealth - WandPrice, Wealth - WandPrice, 4), (Player.Id.Id, Account.Gold, Player.Gold, CountedCoins));
    }

    [Fact]
    public void WhoSignsInInTheVerySecondInWhichAWordBeginsPlaysFromTheNextOn()
    {
        var (first, second) = (Vouch(7001), Vouch(7002));
        Become(first);
        long former = Player.Id.Id;
        // Nobody waits for this one, so the sign-in below comes while it is under way.
        Synchronization.Synchronize(allEvents: false, force: true);
        Become(second);
        Assert.NotEqual(former, Player.Id.Id);
    }

    [Fact]
    public void CoinsOfAnEndThatTheServerNeverTakesOutlastAnotherPlayer()
    {
        var (first, second) = (Vouch(7001), Vouch(7002));
        Become(second);
        Become(first);
        Spoil("api/endGame", Trouble.Refusal, arrives: false);
        Play(1, coins: 4);
        Become(second);
        // The second player sees none of the first one's 4 coins, neither on the server nor on the
        // device.
        Assert.Equal((0, 0), (CountedCoins, Services.Coins.LocalAmount));
        Become(first);
        // The limit of 30 lets a call that is never given up fail the last check instead of
        // looping forever. The coins go by themselves once the end has been dropped.
        for (int i = 0; i < 30 && Session.HasLostCalls; i++) Synchronize(force: true);
        Synchronize(force: true);
        Assert.Equal((4, 0, false), (CountedCoins, Services.Coins.LocalAmount, Session.HasLostCalls));
    }

    /// <summary>The answer was written before it was won.</summary>
    [Fact]
    public void ANightcapOutlastsAnAnswerThatDoesNotKnowOfIt()
    {
        WinLevels(1, 2);
        Play(1, nightmare: true);
        Synchronize(force: true);
        var slow = new TaskCompletionSource();
        // Only the answer to the synchronization is held back, and it is written before level 2 is
        // won.
        Server.Answer = call => backend.Answer(call) with { After = call.Path == "api/sync" ? slow.Task : null };
        int before = Server.Calls.Length;
        Synchronization.Synchronize(false, force: true);
        WaitUntil(() => Server.Calls.Length > before);
        Assert.True(Play(2, nightmare: true));
        Assert.Equal(2, Nightmare.GetUserHats());
        slow.SetResult();
        WaitUntil(() => !Synchronization.IsPending());
        // The late answer knows of one nightcap, and the device has to keep its 2. The server
        // learns of the second with the next synchronization.
        Assert.Equal((2, 1), (Nightmare.GetUserHats(), Account.Hats.Count));
        Synchronize(force: true);
        Assert.Equal((2, 2), (Nightmare.GetUserHats(), Account.Hats.Count));
    }

    /// <summary>An earlier version has kept the first order's hash, and the second order has none.</summary>
    [Fact]
    public void OrdersKeepTheirHashOverRestartsAndUpdates()
    {
        const string Hash = "abcdefghijklmnopqrstuvwx";
        Store.Save(OfflineStore.CacheName, $$$"""
            {"BuyForGoldPurchases":[
             {"ProductId":{{{Wand}}},"Timestamp":1,"SpentGold":9,"Amount":1,"Order":{"hash":"{{{Hash}}}","itemId":"1","amount":"1"}},
             {"ProductId":{{{Wand}}},"Timestamp":2,"SpentGold":18,"Amount":2}]}
            """);
        for (int start = 0; start < 3; start++)
        {
            version = $"2.{start}";
            // Copied into an array now, because Orders reads Server.Calls anew and would include
            // the calls of the coming start.
            string[] hashes = [.. Orders.Select(order => order["hash"])];
            // Hashes seen in earlier starts are answered properly, so an order loses its answers
            // only in the start in which it first goes out.
            Spoil("api/buy", Trouble.Silence, arrives: true, spared: start == 0 ? [] : hashes);
            Open();
        }
        Assert.Equal(2, Orders.Select(order => order["hash"]).Distinct().Count());
        Assert.Equal(2, Orders.Select(order => order.Body).Distinct().Count());
        Assert.Contains(Orders, order => order["hash"] == Hash);
        // One wand and then two are paid for once each: 60 - 27 = 33.
        Assert.Equal(Wealth - 3 * WandPrice, Account.Gold);
    }

    /// <summary>An earlier call has to be repeated first.</summary>
    [Fact]
    public void CoinsOfALostLevelWhoseEndWaitsItsTurnOutlastAKill()
    {
        Spoil("api/poll", Trouble.Silence);
        Ask(Session.Poll);
        var hold = new TaskCompletionSource();
        int before = Server.Calls.Length;
        // The server books each call at once, but no answer comes until hold is released.
        Server.Answer = call => backend.Answer(call) with { After = hold.Task };
        Start(1);
        Session.EndGame(new Level(1), Progress.LastLevel, false, LevelEndReason.OutOfMoves, 300, 4, 0, false, false, false, null);
        WaitUntil(() => Server.Calls.Length > before);
        // The repeated poll is the last call, so the level's end is still waiting behind it when
        // the game is killed.
        Assert.Equal("api/poll", Server.Calls[^1].Path);
        Server.Answer = backend.Answer;
        Open();
        Assert.Equal((4, 0, false), (CountedCoins, Services.Coins.LocalAmount, Progress.IsLevelWon(new Level(1))));
        hold.SetResult();
    }

    [Fact]
    public void AWinThatAnEarlierVersionHasNotedCounts()
    {
        // Calls is empty and the win is a mere record, so the start has to make the level's end
        // out of it.
        Store.Save("Noxa.UnsettledCalls.dat", """
            {"Calls":[],"RewardCodes":[],"Win":{"Number":1,"IsNightmare":false,"Reason":0,"Score":300,"Coins":4,"SpecialItems":0,
             "WasImmortal":false,"WasExtraLife":false}}
            """);
        Open();
        Assert.Equal((4, 300), (CountedCoins, Account.Scores[1]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARefusedRepeatProvesNothing(bool arrives)
    {
        Spoil("api/endGame", Trouble.Silence, arrives);
        Play(1, coins: 2);
        // This refusal doesn't tell whether the first try was booked, so the 2 coins may be
        // neither dropped nor counted twice.
        Spoil("api/endGame", Trouble.Fault, arrives: false);
        Synchronize();
        Server.Answer = backend.Answer;
        Synchronize();
        Assert.Equal((2, 0), (CountedCoins, Services.Coins.LocalAmount));
    }

    /// <summary>One late answer and one of its own: the first brings the reward, and the second may say no more of the round.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CountedCoinsStayInSightWhileARewardWaits(bool isWaiting)
    {
        Spoil("api/endGame", Trouble.Silence);
        Play(1, coins: 2);
        // With the 2 of the level's end this makes 5, part of them already counted by the server
        // and part only on the device.
        Services.Coins.AddLocal(3);
        if (isWaiting) Services.Coins.AddReward(new RewardItem(Gift, 1), null);
        List<int> seen = [];
        Services.Coins.OnUpdated += () => seen.Add(Services.Coins.TotalAmount);
        Server.Answer = backend.Answer;
        Synchronize();
        Assert.Equal((5, 0), (CountedCoins, Services.Coins.LocalAmount));
        // Each update must show 5: fewer would mean coins dropped before they were counted, more
        // would mean coins counted on both sides.
        Assert.Equal([5], seen.Distinct());
    }

    private IEnumerable<TestCall> Orders => Server.Calls.Where(call => call.Path == "api/buy");

    /// <summary>Only the server sells what the open mine lacks.</summary>
    private ProductId FindWagon()
    {
        var wagon = Services.GoldMine.WagonProductId;
        Products.Set(wagon, ProductCategory.GameBooster, "wagon", 19, 1, Level.Invalid, true);
        Play(1);
        Ask(answer => Session.GoldMine(false, answer));
        Assert.Equal(GoldMineState.Uncovered, Services.GoldMine.CurrentState);
        // With purchases on the device switched off, an order whose answer is lost can't finish,
        // unlike that of a wand.
        LocalSession.CanBuyOffline = () => false;
        return wagon;
    }

    /// <summary>A friend sends what the player has asked the team for.</summary>
    private void HelpPlayer()
    {
        // One help is enough, since the scenario requires 1 for this item.
        long friend = backend.Use(realm => realm.OpenAccount().Id);
        backend.Control("ask", $"friend={Player.Id.Id}&item={Gift}");
        backend.Control("help", $"player={Player.Id.Id}&friend={friend}");
    }

    private long TakeGift(ResponseDelegate answer) => Session.RequestCenter(get: true, Gift, 1, (id, result, _, _) => answer(id, result));

    /// <summary>Spoils the answers to all such calls.</summary>
    private void Spoil(string path, Trouble trouble, bool arrives = true, string[]? spared = null) => Server.Answer = call =>
    {
        // Replaces whatever Server.Answer was before, so only one path is spoiled at a time; other
        // paths and spared hashes get their true answer.
        if (call.Path != path || spared?.Contains(call["hash"]) == true) return backend.Answer(call);
        // The server books the call, and its real answer is thrown away.
        if (arrives) backend.Answer(call);
        return trouble == Trouble.Silence ? new Reply("") { BreaksOff = true } : new Reply("<html>Welcome!</html>", (int)trouble);
    };

    /// <summary>Starts the game and lets it have its first word with the server.</summary>
    private void Open()
    {
        // Has to come before Restart, as it would otherwise drop the new game's listener too. The
        // token stays, so the owner is the same.
        signIn.Restart(signIn.Token);
        Restart();
        JoinRound();
        Synchronize(force: true);
    }

    private string Vouch(int person) =>
        JsonNode.Parse(Relay.Send(backend.Url, "social/signin", $"account={person}").Body)["token"].AsText;

    private void Become(string token)
    {
        signIn.Become(token);
        // A synchronization begun for the former owner has to end first, so that the forced one
        // belongs to the new owner.
        WaitUntil(() => !Synchronization.IsPending());
        Synchronize(force: true);
        JoinRound();
    }
}
