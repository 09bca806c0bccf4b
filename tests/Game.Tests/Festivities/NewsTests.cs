/*
 * Sends the server's news to the game and checks which popups open, in what order, and what the
 * gold counter shows meanwhile. Gold is on the account before its popup has told of it, so the
 * tests compare two values: Gold, which is the real sum, and ShownGold, which lags until the gift
 * is taken. Some tests send news straight to the resting map. Others hold back the server's
 * answer, let the player reach "Play" and only then release it, to see that nothing is lost or
 * comes between a life and its level. GiveTwice prepares the tests that need two equal gifts in
 * the queue.
 */
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

public sealed class NewsTests : EventGame
{
    [Fact]
    public void TheProposalsPictureIsFetchedOnce()
    {
        Join(Scenario.Quiet, level: 12);
        string url = Sandbox.Server.Url + "social/7001/picture";
        // The cache starts with bytes that are no picture. The first popup must see that and fetch
        // the picture, and the second must be content with what was saved then.
        DownloadCache.Save(url, "The page that was there instead"u8.ToArray());
        for (int times = 0; times < 2; times++)
        {
            Sandbox.Send((int)EventId.ContentSuggest, $$"""{"img_url":"{{url}}"}""");
            Sandbox.Game.WaitForRest();
            Assert.Equal(NoticePopups.Proposal, Open);
            Host.WaitUntil(() => Sees("Picture"), 5);
            CloseAll();
        }
        // Two popups, one request: none would mean the bad entry was used, two that the good one
        // was not kept.
        Assert.Single(Sandbox.Calls, call => call.Contains("social/7001/picture", StringComparison.Ordinal));
        AssertNoErrors();
    }

    [Fact]
    public void NewsWithoutEndAreCut()
    {
        Join(Scenario.Quiet, level: 12);
        // Five characters 700,000 times make 3.5 million, far more than a popup can lay out. It
        // must still open without errors.
        string endless = string.Concat(Enumerable.Repeat("word ", 700_000));
        Sandbox.Send((int)EventId.MessageToTheUser, $$"""{"header":"News","description":"{{endless}}"}""");
        Sandbox.Game.WaitForRest();
        Assert.Equal(NoticePopups.Message, Open);
        AssertNoErrors();
    }

    [Theory]
    [InlineData(EventId.MessageToTheUser, 105, 60, "1h")]
    [InlineData(EventId.ContentSuggest, 2, 5, "x5")]
    public void AMessagesGiftSaysHowMuchThereIsOfIt(EventId id, int product, int amount, string expected)
    {
        Join(Scenario.Quiet, level: 12);
        Sandbox.Send((int)id, $$"""{"description":"For you","id":{{product}},"amount":{{amount}}}""");
        Sandbox.Game.WaitForRest();
        Assert.True(Sees("Shine"));
        // The texts under the gift are joined, so an extra label would show up as well as a wrong
        // one. For product 105 the amount 60 is written as "1h", while product 2 with 5 is written
        // as "x5".
        string written = string.Concat(Host.Find("Shine").GetComponentsInChildren<Text>().Select(text => text.Value));
        Assert.Equal(expected, written);
        AssertNoErrors();
    }

    [Fact]
    public void TwoEqualGiftsOfGoldAreBothHeldBackForTheirPopups()
    {
        int gold = GiveTwice(30);
        Click("Take");
        // Taking the first gift opens the second, and the counter has not moved yet. Were equal
        // gifts mistaken for one another, the counter would already run ahead here.
        Assert.Equal((GiftPopups.Gift, $"{gold}"), (Open, ShownGold));
        Click("Take");
        Host.WaitUntil(() => ShownGold == $"{gold + 60}", 5);
        AssertGold(gold + 60);
    }

    [Theory]
    [InlineData(EventId.RewardFromServerGoldForBoosterTutorial, """{"amount":5}""", 5)]
    [InlineData(EventId.FanpageRewardReceived, """{"ids":[80],"amount":5}""", 5)]
    [InlineData(EventId.FanpageRewardReceived, """{"ids":[102],"amount":1}""", 0)]
    [InlineData(EventId.CoinsReward, """{"rewards":[{"id":80,"amount":5}]}""", 5)]
    public void AGiftThatComesWhileAPopupIsOpenIsInNoSumBeforeItIsShown(EventId id, string data, int gold)
    {
        Join(Scenario.Shipped.Only("coins").With("""{"welcomeGold":100}"""), level: 25);
        ((IPlayerState)Player.instance!).AddLives(-3, asExtraLives: false);
        // Lets the counters settle, since everything they show from the hook on is recorded.
        Host.Wait(1.5);
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowNoLives));
        Sandbox.Game.WaitForRest();
        // A set, so that a value shown for a single frame leaves an extra entry, while a steady
        // one leaves just one.
        HashSet<string> told = [];
        // Read during layout in every frame, which catches a sum that is wrong only briefly. The
        // rows of hearts are counted in the same wording as the life counters, so both must agree.
        Host.World.OnPhase(FramePhase.Layout, () =>
        {
            foreach (var purse in Host.World.Track<GoldCounter>()) told.Add($"gold {purse.GetComponent<Text>()!.Value}");
            foreach (var heart in Host.World.Track<LifeCounter>()) told.Add($"lives {heart.GetComponent<Text>()!.Value}");
            foreach (var row in Host.World.Track<HeartRow>())
                told.Add($"lives {row.Hearts.Count(heart => heart.Sprite == Art.Find(Pictures.Interface.Heart))}");
        });
        // The account is raised before the event is sent, so the new sum can reach the client
        // together with the news of it.
        Sandbox.Account(account => account.Gold += gold);
        Sandbox.Send((int)id, data);
        Host.Wait(2);
        Click("Panel/Close");
        Assert.NotNull(Open);
        // Neither value has moved, although the gift has arrived and the open popup has been
        // closed.
        Assert.Equal(["gold 100", "lives 2"], told.Order());
        AssertNoErrors();
    }

    /// <summary>No popup can show it before, so the counter must not wait for one.</summary>
    [Theory]
    [InlineData(EventId.CoinsReward, EventId.CoinsStartOrContinue, CoinsPopups.Journey)]
    [InlineData(EventId.SpecialItemsReward, EventId.SpecialItemsStartOrContinue, FestivalPopup.Name)]
    public void ARewardWhoseRoundNobodyKnowsCountsAtOnceAndIsShownWithTheRound(EventId id, EventId round, string popup)
    {
        Join(Scenario.Quiet, level: 45);
        Sandbox.Account(account => account.Gold += 5);
        Sandbox.Send((int)id, """{"rewards":[{"id":80,"amount":5}]}""");
        // With no round known there is nothing to hold the gold back for, so the counter shows it
        // at once.
        AssertGold(5);
        // One set of data serves both kinds of round, each having its own names for the count and
        // the steps.
        Sandbox.Send((int)round, """
            {"timeleft":500,"show":"map","coins":12,"requiredCoins":[10],"specialItems":12,"requiredItems":[10]}
            """);
        Sandbox.Game.WaitForRest();
        // Now that a popup can tell of the reward, the counter steps back from 5 to 0 until it is
        // taken.
        Assert.Equal((popup, "0"), (Open, ShownGold));
        TakeAll();
        AssertGold(5);
        AssertNoErrors();
    }

    /// <summary>As the one that the nightcaps' popup leads to does.</summary>
    [Fact]
    public void ALevelsPopupThatEmptiesTheQueueLeavesTheGiftsInIt()
    {
        int gold = GiveTwice(30);
        // The flag is set on a copy, so the shared template stays as it is for the other tests.
        var level = DataAsset.Copy(ActionTemplates.PlayLevel);
        level.CleanQueue = true;
        Flow.instance!.QueueAction(level);
        Click("Take");
        // The level's popup asks for an empty queue, yet the second gift still comes, and the
        // level only after it.
        Assert.Equal(GiftPopups.Gift, Open);
        Click("Take");
        Host.WaitUntil(() => Open == LevelStartPopup.Name);
        Host.Wait(1);
        Assert.Equal($"{gold + 60}", ShownGold);
    }

    /// <summary>The run's first answer comes when the player is about to leave the map.</summary>
    [Theory]
    [InlineData(LevelStartPopup.Name)]
    [InlineData(NightmarePopups.Reward)]
    public void WhatWaitsBehindPlayIsToldOnceAndBeforeTheLevelTakesItsLife(string open)
    {
        Join(Scenario.Shipped.Only("coins"), level: 25);
        Teammates.Join(Sandbox.Game, "Anna");
        Options.instance!.HasEarlyNightmares = true;
        // Keeps the first synchronization from being answered, so the player reaches the popup
        // with 0 gold and without any news.
        Sandbox.Server.Control("trouble", "path=api/sync&seconds=9999");
        Sandbox.Open();
        Learn();
        Click("Play");
        CloseAll();
        Flow.instance!.QueueAction(DataAsset.Copy<FlowAction>(
            open == LevelStartPopup.Name ? ActionTemplates.PlayLevel : ActionTemplates.ShowHats));
        Sandbox.Game.WaitForRest();
        Assert.Equal((open, 0), (Open, Gold));

        // Laid down on the server while the client cannot hear of it. The gold in it is 10 + 5 + 7
        // = 22, the sum added to the account below.
        foreach (var (id, data) in ((EventId, string)[])
            [
                (EventId.MessageToTheUser, "{}"), (EventId.ContentSuggest, "{}"), (EventId.MobilePromo, """{"show":"popup"}"""),
                (EventId.FanpageRewardAlreadyReceived, """{"ids":[1],"amount":1}"""),
                (EventId.InviteFriendReward, """{"rewards":[{"id":80,"amount":10}]}"""),
                (EventId.CoinsReward, """{"rewards":[{"id":80,"amount":5}]}"""),
                (EventId.OrvioTeam, $$"""
                    {"show":"all","rewarded_players":[{"playerId":{{Player.instance!.Id}},"place":1,"reward":[80,7]}]}
                    """),
            ])
            Sandbox.Server.Control("event", $"id={(int)id}&data={data}");
        Sandbox.Account(account => account.Gold += 22);
        Sandbox.Server.Control("trouble", "seconds=0");
        int lives = Player.instance.Lives;
        List<string> told = [];
        // Popups are noted by scene, except those of the level itself. When the level starts, the
        // life must still be there, all 22 gold must be counted, and nothing may still be held
        // back from the counter.
        Flow.instance.OnActionStarted += action =>
        {
            if (action is InteractivePopup popup and not LevelPopup) told.Add(popup.Popup.SceneName!);
            if (action is not LevelStart) return;
            Assert.Equal((lives, 22), (Player.instance.Lives, Gold));
            Assert.Empty(MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold));
            told.Add("Level");
        };
        Sandbox.Synchronize();
        // Goes on with Return where the player would play and with Escape through everything else,
        // until the level has replaced the map.
        for (Sandbox.Game.WaitForRest(); Sandbox.Game.Screen == SceneNames.Map; Sandbox.Game.WaitForRest())
            Host.PressKey(Open is LevelStartPopup.Name or NightmarePopups.Reward ? KeyCode.Return : KeyCode.Escape);
        string[] expected =
        [
            TeamPopup.Name, TeamInfoPopups.Reward, CoinsPopups.Journey, NoticePopups.Message, NoticePopups.Proposal, GiftPopups.Gift,
            InvitePopups.Reward, "Level",
        ];
        // Compares the whole list in order, so a popup told twice, left out or shown after the
        // level fails.
        Assert.Equal(expected, told);
        AssertNoErrors();
    }

    [Fact]
    public void ANewVersionThatTheServerTellsOfLateIsNotLostWithPlay()
    {
        Begin(Scenario.Quiet.With("""{"update":true}"""));
        // Holds back just the question about updates, so the answer arrives when the level popup
        // is already open.
        Sandbox.Server.Control("trouble", "path=api/appUpdate&seconds=9999");
        Sandbox.Open();
        Click("Play");
        CloseAll();
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.PlayLevel));
        Sandbox.Game.WaitForRest();
        Sandbox.Server.Control("trouble", "seconds=0");
        Sandbox.Synchronize();
        // The update has to be waiting in the queue before "Play" is pressed, or the press would
        // test nothing.
        Host.WaitUntil(() => Flow.instance.HasQueuedAction(typeof(ShowAppUpdatePopup)));
        Click("Panel/Play");
        Assert.Equal(NoticePopups.Update, Open);
    }

    /// <summary>The map acts on its news a moment after it stands. By then the player may have pressed "Play".</summary>
    [Fact]
    public void NoNewsComesBetweenALifeAndItsLevel()
    {
        Join(Scenario.Quiet, level: 12);
        List<string> told = [];
        Flow.instance!.OnActionStarted += action =>
        {
            if (action is MessageToUserPopup or LevelStart or SwitchToGame or SwitchToMap) told.Add(action.GetType().Name);
        };
        // Tries 28, 31, 34 and 37 frames, so that the press falls at different points around the
        // moment when the map acts on its news.
        for (int frames = 28; frames < 40; frames += 3)
        {
            LeaveMap();
            // Leaving the map has recorded actions of its own, which would upset the order
            // compared below.
            told.Clear();
            Host.Click("Play");
            Host.WaitUntil(() => MapController.IsShown && !Flow.instance.IsBusy);
            Flow.instance.QueueAction(DataAsset.Copy(ActionTemplates.PlayLevel));
            Events.instance!.AddEvent(new MessageToTheUserEvent(EventId.MessageToTheUser), saveImmediately: true);
            Host.Step(frames);
            Host.Click("Panel/Play");
            Sandbox.Game.WaitForRest();
            CloseAll();
            Assert.Equal(SceneNames.InGame, Sandbox.Game.Screen);
            Flow.instance.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
            Sandbox.Game.WaitForRest();
            CloseAll();
            // The first recorded action is left out. The message may come before the level starts
            // or after the return to the map, but not between LevelStart and SwitchToGame.
            Assert.Contains(string.Join(' ', told[1..]), (string[])
            [
                "MessageToUserPopup LevelStart SwitchToGame SwitchToMap", "LevelStart SwitchToGame SwitchToMap MessageToUserPopup",
            ]);
        }
    }

    [Fact]
    public void EachKindOfNewsOpensItsScreen()
    {
        Join(Scenario.Shipped.Only("invitation").With("""{"tutorialGold":{"mapLesson":4}}"""), level: 12);
        // Each popup is closed before the next event is sent, so a screen left over from the one
        // before cannot pass for the new one.
        foreach (var (id, screen) in ((EventId, string)[])
            [
                (EventId.MassInviteWithGift, InvitePopups.Invite), (EventId.SendInviteMessage, InvitePopups.Invite),
                (EventId.NativeSharePopup, InvitePopups.Invite), (EventId.SpecialGoldPackage, GoldShopPopups.Shop),
            ])
        {
            Sandbox.Send((int)id);
            Sandbox.Game.WaitForRest();
            Assert.Equal(screen, Open);
            CloseAll();
        }

        // The scenario pays 4 gold for this lesson. The gift comes with the next synchronization,
        // and the counter stays at 0 until it is taken.
        Tutorials.instance!.SetDone("mapLesson");
        Sandbox.Synchronize(allEvents: false);
        Sandbox.Game.WaitForRest();
        Assert.Equal((GiftPopups.Gift, "0"), (Open, ShownGold));
        Click("Take");
        Host.WaitUntil(() => ShownGold == "4", 5);
        AssertGold(4);
        AssertNoErrors();
    }

    /// <returns>The gold before.</returns>
    private int GiveTwice(int amount)
    {
        // Leaves the first gift's popup open and the second one waiting. For an amount of 30 the
        // real gold is already 60 higher, while the counter still shows the old sum.
        Join(Scenario.Quiet, level: 12);
        int gold = Gold;
        Sandbox.Account(account => account.Gold += 2 * amount);
        // Two different kinds of event with the same amount, so that only the amount could make
        // them look alike.
        foreach (var id in (EventId[])[EventId.RewardFromServer30gp, EventId.RewardFromServerGoldForBoosterTutorial])
            Sandbox.Server.Control("event", $$"""id={{(int)id}}&data={"amount":{{amount}}}""");
        Sandbox.Synchronize(allEvents: false);
        Sandbox.Game.WaitForRest();
        Assert.Equal((GiftPopups.Gift, gold + 2 * amount, $"{gold}"), (Open, Gold, ShownGold));
        return gold;
    }
}
