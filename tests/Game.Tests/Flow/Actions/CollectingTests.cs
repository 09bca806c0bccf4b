/*
 * Runs the flow actions that collect mine gold, booster machine diamonds and friends' gifts, and
 * the popup that restores the machine, against services faked by respondents. A test starts an
 * action, usually through Run, sets what the fakes say, lets the server answer the waiting call
 * and then compares gold, reports, queued popups and raised events. The constructor puts the mine
 * and the machine into static instances, so it has to finish before an action looks them up.
 */
using Noxa.Backend;
using Noxa.GoldMineFeature;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class CollectingTests : ActionRun
{
    private readonly Respondent mine;
    private readonly Respondent machine;

    public CollectingTests()
    {
        (GoldMine.instance, mine) = Respondent.Of<IGoldMine>();
        (SpecialBoosters.instance, machine) = Respondent.Of<ISpecialBoostersState>();
        (machine.Answers["AvailableToCollectAmount"], machine.Answers["CollectedAmount"], machine.Answers["TargetAmount"]) = (3, 10, 20);
        // Drops what was recorded while the fixture was built, so that a test can compare the
        // whole list with the one call it expects.
        Server.Calls.Clear();
    }

    [Theory]
    [InlineData(Result.Finished, 7, 7, "yes")]
    [InlineData(Result.Finished, 0, 0, "yes")]
    [InlineData(Result.NoResponse, 7, 0, "no")]
    public void GoldFromTheMineIsThePlayersOnceTheServerAgrees(Result result, int inMine, int expected, string next)
    {
        List<Result> heard = [];
        GoldMineCollect.OnCollectResult += heard.Add;
        int before = Player.Gold;
        var action = Run(new GoldMineCollect
        {
            OnSuccess = new InteractivePopup { Popup = "yes" }, OnFailure = new InteractivePopup { Popup = "no" },
        });
        // Set after the start and before the answer: the 7 can only be read once the server has
        // spoken. With NoResponse the mine still holds 7, yet the player gains 0.
        mine.Answers["GoldCollected"] = inMine;
        Server.Answer(0L, result);
        Assert.Equal(expected, Player.Gold - before);
        Assert.Equal(expected > 0, Reports.Contains($"GoldObtained({expected}, gold_mine, {ProductId.GoldBar})"));
        Assert.Equal(next, Assert.IsType<InteractivePopup>(Assert.Single(Queued)).Popup.SceneName);
        Assert.Equal([result], heard);
        Flow.RemoveActionsOfType(typeof(InteractivePopup));
        Frames(3);
        Assert.True(action.IsDone);
    }

    /// <summary>
    /// The machine has 3 available, 10 collected and a target of 20. Buying therefore sends 20 - 10
    /// = 10, reported as the 3 already earned and the 7 paid for; an ad sends its own 5, and an
    /// update sends 0 and reports nothing.
    /// </summary>
    [Theory]
    [InlineData(SpecialBoostersCollectionSource.Normal, "SpecialBoosters(3, True)", "(3, play_level)")]
    [InlineData(SpecialBoostersCollectionSource.Ad, "SpecialBoosters(5, False)", "(5, play_level_ad)")]
    [InlineData(SpecialBoostersCollectionSource.Buy, "SpecialBoosters(10, True)", "(3, play_level) (7, play_level_buy)")]
    [InlineData(SpecialBoostersCollectionSource.UpdateOnly, "SpecialBoosters(0, False)", "")]
    public void DiamondsReachTheMachineAndTheReports(SpecialBoostersCollectionSource source, string call, string reports)
    {
        int answers = 0;
        SpecialBoostersCollect.OnCollectResult += () => answers++;
        var action = Run(new SpecialBoostersCollect { CollectionSource = source, DiamondsToCollectByAd = 5 });
        Assert.Equal([call], Server.Calls);
        Assert.Equal(reports, string.Join(' ', Reports.Where(report => report.StartsWith("SpecialBoostersDiamondsGained"))
            .Select(report => report.Replace("SpecialBoostersDiamondsGained", ""))));
        // Even a failed answer ends the action and raises the event, exactly once.
        Server.Answer(0L, Result.Failed);
        Frames(3);
        Assert.Equal((true, 1), (action.IsDone, answers));
    }

    /// <summary>
    /// Building a template must not touch the machine; it is the copy made from it that clears
    /// NeedsRefresh.
    /// </summary>
    [Fact]
    public void OnlyCopiesOfATemplateTakeTheNeedForNewsAway()
    {
        var template = new SpecialBoostersCollect(SpecialBoostersCollectionSource.UpdateOnly);
        Assert.Empty(machine.Calls);
        Assert.Equal(SpecialBoostersCollectionSource.UpdateOnly, DataAsset.Copy(template).CollectionSource);
        Assert.Equal(["set_NeedsRefresh(False)"], machine.Calls);
    }

    [Fact]
    public void WhoHasPaidForTheMachineGetsItBackAndThenTriesAgain()
    {
        (TryAgainSettings.Instance, machine.Answers["JustRestored"]) = (new TryAgainSettings(), true);
        // Level 9 is set nowhere else, so finding it in the popup and in the game shows that both
        // took it from these settings.
        TryAgainSettings.Instance.Level = new Level(9);
        var game = CreateGame();
        Flow.QueueAction(new RestoreSpecialBoostersMachinePopup
        {
            CloseAction = new QueueTryAgainAction { OnTryAgain = new LevelPopup { Popup = Loading } },
            RestoreAction = new RestoreSpecialBoostersMachine { LoadingScene = Loading },
        });
        Frames(12);
        Assert.Contains("Restore()", machine.Calls);
        Assert.Contains("SpecialBoostersMachineRestored(bought)", Reports);
        Assert.Equal(new Level(9), Assert.IsType<LevelPopup>(Flow.CurrentAction).Level);
        Assert.Equal(new Level(9), game.CurrentLevel);
    }

    [Fact]
    public void NothingCanBeClickedWhileFriendsGiftsAreOnTheirWay()
    {
        List<Result> heard = [];
        OrvioTeamRequestGet.OnGetResult += heard.Add;
        var action = Run(new OrvioTeamRequestGet { ItemId = ProductId.ExtraEnergy, ItemAmount = 2 });
        Assert.True(IsBlocked);
        Server.Answer(0L, Result.Failed, ProductId.ExtraEnergy, 2);
        Frames(3);
        // The block has to be lifted after a failure too, or the screen would stay dead.
        Assert.Equal((false, true), (IsBlocked, action.IsDone));
        Assert.Equal([Result.Failed], heard);
    }
}
