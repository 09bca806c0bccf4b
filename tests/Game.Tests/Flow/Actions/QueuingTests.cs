/*
 * Checks actions that decide from the state of other services what to open, or whether to open at
 * all. Each test installs respondents or empty state in the static instances, starts an action and
 * reads the scenes or the finished flag.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

public class QueuingTests : ActionRun
{
    /// <summary>
    /// Being locked or lacking an initialized network leads to the info popup. After that only the
    /// login is missing, which shows the benefits, and with everything in place the unlock notice
    /// comes before the team.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, "unlocked team")]
    [InlineData(true, true, false, "benefits")]
    [InlineData(true, false, false, "info")]
    [InlineData(false, true, true, "info")]
    public void TheWayToTheTeamShowsWhatIsMissing(bool isUnlocked, bool isInitialized, bool isLoggedIn, string expected)
    {
        (OrvioTeamManager.instance, var team) = Respondent.Of<IOrvioTeamManager>();
        (Facebook.instance, var network) = Respondent.Of<IFacebook>();
        (team.Answers["IsUnlocked"], network.Answers["IsInitialized"], network.Answers["IsLoggedIn"]) =
            (isUnlocked, isInitialized, isLoggedIn);
        var tutorials = Tutorials.instance = new Tutorials(Session, new TutorialsState(new InMemoryStatePersistence()));
        Flow.StartAction(new QueueOrvioTeamProgressAction
        {
            ShowBenefitsPopupAction = Popup("benefits"),
            ShowOrvioTeamUnlocked = Popup("unlocked"),
            ShowOrvioTeamPopupAction = Popup("team"),
            ShowOrvioTeamUnlockInfoAction = Popup("info"),
        });
        Assert.Equal(expected, Scenes());
        // The tutorial counts as done as soon as the team is unlocked, even if another popup had
        // to be shown.
        Assert.Equal(isUnlocked, tutorials.IsDone("OrvioTeamUnlock"));
    }

    [Fact]
    public void PopupsWithNothingToShowStayClosed()
    {
        Events.instance = new Events(new InMemoryStatePersistence());
        (OrvioFortune.instance, var fortune) = Respondent.Of<IOrvioFortuneState>();
        (fortune.Answers["IsEnabled"], fortune.Answers["HasFreeSpins"]) = (true, true);
        Assert.True(Run(new ShowWheelOfFortunePopup { Popup = Loading, GoldVariant = true }).IsDone);
        // The free spins belong to the normal wheel; the gold variant above finds nothing to spin
        // and ends at once.
        Assert.False(Run(new ShowWheelOfFortunePopup { Popup = Loading }).IsDone);

        Run(new CoinsPopup { Popup = Loading, OnNoInternet = Popup(Loading) });
        Assert.IsType<InteractivePopup>(Flow.CurrentAction);
        Assert.True(Run(new SpecialItemsPopup { Popup = Loading }).IsDone);
    }
}
