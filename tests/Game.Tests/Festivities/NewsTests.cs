using Noxa.Assets;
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
        DownloadCache.Save(url, "The page that was there instead"u8.ToArray());
        for (int times = 0; times < 2; times++)
        {
            Sandbox.Send((int)EventId.ContentSuggest, $$"""{"img_url":"{{url}}"}""");
            Sandbox.Game.WaitForRest();
            Assert.Equal(NoticePopups.Proposal, Open);
            Host.WaitUntil(() => Sees("Picture"), 5);
            CloseAll();
        }
        Assert.Single(Sandbox.Calls, call => call.Contains("social/7001/picture", StringComparison.Ordinal));
        AssertNoErrors();
    }

    [Fact]
    public void NewsWithoutEndAreCut()
    {
        Join(Scenario.Quiet, level: 12);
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
        string written = string.Concat(Host.Find("Shine").GetComponentsInChildren<Text>().Select(text => text.Value));
        Assert.Equal(expected, written);
        AssertNoErrors();
    }

    [Fact]
    public void TwoEqualGiftsOfGoldAreBothHeldBackForTheirPopups()
    {
        int gold = GiveTwice(30);
        Click("Take");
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
        Host.Wait(1.5);
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowNoLives));
        Sandbox.Game.WaitForRest();
        HashSet<string> told = [];
        Host.World.OnPhase(FramePhase.Layout, () =>
        {
            foreach (var purse in Host.World.Track<GoldCounter>()) told.Add($"gold {purse.GetComponent<Text>()!.Value}");
            foreach (var heart in Host.World.Track<LifeCounter>()) told.Add($"lives {heart.GetComponent<Text>()!.Value}");
            foreach (var row in Host.World.Track<HeartRow>())
                told.Add($"lives {row.Hearts.Count(heart => heart.Sprite == Art.Find(Pictures.Interface.Heart))}");
        });
        Sandbox.Account(account => account.Gold += gold);
        Sandbox.Send((int)id, data);
        Host.Wait(2);
        Click("Panel/Close");
        Assert.NotNull(Open);
        Assert.Equal(["gold 100", "lives 2"], told.Order());
        AssertNoErrors();
    }

    /// <summary>As the one that the nightcaps' popup leads to does.</summary>
    [Fact]
    public void ALevelsPopupThatEmptiesTheQueueLeavesTheGiftsInIt()
    {
        int gold = GiveTwice(30);
        var level = DataAsset.Copy(ActionTemplates.PlayLevel);
        level.CleanQueue = true;
        Flow.instance!.QueueAction(level);
        Click("Take");
        Assert.Equal(GiftPopups.Gift, Open);
        Click("Take");
        Host.WaitUntil(() => Open == LevelStartPopup.Name);
        Host.Wait(1);
        Assert.Equal($"{gold + 60}", ShownGold);
    }

    [Fact]
    public void EachKindOfNewsOpensItsScreen()
    {
        Join(Scenario.Shipped.Only("invitation").With("""{"tutorialGold":{"mapLesson":4}}"""), level: 12);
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
        Join(Scenario.Quiet, level: 12);
        int gold = Gold;
        Sandbox.Account(account => account.Gold += 2 * amount);
        foreach (var id in (EventId[])[EventId.RewardFromServer30gp, EventId.RewardFromServerGoldForBoosterTutorial])
            Sandbox.Server.Control("event", $$"""id={{(int)id}}&data={"amount":{{amount}}}""");
        Sandbox.Synchronize(allEvents: false);
        Sandbox.Game.WaitForRest();
        Assert.Equal((GiftPopups.Gift, gold + 2 * amount, $"{gold}"), (Open, Gold, ShownGold));
        return gold;
    }
}
