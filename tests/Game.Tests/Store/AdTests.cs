/*
 * Clicks through the places where ads are offered or come by themselves, from the map's popups to
 * the end of a level, on the development ad network. A test names its places as JSON in Places,
 * begins a game with them, and brings about the moment at which an ad is due. Answer then clicks a
 * button, if one is named, and picks an ending on the sheet that appears. What counts afterwards
 * is what the player owns, which popup is open and whether the sound is back. Sandbox.Open in the
 * middle of a test starts the game again with what it has saved.
 */
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Shopping;

/// <summary>The places for ads, clicked through with the sandbox's network.</summary>
public sealed class AdTests : ShopGame
{
    /// <summary>
    /// Looked up at each use, so it still fits after Sandbox.Open has started another run.
    /// </summary>
    private static IPlayerState Owner => (IPlayerState)Player.instance!;

    /// <summary>
    /// Makes consent required; with it a test can refuse at the start and see when the question
    /// comes back.
    /// </summary>
    private static readonly RunSetup Asked = new() { Settings = [JsonNode.NewObject((DevelopmentConsent.RequiredSetting, 1))] };

    /// <summary>
    /// Takes JSON objects separated by commas; an empty string gives a list without places.
    /// </summary>
    private static Scenario Places(string places) => Scenario.Quiet.With($$"""{"adPlaces":[{{places}}]}""");

    [Fact]
    public void OnlyAFinishedAdBringsALifeAndOnlyAsOftenAsThePlaceAllows()
    {
        Begin(Places("""{"name":"noLives","interval":3600,"maxAmount":2}"""));
        EnterMap();
        OpenWithoutLives();
        Host.Click("Video");
        Host.WaitUntil(() => Sees("AdSheet"));
        // An ad mutes the game without touching the player's own music setting, so there is
        // nothing to restore afterwards but the mute.
        Assert.Equal((true, true), (Options.instance!.IsMuted, Options.instance.MusicEnabled));
        // No button is named, because the sheet is open already.
        Answer(null, "Close early");
        Assert.Equal((0, false), (Owner.Lives, Options.instance.IsMuted));
        Answer("Video", "Finish");
        Assert.Equal(1, Owner.Lives);

        Sandbox.Open();
        EnterMap();
        OpenWithoutLives();
        // The ad that was closed early counts as well: with the finished one that makes 2, the
        // place's maxAmount, and the count outlasts the restart.
        Assert.False(Sees("Video"));
        CloseAll();
        // Two hours are more than the interval of 3600 seconds, so the place opens again.
        Host.Clock.UtcNow += TimeSpan.FromHours(2);
        Host.Wait(1);
        OpenWithoutLives();
        Answer("Video", "Fail");
        // A failed ad gives no life and leads back to the popup it came from.
        Assert.Equal((0, MoreLivesPopup.Name), (Owner.Lives, Open));
        AssertNoErrors();
    }

    [Fact]
    public void AnAdThatDoesNotLoadIsTriedAgainLaterAndHoldsNoPopupUp()
    {
        Begin(Places("""{"name":"noLives"}"""));
        EnterMap();
        ((DevelopmentAdNetwork)Noxa.AdNetwork.instance!).HasAds = false;
        OpenWithoutLives();
        // The first popup still has the button, but it cannot be pressed while no ad is there.
        Assert.False(Host.Find("Video").GetComponent<Button>()!.Interactable);
        CloseAll();
        OpenWithoutLives();
        // Once loading has failed, the next popup leaves the button out altogether.
        Assert.False(Sees("Video"));
        CloseAll();

        ((DevelopmentAdNetwork)Noxa.AdNetwork.instance!).HasAds = true;
        // A failed load is tried again only after a while; without this wait the button would
        // still be missing.
        Host.Wait(60);
        OpenWithoutLives();
        Answer("Video", "Finish");
        Assert.Equal(1, Owner.Lives);
        AssertNoErrors();
    }

    [Fact]
    public void WhoHasRefusedIsAskedAgainBeforeAnAdAndWhoHasAcceptedNeverAgain()
    {
        Begin(Places("""{"name":"noLives"}"""), setup: Asked, consent: "Refuse");
        EnterMap();
        OpenWithoutLives();
        // The button brings the question of consent first. A refusal ends there without an ad, and
        // the button can be pressed again.
        Answer("Video", "Refuse");
        Assert.False(Sees("AdSheet"));
        // Accepting leads straight on to the ad, so the next answer needs no click.
        Answer("Video", "Accept");
        Answer(null, "Finish");
        Assert.Equal(1, Owner.Lives);

        Sandbox.Open();
        // After a yes, neither a new start nor the manager may bring the question back.
        Assert.Equal((false, false), (Sees("ConsentSheet"), CMPManager.instance!.CanRetrigger()));
        AssertNoErrors();
    }

    [Fact]
    public void AnAdThatDidNotLoadNeverStartsByItself()
    {
        Begin(Places("""{"name":"noLives"}"""), setup: Asked, consent: "Refuse");
        EnterMap();
        var network = (DevelopmentAdNetwork)Noxa.AdNetwork.instance!;
        network.HasAds = false;
        OpenWithoutLives();
        // The player has asked for an ad and agreed to it, but none loads: that wish must not be
        // carried out later.
        Answer("Video", "Accept");
        Assert.False(Host.Find("Video").GetComponent<Button>()!.Interactable);
        network.HasAds = true;
        Host.Wait(61);
        // The ad is there by now, so if no sheet shows below, it is not for want of an ad.
        Assert.True(Ads.instance!.PreloadAd(AdPlaces.NO_LIVES));
        Host.Wait(2);
        Assert.False(Sees("AdSheet"));
        AssertNoErrors();
    }

    [Fact]
    public void TheMapsOfferPaysOnceAndNeverPromisesGoldOrWhatBringsNothing()
    {
        // Three places ask for a popup and only rewardForAd may have one. The second would pay
        // with id 80, which is gold, as the test of the ad after a win shows.
        Begin(Places("""
            {"name":"rewardForAd","reward":{"id":1,"amount":2},"show":"popup"},
            {"name":"amuletReward","reward":{"id":80,"amount":9},"show":"popup"},
            {"name":"endSwipe1","reward":{"id":4,"amount":2},"show":"popup"}
            """));
        AmuletBoosterManager.Instance!.AddItem(ProductId.Amulet, 2);
        Click("Play");
        int wands = Owned(ProductId.GrabberHand);
        Assert.Equal(AdPlaces.REWARD_FOR_AD, Assert.IsType<ItemPopup>(Flow.instance!.CurrentAction).AdPlace);
        // Closing early keeps the offer open, so the same button works a second time.
        Answer("Watch", "Close early");
        Answer("Watch", "Finish");
        Click("Take");
        // Leaves time for a second payment or another popup, which the lines below would then
        // find.
        Host.Wait(3);
        Assert.Equal(wands + 2, Owned(ProductId.GrabberHand));
        Assert.NotEqual(GiftPopups.Gift, Open);
        // The other two places must not be waiting in the queue either.
        Assert.DoesNotContain(Flow.instance.QueuedActions, action => action is ItemPopup);
        AssertNoErrors();
    }

    [Theory]
    [InlineData("Finish")]
    [InlineData(null)]
    public void TheNewcomersGoldComesOnceWithOrWithoutItsAd(string? answer)
    {
        Begin(Places("""{"name":"rewardForAd"}"""), level: 3);
        // Read before the event is sent, so that any change it causes would show.
        int gold = Gold;
        Sandbox.Send((int)EventId.RewardFromServer30gp);
        Click("Play");
        Assert.Equal(GiftPopups.Gift, Open);
        if (answer is null) Host.Click("Panel/Close");
        else Answer("Watch", answer);
        Host.WaitUntil(() => Open != GiftPopups.Gift);
        CloseAll();
        // The balance is the same whether the ad was watched or the popup closed, and no GoldBar
        // has landed in the inventory instead.
        Assert.Equal((gold, 0), (Gold, Owned(ProductId.GoldBar)));
        // A modifier left behind would keep the gold shown on the map wrong for good.
        Assert.Empty(MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold));
        AssertNoErrors();
    }

    [Fact]
    public void AllGoldThatWaitsForItsPopupIsHeldBackFromTheStart()
    {
        Begin(Places("""{"name":"rewardForAd"}"""), level: 3);
        Sandbox.Send((int)EventId.RewardFromServerGoldForBoosterTutorial, """{"amount":5}""");
        Sandbox.Send((int)EventId.RewardFromServer30gp);
        Click("Play");
        // Two events hold gold back, so there are two modifiers while only the first popup is
        // open. Were the second added with its own popup, its gold would be seen too early.
        Assert.Equal((GiftPopups.Gift, 2),
            (Open, MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold).Count));
    }

    [Fact]
    public void InALevelAdsBringMovesAndAfterItsLossAnAmulet()
    {
        Begin(Places("""{"name":"endSwipe1"},{"name":"amuletReward","reward":{"id":4,"amount":3}}"""));
        EnterMap();
        int amulets = Owned(ProductId.Amulet);
        RunOutOfMoves();
        Answer("Video", "Finish");
        Assert.Equal((null, GameBoardController.EndSwipeExtraMoves), (Open, GameBoardController.GameState!.Moves));

        // Lets the extra moves arrive on the board before the level is lost again.
        Host.Wait(3);
        Lose();
        // The ad for moves is offered at the first end only, not at the second in the same level.
        Assert.False(Sees("Video"));
        Host.Click("GiveUp");
        // LevelOutOfMoves has to be ruled out, or the wait could end on the popup that is just
        // closing.
        Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true } and not LevelOutOfMoves, 30);
        Click("Panel/Close");
        Assert.Equal(GiftPopups.Amulet, Open);
        // The amulet's offer outlasts an ad that was closed early, too.
        Answer("Watch", "Close early");
        Answer("Watch", "Finish");
        Click("Take");
        Assert.Equal((amulets + 3, SceneNames.Map), (Owned(ProductId.Amulet), Sandbox.Game.Screen));
        AssertNoErrors();
    }

    [Fact]
    public void TheMachineThatFliesByGivesTheOneBoosterThatWasChosen()
    {
        Begin(Places("""
            {"name":"flyingBM","interval":600,"maxOffers":1,"moves":1,
             "drawSetup":[[{"id":301,"amount":1}],[{"id":310,"amount":3}],[{"id":302,"amount":1}]]}
            """));
        EnterMap();
        var board = EnterLevel();
        List<SpecialBoosterDefinition> received = [];
        // Collects every booster handed over, so a second one would be noticed.
        Game.instance!.OnFlyingBMReceived += received.Add;
        // The place asks for one move, so the test needs one that the board accepts.
        var move = new Noxa.Solver.GreedyPlayer().Choose(board.GameBoard, GameBoardController.GameState!.Requirements)!;
        Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), 0.1);
        Host.Wait(4);
        Click(Host.Find<FlyingBoosterMachine>().GetComponentInChildren<Button>()!.Name);
        Host.Wait(2.5);
        // The slots count from 0: Watch1 is the second, with id 310 and amount 3, expected below
        // as three Bombs.
        Answer("Watch1", "Finish");
        var gift = Host.Find<RewardPopupConfigurator>();
        Host.Click("Take");
        // Takes the gift once more, directly after the click; the list below must still hold one
        // booster.
        gift.GetReward();
        Host.WaitUntil(() => !Flow.instance!.IsBusy);
        Assert.Equal([new SpecialBoosterDefinition(SpecialBoosterType.Bomb, 3)], received);
        // With maxOffers at 1 the place is used up and has no ad to show any more.
        Assert.Null(Ads.instance!.GetAdDisplayer(AdPlaces.FLYING_BM, ignoreMaxOffers: false, ignoreMaxStarts: false));
        AssertNoErrors();
    }

    /// <summary>
    /// One case has a place for the machine and the other none; the event must get through in both.
    /// </summary>
    [Theory]
    [InlineData("""{"name":"flyingBM","drawSetup":[[{"id":301,"amount":1}],[{"id":310,"amount":3}],[{"id":302,"amount":1}]]}""")]
    [InlineData("")]
    public void AnEventBringsTheMachinesOfferAndHoldsNobodyUp(string place)
    {
        Begin(Places(place));
        Events.instance!.AddEvent(Noxa.Backend.Events.Event.Create(EventId.ShowFlyingBMPopup, JsonNode.NewObject()), true);
        EnterMap();
        // The breadcrumbs keep a trace of the popup, so it is found even if it is no longer open.
        Assert.Contains(Breadcrumbs.instance!.AllEntries, entry => entry.Log.Contains(FlyingBoosterMachine.RewardPopup));
        AssertNoErrors();
    }

    [Theory]
    [InlineData("Finish", 2)]
    [InlineData("Close early", 0)]
    [InlineData("Fail", 0)]
    [InlineData(null, 0)]
    public void TheServerPaysForTheAdAfterAWinOnlyIfItWasWatched(string? answer, int paid)
    {
        Begin(Places("""{"name":"levelWinRewarded","reward":{"id":80,"amount":2}}"""));
        EnterMap();
        int gold = Gold;
        EnterLevel().DebugWinGame(50_000);
        // The win has to be played out before the popup asks, hence the long limit.
        Host.WaitUntil(() => Open == AdConfirmPopup.Name, 120);
        if (answer is null) Click("Panel/Skip");
        else Answer(null, answer);
        // Null is left out as well, because for a moment between two popups nothing is open.
        Host.WaitUntil(() => Open is not (null or AdConfirmPopup.Name));
        // Game and server must agree on the gold, and the gift appears only if something was paid.
        // Level 13 is reached with each answer: the win does not hang on the ad.
        Assert.Equal((gold + paid, gold + paid, paid > 0, 13),
            (Gold, ServerGold, Open == GiftPopups.Gift, PlayerProgress.instance!.CurrentLevel.ToInt()));
        AssertNoErrors();
    }

    [Fact]
    public void AnAdComesBetweenAFirstWinAndTheMap()
    {
        Begin(Places("""{"name":"levelWin"}"""));
        EnterMap();
        EnterLevel().DebugWinGame(50_000);
        Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true }, 120);
        Host.Wait(4);
        // Return leaves the popup of the won level, and the ad comes before the map.
        Host.PressKey(KeyCode.Return);
        Answer(null, "Close early");
        Sandbox.Game.WaitForRest();
        // Closed early, the ad still counts as seen and still lets the player on to the map.
        Assert.Equal((SceneNames.Map, 1), (Sandbox.Game.Screen, Ads.instance!.Seen[AdPlaces.LEVEL_WIN]));
        AssertNoErrors();
    }

    [Fact]
    public void AnAdComesBeforeALostLevelBeginsAnewInItsPlace()
    {
        Begin(Places("""{"name":"afterGame"}"""));
        EnterMap();
        RunOutOfMoves();
        // Kept to prove below that a new board has taken its place.
        var lost = Host.Find<GameBoardController>();
        Host.Click("GiveUp");
        Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true } and not LevelOutOfMoves, 30);
        Host.Wait(2);
        Host.PressKey(KeyCode.Return);
        Host.Wait(2);
        Answer("Panel/Play", "Close early");
        Sandbox.Game.WaitForRest();
        // The player stays in the level scene with no popup open, and the ad has counted once.
        Assert.Equal((SceneNames.InGame, null, 1), (Sandbox.Game.Screen, Open, Ads.instance!.Seen[AdPlaces.AFTER_GAME]));
        Assert.NotSame(lost, Host.Find<GameBoardController>());
        // The lost board had run out of moves, so any moves at all belong to the new start.
        Assert.True(GameBoardController.GameState!.Moves > 0);
        AssertNoErrors();
    }

    [Fact]
    public void TheBoardStopsWaitingForTheMovesOfAnAdThatHangs()
    {
        Begin(Places("""{"name":"endSwipe1"}"""));
        EnterMap();
        RunOutOfMoves();
        var awaited = ProductId.Invalid;
        // Follows what the board is waiting for; Invalid means that it waits for nothing.
        Game.instance!.OnEndSwipeReceiveAttempt += product => awaited = product;
        Assert.True(Sees("Hint"));
        Host.Click("Video");
        Host.WaitUntil(() => Sees("AdSheet"));
        Assert.Equal((ProductId.EndSwipePackageAd, false), (awaited, Sees("Hint")));
        // The sheet is left unanswered. Leaving the game and coming back is what makes it stop
        // waiting for this ad.
        World.Current.Pause(true);
        World.Current.Pause(false);
        Host.WaitUntil(() => Open == OutOfMovesPopup.Name, 10);
        // The wait is called off and the sound is back, although the ad never reported an end.
        Assert.Equal((ProductId.Invalid, false), (awaited, Options.instance!.IsMuted));
    }

    /// <summary>It was loaded, and then its network falls silent.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAnAdThatNeverBeginsIsGivenUpAndItDoesntComeLater(bool hasBegun)
    {
        Begin(Places("""{"name":"endSwipe1"}"""));
        EnterMap();
        var network = (DevelopmentAdNetwork)Noxa.AdNetwork.instance!;
        RunOutOfMoves();
        // Set only now, when the ad has been loaded, so that it is the beginning which fails and
        // not the loading.
        network.IsSlow = !hasBegun;
        Host.Click("Video");
        Host.Wait(9);
        // After 9 seconds both cases wait; after 11 only the ad that has begun does, so the limit
        // for beginning lies in between.
        Assert.True(IsWaiting());
        Host.Wait(2);
        Assert.Equal((hasBegun, hasBegun), (IsWaiting(), Options.instance!.IsMuted));
        // The network wakes up too late: an ad that was given up must not appear now.
        network.IsSlow = false;
        Host.Wait(1);
        Assert.Equal(hasBegun, Sees("AdSheet"));
        if (hasBegun) Answer(null, "Finish");
        else Click("GiveUp");
        // The finished ad brings its moves, and the one given up leaves the board at 0.
        Assert.Equal(hasBegun ? GameBoardController.EndSwipeExtraMoves : 0, GameBoardController.GameState!.Moves);
        AssertNoErrors();

        static bool IsWaiting() => Flow.instance!.HasCurrentAction(typeof(WatchAd), ignoreSubType: true);
    }

    [Fact]
    public void NobodyWhoHasRefusedIsAskedByAnAdThatComesByItself()
    {
        Begin(Places("""
            {"name":"levelWinRewarded","reward":{"id":80,"amount":2}},
            {"name":"amuletReward","interval":600,"maxOffers":1,"reward":{"id":4,"amount":3}}
            """), setup: Asked, consent: "Refuse");
        EnterMap();
        EnterLevel().DebugWinGame(50_000);
        // Waits for either sheet, so that a wrong one fails at the next line instead of after 120
        // seconds.
        Host.WaitUntil(() => Sees("AdSheet") || Sees("ConsentSheet"), 120);
        Assert.False(Sees("ConsentSheet"));
        // The ad after a win is shown despite the refusal; only the question is left out.
        Answer(null, "Finish");
        Host.WaitUntil(() => Open is not (null or AdConfirmPopup.Name));
        CloseAll();

        int amulets = Owned(ProductId.Amulet);
        RunOutOfMoves();
        Host.Click("GiveUp");
        Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true } and not LevelOutOfMoves, 30);
        Click("Panel/Close");
        // Here the player asks for the ad, so the question may come. Refusing it must not use up
        // the one offer that maxOffers allows.
        Answer("Watch", "Refuse");
        Answer("Watch", "Accept");
        Answer(null, "Finish");
        Assert.Equal(amulets + 3, Owned(ProductId.Amulet));
        AssertNoErrors();
    }

    [Fact]
    public void TheOfferOfMovesForAnAdOutlastsTheShopAndItsAdComesOnlyToWhoWaits()
    {
        Begin(Places("""{"name":"endSwipe1","interval":600,"maxOffers":1}"""));
        EnterMap();
        var network = (DevelopmentAdNetwork)Noxa.AdNetwork.instance!;
        // Keeps the ads from beginning, so that there is time to leave for the shop while one is
        // awaited.
        network.IsSlow = true;
        RunOutOfMoves();
        Click("Popup/Edges/SafeArea/Gold/Plus");
        Host.Click(Host.Find<StorePopupConfigurator>().Configurators[0].BuyButton!.SceneObject);
        Answer(null, "Cancel");
        // Back from a cancelled purchase the popup must still have its Video button, though its
        // single offer has been made.
        CloseUpTo(OutOfMovesPopup.Name);

        Host.Click("Video");
        Host.Wait(1);
        // The player walks off to the shop while the ad is still on its way.
        Host.Click("Popup/Edges/SafeArea/Gold/Plus");
        Host.Wait(1);
        // Now the ad could begin, but nobody is waiting for it, so the shop stays in front.
        network.IsSlow = false;
        Host.Wait(1);
        Assert.Equal((GoldShopPopups.Shop, false), (Open, Sees("AdSheet")));
        CloseUpTo(OutOfMovesPopup.Name);
        // The ad that was missed has not used up the offer.
        Answer("Video", "Finish");
        Assert.Equal((null, GameBoardController.EndSwipeExtraMoves), (Open, GameBoardController.GameState!.Moves));
        AssertNoErrors();
    }

    private void CloseUpTo(string popup)
    {
        // Closes the popup on top, one after another, and waits for the game to rest before each
        // look. The wanted popup must lie beneath them: with nothing left to close, this throws
        // instead of going round for ever.
        for (Sandbox.Game.WaitForRest(); Open != popup; Sandbox.Game.WaitForRest()) ((PopupBase)Flow.instance!.CurrentAction!).Close();
    }

    private void OpenWithoutLives()
    {
        // Takes away exactly the lives there are, so the popup opens at 0 whatever happened
        // before.
        Owner.AddLives(-Owner.Lives, asExtraLives: false);
        // A copy is queued, which leaves the shared template as it is for the next use.
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowNoLives));
        Sandbox.Game.WaitForRest();
    }
}
