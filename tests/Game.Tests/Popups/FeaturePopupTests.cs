using Noxa.Backend;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Popups;

/// <summary>Popups of features that only a server starts, clicked through in the running game.</summary>
public sealed class FeaturePopupTests : IDisposable
{
    private readonly Rehearsal game = new();

    public FeaturePopupTests() => game.WaitForRest();

    private static string? Open => (Flow.instance!.CurrentAction as PopupBase)?.SceneName;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(Result.Finished, 4, GoldMinePopup.Name)]
    [InlineData(Result.NoResponse, 0, NoticePopups.Error)]
    public void TheMinesGoldIsThePlayersWhenTheServerAgrees(Result answer, int gained, string follows)
    {
        (GoldMine.instance, var mine) = Respondent.Of<IGoldMine>();
        (Reachability.instance, var network) = Respondent.Of<IReachability>();
        (Session.instance, var server) = Respondent.Of<ISession>();
        network.Answers["InternetReachable"] = mine.Answers["IsAvailable"] = true;
        mine.Answers["GoldAvailable"] = mine.Answers["GoldCollected"] = 4;
        (mine.Answers["CurrentState"], mine.Answers["LevelsWithDynamite"]) = (GoldMineState.Producing, Array.Empty<int>());
        int gold = Player.instance!.Gold;
        Show(ActionTemplates.ShowGoldMine);
        game.Host.Click("Panel/Collect");
        game.Host.WaitUntil(() => server.Calls.Contains("GoldMine(True)"));
        server.Answer(0L, answer);
        game.Host.Wait(1);
        Assert.Equal((gold + gained, follows), (Player.instance.Gold, Open));
    }

    [Fact]
    public void TheWheelTurnsOnceAndShowsWhatItHasBrought()
    {
        (OrvioFortune.instance, var wheel) = Respondent.Of<IOrvioFortuneState>();
        wheel.Answers["IsEnabled"] = wheel.Answers["HasFreeSpins"] = true;
        wheel.Answers["PickReward"] = new RewardItem(ProductId.Shuffle, 2);
        var owned = new PlayerInventoryState(new InMemoryStatePersistence(), backup: null);
        owned.SetItemAmount(ProductId.FreeSpin, 2);
        (var session, var server) = Respondent.Of<ISession>();
        PlayerInventory.instance = new PlayerInventory(session, owned);
        Show(ActionTemplates.ShowWheel);
        game.Click("Panel/Spin", "Panel/Spin", "Panel/Close");
        game.Host.WaitUntil(() => Open == GiftPopups.Gift);
        var gift = Assert.IsType<ItemPopup>(Flow.instance!.CurrentAction);
        Assert.Equal((ProductId.Shuffle, 2), (gift.Product, gift.Amount));
        Assert.Equal(["RemoveItems(130, 1)"], server.Calls);
        Assert.Equal(["SetupRewards(False)", "PickReward()"], wheel.Calls.Where(call => call.Contains("Reward")));
    }

    [Fact]
    public void AfterALostLevelTheTeamLeadsBackToTheMap()
    {
        var question = DataAsset.Copy(ActionTemplates.SuggestAskingTeam);
        question.Item = new RewardItem(ProductId.Amulet, 3);
        Show(question);
        game.Click("Panel/Team");
        Assert.Equal(question.Item, Assert.IsType<ShowOrvioTeamPopup>(Flow.instance!.CurrentAction).SuggestSendAskItem);
        game.Click("Panel/Close");
        Assert.Equal(SceneNames.Map, game.Screen);
    }

    private void Show(FlowAction template)
    {
        Flow.instance!.QueueAction(DataAsset.Copy(template));
        game.WaitForRest();
    }
}
