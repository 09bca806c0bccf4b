/*
 * Plays longer journeys through a rehearsed game: clicks, keys and waits go in, and popups, lives,
 * gold and progress are read back from the static instances. Most tests begin with
 * TravelWithProgress, which reports won levels through Hear, as a server would, and then enters
 * the map. Hear also brings in products, events and AB tests. Dispose checks that no error was
 * noted, so a test that provokes one has to clear the list itself.
 */
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Popups;

/// <summary>What the popups promise, kept in the running game, without a server.</summary>
public sealed class PopupRoadTests : IDisposable
{
    private readonly Rehearsal game = new(setup: Gallery.Occasions.Setup);

    /// <summary>
    /// Null when the flow is idle or its current action is no popup.
    /// </summary>
    private static PopupBase? Open => Flow.instance!.CurrentAction as PopupBase;

    private static Player Owner => (Player)Player.instance!;

    public void Dispose()
    {
        // The game ends before the errors are checked, so those from its shutdown count too.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The player starts without gold, so the first click on Buy leads to the closed shop, and OK
    /// there leads back to the offer instead of ending the level. With two gold pieces the same
    /// click succeeds and leaves one. The board had no moves left, so the extra moves are then the
    /// whole number.
    /// </summary>
    [Fact]
    public void MoreMovesAreBoughtForGoldAndWithoutGoldTheOfferComesBack()
    {
        game.Click("Play");
        game.SkipTutorial();
        var board = game.Host.Find<GameBoardController>();
        board.DebugLoseGame(LevelEndReason.OutOfMoves);
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.Click("Offer/Column/Buy");
        Assert.Equal(GoldShopPopups.Closed, Open?.SceneName);
        game.Click("OK");
        Assert.Equal(OutOfMovesPopup.Name, Open?.SceneName);

        game.Host.MoveTo(UiSpace.OnStage((RectTransform)game.Host.Find("Slot/Offer").Transform).Center);
        game.Host.Wait(0.5);
        Assert.StartsWith("Four more moves", game.Host.Find("Offer/Tooltip").GetComponentInChildren<Text>()!.Value);
        // The gold lies there now.
        var score = game.Host.Find("SafeArea/Score").GetComponent<CanvasGroup>()!;
        Assert.Equal(0, score.Alpha);

        Owner.AddGold(2);
        game.Click("Offer/Column/Buy");
        Assert.False(Flow.instance!.IsBusy);
        Assert.Equal((1, GameBoardController.EndSwipeExtraMoves, SceneNames.InGame),
            (Owner.Gold, GameBoardController.GameState!.Moves, game.Screen));
        // The score needs a moment to come back after the offer has gone.
        game.Host.Wait(0.5);
        Assert.Equal(1, score.Alpha);
    }

    [Fact]
    public void WithoutLivesAPlayerWaitsOrPays()
    {
        TravelWithProgress(3);
        // Taking away as many lives as there are leaves zero, whatever the maximum is.
        Owner.AddLives(-Owner.Lives, asExtraLives: false);
        game.Click("Panel/Play");
        Assert.Equal(MoreLivesPopup.Name, Open?.SceneName);
        Owner.AddGold(1);
        game.Click("Panel/Buy");
        // One gold piece refills the lives to the maximum and not just by one.
        Assert.Equal((Owner.MaxLives, 0), (Owner.Lives, Owner.Gold));
        game.Click("Full/Continue");
        Assert.Equal((SceneNames.Map, null), (game.Screen, Open));
    }

    /// <summary>
    /// The event names the package for a player without lives, but the only product on sale is 110.
    /// An event that names 112 therefore offers nothing.
    /// </summary>
    [Theory]
    [InlineData(110, StarterPackagePopup.Name)]
    [InlineData(112, null)]
    public void WhoLeavesWithoutLivesIsOfferedTheStarterPackageIfItIsOnSale(int package, string? offer)
    {
        TravelWithProgress(3);
        Hear($$$"""
            "goldProducts":[{"id":110,"gpsName":"gold32","currency":"EUR","price":"0.99 EUR","price2":0.99,"amount":[50]}],
            "events":[{"id":201,"data":{"noLives":{{{package}}}}}]
            """);
        Owner.AddLives(-Owner.Lives, asExtraLives: false);
        // Play brings up the popup about missing lives; the offer comes only when that one is
        // closed without buying.
        game.Click("Panel/Play", "Panel/Close");
        Assert.Equal(offer, Open?.SceneName);
    }

    [Fact]
    public void ThePageAroundTheGameCanSendAProposalAway()
    {
        TravelWithProgress(3);
        // The popup of the next level is closed first, so that the proposal does not have to wait
        // behind it.
        game.Click("Panel/Close");
        Flow.instance!.QueueAction(new UrlImagePopup { Popup = CommunityPopups.Group });
        game.Host.WaitUntil(() => Open is { IsOpen: true });
        game.Host.Wait(1);
        Assert.Equal(CommunityPopups.Group, Open?.SceneName);
        // The name given here is not that of the popup, and the proposal closes all the same.
        game.Host.Find<WebGLJSListener>().HideLayer("any");
        game.Host.WaitUntil(() => Open is null);
    }

    [Fact]
    public void ThePresentOfGoldIsNotCountedBeforeItHasLanded()
    {
        TravelWithProgress(1);
        // After a single won level the map has a lesson of its own, and the play button can be
        // used once that lesson waits for it.
        game.Host.WaitUntil(() => MapController.MapTutorialController!.WantsUIButtonClick);
        game.Click("Map/Play", "Panel/Play");
        game.Host.Find<GameBoardController>().DebugWinGame(99999);
        // The flow must be seen busy first; otherwise the wait for rest could end before the win
        // has brought up its popup.
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.WaitForRest();
        game.Host.Click("Continue");
        game.Host.WaitUntil(() => MapController.IsShown);
        var counter = game.Host.Find<GoldCounter>().GetComponent<Text>()!;
        // Looks at every one of 180 frames, because a total shown too early might be visible only
        // briefly and a single look could miss it.
        for (int frame = 0; frame < 180; frame++, game.Host.Step()) Assert.Equal("0", counter.Value);
        game.Click("Take");
        // The 30 gold pieces appear only after Take, and the counter may need some frames to reach
        // them.
        game.Host.WaitUntil(() => counter.Value == "30");
    }

    /// <summary>
    /// With 19 levels won the player wins level 20, the last of the first episode, and stands
    /// before the gate. Paying takes one of the 40 gold pieces, waiting takes none, and both ways
    /// lead through the same popup to level 21.
    /// </summary>
    [Theory]
    [InlineData(true, 39)]
    [InlineData(false, 40)]
    public void AGateOpensForGoldAndByItself(bool pays, int goldLeft)
    {
        TravelWithProgress(19);
        Owner.AddGold(40);
        game.Click("Panel/Play");
        Win();
        Assert.Equal(EpisodePopups.Completed, Open?.SceneName);
        game.Click("Continue");
        Assert.Equal(EpisodePopups.Locked, Open?.SceneName);
        // That pays for nothing.
        game.Host.PressKey(KeyCode.Return);
        game.WaitForRest();
        Assert.Equal((EpisodePopups.Locked, 40), (Open?.SceneName, Owner.Gold));
        // Two hours on the game's clock are enough for the gate to open without a click.
        if (pays) game.Host.Click("Panel/Buy");
        else game.Host.Clock.UtcNow += TimeSpan.FromHours(2);
        game.Host.WaitUntil(() => Open?.SceneName == EpisodePopups.Unlocked);
        game.Click("Continue");
        Assert.Equal((21, goldLeft), (PlayerProgress.instance!.CurrentLevel.ToInt(), Owner.Gold));
    }

    [Fact]
    public void BoostersAreBoughtWhereTheyAreMissing()
    {
        TravelWithProgress(16);
        Owner.AddGold(100);
        // Marks the lesson about the star as done, so that it does not come between the clicks.
        Tutorials.instance!.SetDone("boosterStellarField");
        var inventory = PlayerInventory.instance!;
        // Before the level: the popup comes back with the booster taken along.
        game.Click("Panel/Boosters/machine/StarField", "Popup/Panel/Buy");
        // One purchase brings three stars and switches the booster on for the coming level.
        Assert.Equal((LevelStartPopup.Name, 3, true),
            (Open?.SceneName, inventory.GetItemAmount(ProductId.StellarField), Options.instance!.IsStellarFieldEnabled));
        game.Click("Panel/Play");
        // The star taken along is used up when the level starts: 3 - 1 = 2.
        Assert.Equal(2, inventory.GetItemAmount(ProductId.StellarField));

        // During the level: it is ready to be aimed.
        game.SkipTutorial();
        game.Click("Tray/Wand", "Popup/Panel/Buy");
        Assert.False(Flow.instance!.IsBusy);
        // All three are still there, because the bought booster is only active and has not been
        // used on the board yet.
        Assert.Equal((3, ProductId.GrabberHand),
            (inventory.GetItemAmount(ProductId.GrabberHand), InGameBoosterButton.CurrentlyActive!.Product));
        // Two purchases at one gold piece each: 100 - 2.
        Assert.Equal(98, Owner.Gold);
    }

    /// <summary>
    /// The third text of the tooltip changes with the player's state: the price while no star is
    /// owned, then the offer to use it, and after it has been chosen the offer to keep it.
    /// </summary>
    [Fact]
    public void TheStarSaysWhatItDoesWhatItCostsAndWhatAClickDoes()
    {
        TravelWithProgress(16);
        Tutorials.instance!.SetDone("boosterStellarField");
        Assert.Equal(["Star", "The level begins with a star on the board.", "1"], Ask());
        PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.StellarField)!, 1);
        Assert.Equal("Use it in this level", Ask()[2]);
        game.Click("machine/StarField");
        Assert.Equal("Keep it for later", Ask()[2]);

        // Takes the pointer away for a step first, so that coming back counts as a new arrival and
        // the tooltip shows the present state. The texts come as name, effect, and price or
        // action.
        string[] Ask()
        {
            var star = game.Host.Find("machine/StarField");
            game.Host.MoveTo(default);
            game.Host.Step();
            game.Host.MoveTo(UiSpace.OnStage((RectTransform)star.Transform).Center);
            game.Host.Wait(1);
            return [.. game.Host.Find("StarField/Tooltip").GetComponentsInChildren<Text>().Select(text => text.Value)];
        }
    }

    /// <summary>
    /// The levels lie far apart, so the list has to scroll to a different place for each.
    /// </summary>
    [Theory]
    [InlineData(25)]
    [InlineData(105)]
    [InlineData(185)]
    public void TheListOfEpisodesOpensAtThePlayer(int level)
    {
        TravelWithProgress(level);
        game.Click("Panel/Close", "SafeArea/MiniMap");
        var list = game.Host.Find<MiniMapPopupConfigurator>().MiniMapView;
        // Single also demands that exactly one entry is marked as the player's.
        var own = list.Content.SceneObject.GetComponentsInChildren<MiniMapEpisode>().Single(it => it.Current.Active);
        // It is enough that the middle of the entry lies in the visible part of the list.
        Assert.True(UiSpace.OnStage(list.ScrollRect.Viewport).Contains(UiSpace.OnStage(own.GetTransfrom()).Center));
    }

    [Fact]
    public void TheListOfEpisodesLeadsToThem()
    {
        TravelWithProgress(25);
        game.Click("Panel/Close", "SafeArea/MiniMap");
        var entries = game.Host.Find<MiniMapPopupConfigurator>().MiniMapView.Content.SceneObject.GetComponentsInChildren<MiniMapEpisode>();
        // An episode has 20 levels and each won level has three stars, so 25 levels give 20 * 3 =
        // 60 in the first and 5 * 3 = 15 in the second, where the player is. The third is still at
        // zero.
        Assert.Equal([(60, false), (15, true), (0, false)],
            entries.OrderBy(it => it.FirstEpisodeLevel).Take(3).Select(it => (it.CountStars(), it.Current.Active)));
        var map = game.Host.Find<MapController>();
        entries.Single(it => it.FirstEpisodeLevel.EpisodeId == 1).GetComponent<Button>()!.Click();
        // The journey is over only when the flow rests again and the map has changed to the first
        // episode.
        game.Host.WaitUntil(() => !Flow.instance!.IsBusy && MapState.CurrentEpisodeId == 1);
    }

    [Fact]
    public void SettingsWorkAtOnceAndForGood()
    {
        game.Click("Settings", "Row/Sound", "Row/Music", "Row/Calm", "Languages", "Deutsch");
        AssertSettings();
        game.Click("Panel/Close");
        // The same check runs before and after this, once for the change itself and once for what
        // was kept.
        game.Reopen();
        game.Click("Settings");
        AssertSettings();
    }

    /// <summary>
    /// The lesson can be followed with the Return key or with a click on the beacon, and both must
    /// open the next level and mark the lesson as done.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheMapTeachesHowTheJourneyGoesOnOnce(bool byKey)
    {
        TravelWithProgress(1);
        Assert.Equal(SceneNames.Map, game.Screen);
        game.Host.WaitUntil(() => MapController.MapTutorialController!.WantsUIButtonClick);
        // The map goes on looking for news.
        game.Host.Wait(1);
        // The beacon lies in the world of the map and not on the stage, so the map's camera has to
        // turn its position into a point on the screen.
        var beacon = game.Host.Find<MapPlayBeacon>();
        if (byKey) game.Host.PressKey(KeyCode.Return);
        else game.Host.Click(game.Host.Find<MapController>().MapCamera.WorldToScreen(beacon.Transform.Position));
        game.Host.WaitUntil(() => Open is { IsOpen: true });
        Assert.Equal((LevelStartPopup.Name, true), (Open!.SceneName, Tutorials.instance!.IsDone(MapController.JourneyTutorial)));
        game.WaitForRest();
        game.Host.PressKey(KeyCode.Escape);
        game.Host.Wait(2);
        // Two seconds after the popup was closed the lesson must not have been loaded again. The
        // flow is printed if it is still busy.
        Assert.False(Flow.instance!.IsBusy || MapController.MapTutorialController!.HasLoadedTutorial, $"{Flow.instance}");
    }

    [Fact]
    public void WhoDeletesTheirProgressIsANewPlayer()
    {
        TravelWithProgress(7);
        game.Click("Panel/Close");
        game.Reopen();
        game.Click("Account", "Panel/Remove", "Keep");
        // Seven won levels make 8 the current one. It is still 8 after the game was reopened and
        // Keep was clicked, so the progress had been saved, and only the removal below can explain
        // its loss.
        Assert.Equal((AccountPopups.Account, 8), (Open?.SceneName, PlayerProgress.instance!.CurrentLevel.ToInt()));
        game.Click("Panel/Remove");
        game.Host.Click("Row/Remove");
        // The window closes now.
        game.Host.Wait(1);
        game.Reopen();
        game.WaitForRest();
        Assert.Equal(Level.Min, PlayerProgress.instance!.CurrentLevel);
    }

    /// <summary>Whatever a server says while the map is open is shown there.</summary>
    [Fact]
    public void NewsComeUpWhileTheMapIsOpen()
    {
        TravelWithProgress(3);
        game.Click("Panel/Close");
        Hear("""
            "events":[{"id":140,"data":{"ids":[2]}},{"id":180,"data":{}},{"id":146,"data":{"description":"Hello!","url":"file:///etc"}},
                {"id":147,"data":{"description":"Look!","url":"https://example.org","actions":["Open","native"],"button2":"Share"}}],
            "abtests":{"a":{"data":{"game":{"autobonus":true}}},"b":{"data":{"game":{"autobonus":"perhaps"}}}}
            """);
        foreach (string popup in (string[])[RewardPopups.ItemUnlocked, GiftPopups.Gift, NoticePopups.Message, NoticePopups.Proposal])
        {
            // Each popup is waited for, checked and closed, in this fixed order. The turn ends
            // only when another one or none is current; otherwise the next turn could still meet
            // the old popup as it closes.
            game.Host.WaitUntil(() => Open is { IsOpen: true });
            Assert.Equal(popup, Open!.SceneName);
            Open.Close();
            game.Host.WaitUntil(() => Open?.SceneName != popup);
        }
        game.Host.WaitUntil(() => !Flow.instance!.IsBusy);
        // Tests of the level are applied when one starts; what makes no sense changes nothing.
        Assert.False(Game.instance!.AutoBonusEnabled);
        // Starting a level is what applies the tests: "a" switches the bonus on, and the unusable
        // value in "b" is noted as an error without undoing that.
        Game.instance.Start(null);
        Assert.True(Game.instance.AutoBonusEnabled);
        Assert.Single(game.Errors, error => error.Contains("Can't process b AB test!", StringComparison.Ordinal));
        // The expected error has to go, or Dispose would fail the test.
        game.Errors.Clear();
    }

    /// <summary>
    /// Reads the settings from the options as well as from the open panel, so that a toggle out of
    /// step with its option is noticed. The settings popup must be open.
    /// </summary>
    private void AssertSettings()
    {
        var panel = game.Host.Find<PopupPanel>();
        Assert.Equal((false, false), (Options.instance!.SoundEnabled, Options.instance.MusicEnabled));
        Assert.Equal("Einstellungen", panel.Title!.GetComponent<Text>()!.Value);
        Assert.Equal([false, false, false, true], panel.SceneObject.GetComponentsInChildren<Toggle>().Select(it => it.IsOn));
    }

    /// <summary>
    /// Takes the inside of a JSON object, without the outer braces, and gives it to the running
    /// session as a partial update.
    /// </summary>
    private static void Hear(string sections) =>
        Session.instance!.InitWithOfflineData(JsonNode.Parse("{" + sections + "}"), fullUpdate: false);

    /// <summary>
    /// Reports levels 1 to won with three stars each, so that won + 1 is the current level, and
    /// enters the map with Play. The session must be at rest before it hears the news. From three
    /// won levels on, the tests then find the popup of the next level open, which is why several
    /// begin by closing it. Each entry names episode 1, yet the list of episodes counts the stars
    /// by level.
    /// </summary>
    private void TravelWithProgress(int won)
    {
        game.WaitForRest();
        var progress = Enumerable.Range(1, won).Select(level => $$"""{"levelId":{{level}},"episodeId":1,"score":99999,"stars":3}""");
        Hear($"\"progress\":[{string.Join(',', progress)}]");
        game.Click("Play");
    }

    /// <summary>
    /// Needs a level on the screen. The flow must have taken up the win before Continue can be
    /// clicked.
    /// </summary>
    private void Win()
    {
        game.Host.Find<GameBoardController>().DebugWinGame(99999);
        game.Host.WaitUntil(() => Flow.instance!.IsBusy);
        game.Click("Continue");
    }
}
