/*
 * Events are sent through the game's own map of events to actions, and what comes of them is
 * checked on two paths. One test stores them in the running game and closes whatever opens until
 * the flow rests. The others go through Pass, which processes events into a flow of its own and
 * returns the names of the queued actions as one string, so that order, number and absence are
 * compared at once. Serve replaces the services those events ask with respondents that give set
 * answers and record their calls.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;
using Noxa.Tests.Map;

namespace Noxa.Tests;

/// <summary>What the game's own map of events makes of them.</summary>
public class EventPassTests : MapRun
{
    private const string Gold = """{"id":80,"amount":5}""";

    private static EventToActionMap Templates => ActionTemplates.ToMap.EventToActionMap;

    [Fact]
    public void NoEventOfAnyKindKeepsThePlayerFromTheMap()
    {
        // The level, the right to skip and the gold are compared again at the end, so no kind may
        // leave a trace on the progress or pay out gold, although the shared data names an amount.
        ComeTo(10);
        int gold = Player.instance!.Gold;
        Assert.All(Enum.GetValues<EventId>(), id => Assert.NotNull(Templates.GetActionForEvent(id)));
        // Those below only name templates.
        foreach (var id in Enum.GetValues<EventId>().Where(id => id >= EventId.JustGotAHat))
        {
            // One body holds the fields of many kinds, so the same text serves each id. The time
            // of 1e30 seconds lies far beyond what an int can hold and must not break the kinds
            // that read it.
            Events.instance!.AddEvent(Event.Create(id, JsonNode.Parse("""
                {"show":"all","timeleft":1e30,"id":31,"ids":[1],"amount":1,"episodeId":1,"fromLevel":1,"toLevel":9,
                 "begin":2,"places":["init"]}
                """)), saveImmediately: true);
            Host.WaitUntil(() => Events.instance.Count == 0);
            Game.WaitForRest();
            // Up to three actions may follow each other for one event. If the flow is still busy
            // after the third, the test fails with the name of the kind instead of going round for
            // ever.
            for (int popups = 0; Flow.instance!.IsBusy; popups++)
            {
                Assert.True(popups < 3, $"{id} does not end: {Flow.instance}");
                // What is no popup can't be closed. It is taken for the journey tutorial, which
                // ends once it is marked as done.
                if (Flow.instance.CurrentAction is PopupBase popup) popup.Close();
                else Tutorials.instance!.SetDone(MapController.JourneyTutorial);
                Game.WaitForRest();
            }
            // Errors are looked at within the loop, so that the message names the kind that caused
            // them.
            Assert.True(Game.Errors.Count == 0, $"{id}: {string.Join('\n', Game.Errors)}");
        }
        Assert.Equal((10, true, gold), (Progress.CurrentLevel.ToInt(), Progress.IsAllowingToSkipLevels, Player.instance.Gold));
    }

    [Fact]
    public void EachEventBringsItsOwnScreenOrNone()
    {
        // An empty expectation means that the event queues nothing. Of the ids 1, 21, 999 and 2
        // only 2 and 1 bring a popup, in this reversed order. Kind 183 brings its sale only with
        // "show" set to "popup" and without a counter of 0.
        ComeTo(10);
        (int Id, string Data, string Expected)[] cases =
        [
            (100, """{"levelId":10,"episodeId":1,"worldId":1}""", "MapProgressAnimation LevelPopup"),
            (140, """{"ids":[1,21,999,2]}""", "ItemPopup:2 ItemPopup:1"),
            (145, """{"ids":[2],"amount":1}""", "ItemPopup:2:Expired"),
            (148, $$"""{"items":[{{Gold}},{"id":3,"amount":2}]}""", ""),
            (183, """{"id":31,"timeleft":60,"counter":0,"show":"popup"}""", ""),
            (183, """{"id":31,"timeleft":60,"show":"map"}""", ""),
            (183, """{"id":31,"timeleft":60,"show":"popup"}""", "QueueStoreSpecialSaleAction"),
            (197, """{"url":"https://example.org"}""", "UrlImagePopup"),
            (199, """{"url":"https://example.org"}""", ""),
            (341, """{"tips":[{"level":3,"episode":3,"name":"Moon"}]}""", ""),
            (151, """{"timeleft":60}""", ""), (194, "{}", ""), (320, """{"show":"all"}""", ""), (137, "{}", ""),
        ];
        // The id stands on both sides of the comparison only so that a failure tells which case it
        // was.
        foreach (var (id, data, expected) in cases) Assert.Equal((id, expected), (id, Pass((id, data))));
        // Kind 148 queues no screen, so what it gives can be seen only in the player's belongings,
        // after all cases have run.
        Assert.Equal((0, 2), (Player.instance!.Gold, PlayerInventory.instance!.GetItemAmount(ProductId.GoldTiles)));
        // The tip of kind 341 names level 3 of episode 3. With 20 levels to an episode that is 2 *
        // 20 + 3 = 43.
        Assert.True(HintManager.Instance!.TryGetTip(new Level(43), out _));
    }

    /// <summary>The first visit of a run shows the hats by itself.</summary>
    [Fact]
    public void AHatThatTheLastRunHasWonIsShownOnce()
    {
        ComeTo(Levels);
        Win(Levels);
        // The flag and the event both concern the hats. As the whole queue is compared, a second
        // popup would make the string longer and fail.
        Options.instance!.ShowNMRewardOnMapEnter = true;
        Assert.Equal(nameof(NightmareRewardPopup), Pass(((int)EventId.JustGotAHat, "{}")));
    }

    [Fact]
    public void FeaturesOfAServerAreShownInTheirOrderAndOnlyOnce()
    {
        ComeTo(10);
        Serve(out IReachability network, ("InternetReachable", true));
        // Two rewards are pending here, which gives two CoinsPopups besides the one that also
        // comes when nothing is pending: three in the first pass, one in the second.
        var coins = Serve(out ICoinsState coinsState, ("CanProcess", true), ("HasNext", true), ("PendingRewards", new RewardItem[2]));
        Serve(out ISpecialItemsState items, ("CanProcess", true), ("IsEnabled", true), ("ShouldShowPopup", true))
            .Answers["PendingRewards"] = Array.Empty<RewardItem>();
        Serve(out IOrvioFortuneState wheel, ("HasFreeSpins", true));
        (Reachability.instance, Coins.instance, SpecialItems.instance) = (network, coinsState, items);
        OrvioFortune.instance = wheel;
        (int, string)[] news = [(151, """{"timeleft":60}"""), (153, $$"""{"rewards":[{{Gold}}]}"""), (210, """{"timeleft":60}""")];

        Assert.Equal(
            "CoinsPopup CoinsPopup CoinsPopup MapProgressAnimation SpecialItemsPopup ShowWheelOfFortunePopup", Pass(news));
        // The three CoinsPopups must not lead to as many payments: AddReward is called once in the
        // whole pass.
        Assert.Single(coins.Calls, call => call.StartsWith("AddReward"));
        // Level 23 and a feature whose tutorial "open" is not done yet put the MapTutorial in
        // front of everything else in the second pass.
        PlayerProgress.instance!.ForceCurrentLevel(new Level(23));
        var way = new ProgressContainer
        {
            UnlockLevelConfigKey = "special_boosters.min_level", CompleteTutorial = "open", OnComplete = new MapTutorial(),
        };
        MapProgressState.Instance = new([new(MapProgressState.ProgressType.Chest, way)]);
        // The respondent stays in place between the passes, so its answer can simply be exchanged.
        // The special items and the wheel still answer as before.
        coins.Answers["PendingRewards"] = Array.Empty<RewardItem>();
        Assert.Equal("MapTutorial CoinsPopup ShowWheelOfFortunePopup MapProgressAnimation SpecialItemsPopup", Pass(news));
    }

    [Fact]
    public void ANewTeamIsShownToThoseWhoCanUseItAndPraisedToOthers()
    {
        ComeTo(10);
        var team = Serve(out IOrvioTeamManager manager, ("IsEnabled", true), ("HasJustUnlocked", true), ("IsUnlocked", true));
        OrvioTeamManager.instance = manager;
        Assert.Equal(nameof(InteractivePopup), Pass((320, "{}")));
        // The flag stays for somebody who is not signed in, so the news is not used up by the
        // popup that only praises the team.
        Assert.DoesNotContain("ResetJustUnlocked()", team.Calls);
        Serve(out IFacebook login, ("IsInitialized", true), ("IsLoggedIn", true));
        Facebook.instance = login;
        Assert.Equal(nameof(ShowOrvioTeamPopup), Pass((320, "{}")));
        // HasJustUnlocked keeps its set answer whatever is called, so only the record of calls can
        // show that the flag was taken back.
        Assert.Contains("ResetJustUnlocked()", team.Calls);
    }

    /// <summary>
    /// Answers are found by the name of the member. The caller gets the respondent as well, to
    /// change answers later or to read the calls, and must put the service in its place itself.
    /// </summary>
    private static Respondent Serve<T>(out T service, params (string Name, object Answer)[] answers) where T : class
    {
        (service, var test) = Respondent.Of<T>();
        foreach (var (name, answer) in answers) test.Answers[name] = answer;
        return test;
    }

    /// <returns>What would run, in its order.</returns>
    private static string Pass(params (int Id, string Data)[] news)
    {
        // The flow is not the game's own, so the actions stay queued for reading and do not mix
        // with what the map is doing.
        var flow = new Flow(RoutineHost.instance!);
        var events = Events.instance!;
        foreach (var (id, data) in news) events.AddEvent(Event.Create((EventId)id, JsonNode.Parse(data)), saveImmediately: false);
        events.ProcessAt(Events.When.MapEntered, new EventProcessor(flow, Templates), onlyForPlace: false);
        // The queue lists the last action first and is turned round. AnimateContainerContent is
        // left out, so a test can't notice whether it was queued.
        return string.Join(' ', flow.QueuedActions.Reverse().Where(action => action is not AnimateContainerContent).Select(Describe));
    }

    /// <summary>
    /// A popup for an item that was received shows only the product. Any other state is added, as
    /// in "ItemPopup:2:Expired".
    /// </summary>
    private static string Describe(IAction action) => action.GetType().Name + action switch
    {
        ItemPopup { RewardState: Reward.State.Received } item => $":{item.Product}",
        ItemPopup item => $":{item.Product}:{item.RewardState}",
        _ => "",
    };
}
