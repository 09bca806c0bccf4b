/*
 * Opens the popups around a level on the running map and reads back the texts, cards, hearts and
 * scenes they show. A test comes to a level, puts pretended services or ads into the static
 * instances, and then calls Show, which copies a template, fills it, queues it and waits for it to
 * open. The order matters: Show returns only with the popup open, so whatever the popup is to find
 * must be in place before.
 */
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.StateFlow;
using Noxa.Tests.Map;
using Noxa.Ui;

namespace Noxa.Tests.Popups;

/// <summary>The popups before and after a level, with what events, ads and friends add to them.</summary>
public sealed class LevelPopupTests : MapRun
{
    /// <summary>
    /// Show gives this level to the popup whatever level the player has reached, so a test can make
    /// it the current level or one already passed.
    /// </summary>
    private static readonly Level Played = new(16);

    /// <summary>
    /// Null as soon as the flow is idle or busy with something other than an interactive popup; the
    /// loop over the popups after a loss ends on that.
    /// </summary>
    private static InteractivePopup? Open => Flow.instance!.CurrentAction as InteractivePopup;

    private static LevelPopup Lost => (LevelPopup)ActionTemplates.EndLevel.OnFailure!;

    /// <summary>
    /// Requirements of 5, 25 and 60 make steps of 5, 20 and 35 coins. Ten coins at the start lie in
    /// the second step, so the row begins at 10 - 5 = 5 of 20, and thirty more fill it to 20
    /// without running on into the third. Five coins have just finished the first step and read 0 /
    /// 20; 70 lie past the last and stay at 35 / 35. In the two rows with nothing collected the
    /// total of 32 decides: 32 - 25 = 7 of 35.
    /// </summary>
    [Theory]
    [InlineData(10, 30, "5 / 20", "20 / 20")]
    [InlineData(0, 3, "0 / 5", "3 / 5")]
    [InlineData(5, 2, "0 / 20", "2 / 20")]
    [InlineData(70, 4, "35 / 35", "35 / 35")]
    [InlineData(0, 0, "7 / 35", "7 / 35")]
    [InlineData(-1, 0, "7 / 35", "7 / 35")]
    public void CoinsFillTheStepInWhichTheLevelBegan(int onStart, int collected, string before, string after)
    {
        ComeTo(16);
        var coins = Pretend<ICoinsState>(out Coins.instance);
        (coins.Answers["GetRequirements"], coins.Answers["TotalAmount"]) = (new List<int> { 5, 25, 60 }, 32);
        coins.Answers["GiftIcons"] = Array.Empty<string>();
        Show((LevelPopup)ActionTemplates.EndLevel.OnSuccess!,
            it => (it.PlayedWithCoins, it.CoinsOnStart, it.CoinsCollected) = (true, onStart, collected));
        var row = Host.Find<CoinsProgressConfigurator>();
        Assert.Equal((before, $"+{collected}"), (row.CoinsProgress.Numbers.Value, row.CoinsGatheredText.Value));
        // The row first shows the state before the level and counts up while it is open, so it is
        // read on both sides of this wait.
        Host.Wait(4);
        Assert.Equal(after, row.CoinsProgress.Numbers.Value);
        Assert.Null(row.SceneObject.Find("FlyingCoin"));
    }

    /// <summary>
    /// The words in news switch circumstances on, and expected lists the popups that follow the
    /// loss in their order; it is empty when none comes. With "amulet" and Again the gift comes
    /// first and the level start after it. An amulet already held, a nightmare or a level passed
    /// before drops the gift, and with coins Again leads to no level start.
    /// </summary>
    [Theory]
    [InlineData("", "Again", LevelStartPopup.Name)]
    [InlineData("", "Close")]
    [InlineData("coins", "Again")]
    [InlineData("amulet", "Again", GiftPopups.Amulet, LevelStartPopup.Name)]
    [InlineData("amulet coins", "Again", GiftPopups.Amulet)]
    [InlineData("amulet held", "Close")]
    [InlineData("amulet nightmare", "Close")]
    [InlineData("amulet former", "Close")]
    [InlineData("wish amulet", "Again", TeamInfoPopups.Ask, LevelStartPopup.Name)]
    [InlineData("team wish", "Close", TeamPopup.Name)]
    public void AfterALossOneConsolationComesAndThenWhatThePlayerChose(string news, string button, params string[] expected)
    {
        // At 17 the lost level 16 is no longer the player's current one.
        ComeTo(news.Contains("former") ? 17 : 16);
        MeetFriends(16, 16);
        var team = Pretend<IOrvioTeamManager>(out OrvioTeamManager.instance);
        (team.Answers["SkipSyncOnMap"], team.Answers["GetReadyPlayerRequests"], team.Answers["CanRequestItem"]) =
            (news.Contains("team"), 1, true);
        team.Answers["GetAllPlayerRequests"] = Array.Empty<OrvioTeamRequest>();
        team.Answers["GetAllFriendsRequests"] = new List<OrvioTeamFriendRequest>();
        team.Answers["GetAllNextRequestTimestamps"] = new Dictionary<RewardItem, OrvioTeamRequestTime>();
        // The wish goes before the amulet: in the row with both, only the team's question comes
        // and no gift.
        if (news.Contains("wish")) Options.instance!.AskForItem = new RewardItem(ProductId.GrabberHand, 1);
        if (news.Contains("amulet"))
            Ads.instance = new TestAds { Place = new RewardAdPlace("amuletReward", new RewardItem(ProductId.Amulet, 1)) };
        if (news.Contains("held")) AmuletBoosterManager.Instance!.AddItem(ProductId.Amulet, 1);
        Show(Lost, it => (it.EndGameReasonId, it.PlayedWithCoins, it.WillGetCoinsReward, it.IsNightmare) =
            (1, news.Contains("coins"), true, news.Contains("nightmare")));
        Assert.Equal("Level 16 lost", Host.Find<PopupPanel>().Title!.GetComponent<Text>()!.Value);

        List<string> seen = [];
        // The chosen button leaves the loss popup; each popup after it is noted before it is
        // closed, until none is open.
        for (Game.Click("Panel/" + button); Open is { } popup; Game.Click("Panel/Close")) seen.Add(popup.SceneName);
        Assert.Equal(expected, seen);
    }

    [Fact]
    public void TheHeartsOfALostLevelFollowALifeThatComesBack()
    {
        ComeTo(16);
        var player = (IPlayerState)Player.instance!;
        player.AddLives(-2, asExtraLives: false);
        Show(Lost);
        var row = Host.Find<HeartRow>();
        Assert.Equal(3, CountFull());
        // One second past the next regeneration brings back exactly one life. The popup is not
        // opened again, so the row itself has to follow the change.
        Host.Clock.UtcNow += TimeSpan.FromSeconds(player.NextLifeRegenerationInSeconds + 1);
        Host.Step(2);
        Assert.Equal(4, CountFull());

        int CountFull() => row.Hearts.Count(heart => heart.Sprite == Art.Find(Pictures.Interface.Heart));
    }

    /// <summary>
    /// In no row does 210 become a card. It stands for the ad button, which shows only if the popup
    /// may show an ad and there is a displayer for it. Without a displayer the offer "204 200"
    /// shrinks to 204, while a popup that may not show ads keeps 200 as a card.
    /// </summary>
    [Theory]
    [InlineData(true, true, "204 210 205", "204 205", true)]
    [InlineData(true, false, "204 210 205", "204 205", false)]
    [InlineData(true, true, "204 200", "204 200", false)]
    [InlineData(true, false, "204 200", "204", false)]
    [InlineData(false, true, "200 204 205", "200 204 205", false)]
    public void MovesThatAnAdPaysForAreNeverSoldForGold(bool mayShowAd, bool hasAd, string offered, string cards, bool video)
    {
        ComeTo(16);
        Ads.instance = new TestAds { HasDisplayer = hasAd };
        Show(ActionTemplates.OfferMoves, it =>
            (it.CanShowAdButton, it.EndSwipeProductIds) = (mayShowAd, [.. offered.Split(' ').Select(id => new ProductId(int.Parse(id)))]));
        var popup = Host.Find<OutOfMovesPopupConfigurator>();
        Assert.Equal(cards, string.Join(' ', popup.GetComponentsInChildren<BuyProductButton>().Select(it => it.Product)));
        Assert.Equal(video, popup.AdButton!.SceneObject.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheOwlExplainsTheBoosterOnceAndCanBeSentAway(bool listens)
    {
        ComeTo(16);
        Session.instance!.AddReward(new RewardItem(ProductId.StellarField, 1));
        Show(ActionTemplates.PlayLevel);
        Host.Wait(2);
        Assert.NotNull(Host.World.Scenes.Find(TutorialOverlay.Name));
        if (listens) Host.Click("machine/StarField");
        else HoldEscape();
        Game.WaitForRest();
        // Escape may take only the owl away: the popup beneath has to stay open although the key
        // comes up later.
        Assert.IsType<LevelPopup>(Open);
        Assert.Equal(listens, Options.instance!.IsStellarFieldEnabled);
        Assert.Null(Host.World.Scenes.Find(TutorialOverlay.Name));
        ClosePopups();

        // The second popup shows that the lesson is not repeated, whichever way it ended, and that
        // the choice made in it still holds.
        Show(ActionTemplates.PlayLevel);
        Host.Wait(2);
        Assert.Null(Host.World.Scenes.Find(TutorialOverlay.Name));
        Assert.Equal(listens, Host.Find<MenuBoosterButton>().Luggage!.ActiveInHierarchy);

        // For as long as a finger does: the owl has gone before the key comes up.
        void HoldEscape()
        {
            Host.Send(InputEvent.KeyPress(KeyCode.Escape));
            Host.Step(6);
            Host.Send(InputEvent.KeyRelease(KeyCode.Escape));
        }
    }

    /// <summary>Who was led to a nightmare stays in it; for everybody else the lesson begins by day.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFirstNightmareExplainsTheSwitch(bool wantsNightmare)
    {
        ComeTo(30);
        var mode = (NightmareMode)NightmareMode.instance!;
        // Level 16, which Show gives to the popup, has to lie within the unlocked levels, here up
        // to 20.
        mode.Unlock(Level.Min, new Level(20), saveProgress: false);
        mode.PlayInNightmareMode = wantsNightmare;
        Show(ActionTemplates.PlayLevel);
        Host.Wait(2);
        Assert.Equal(wantsNightmare, ((LevelPopup)Open!).IsNightmare);
        Game.Click("Panel/Mode");
        // One click both changes the mode and ends the lesson.
        Assert.Equal((!wantsNightmare, true), (((LevelPopup)Open!).IsNightmare, Tutorials.instance!.IsDone("popupNightmare")));
    }

    /// <summary>
    /// The level is set before fill runs, so fill has the last word. Waiting asks the queued copy,
    /// not the template, whether it is open, and two more steps let its contents follow before a
    /// test looks at them.
    /// </summary>
    private void Show<T>(T template, Action<T>? fill = null) where T : LevelPopup
    {
        var popup = DataAsset.Copy(template);
        popup.Level = Played;
        fill?.Invoke(popup);
        Flow.instance!.QueueAction(popup);
        Host.WaitUntil(() => popup.IsOpen);
        Host.Step(2);
    }
}
