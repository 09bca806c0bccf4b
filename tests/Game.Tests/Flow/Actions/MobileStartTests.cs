/*
 * Checks how the start of the game waits for a server login before it opens the map. The pending
 * login holds back the level request; afterwards the action stays for a limited time, and an
 * answer, in time or late, must lead to one single arrival.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class MobileStartTests : ActionRun
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AServerThatKnowsThePlayerIsAskedFirstButNotWaitedForLong(bool answersInTime)
    {
        (Reachability.instance, var network) = Respondent.Of<IReachability>();
        network.Answers["InternetReachable"] = Server.Answers["PendingLogin"] = true;
        Options.instance = new Options(new PlayerPrefsWrapper()) { EverLoggedToFacebook = true };
        var map = new Arrival();
        Run(new MobileStart { LoadingScene = Loading, ShowMap = map });
        Assert.DoesNotContain(Server.Calls, call => call.StartsWith("CurrentLevel"));

        Server.Answers["PendingLogin"] = false;
        // The limit lies between these 540 frames and the 610 reached with the further 70, when
        // the answer comes too late.
        Frames(9 * 60);
        Assert.IsType<MobileStart>(Flow.CurrentAction);
        if (!answersInTime) Frames(70);
        Server.Answer(0L, Result.Failed);
        Frames(5);
        Assert.False(Assert.IsType<Arrival>(Assert.Single(Flow.ActiveActions)).ShouldLoadLoadingScene);
        Assert.Empty(Queued);
        // The arrival on the flow is a copy with the flag switched off; the template must keep its
        // own value.
        Assert.True(map.ShouldLoadLoadingScene);
    }

    /// <summary>Stays on the flow to be looked at.</summary>
    private sealed class Arrival : FullSceneSwitch
    {
        public override bool TriggersStateReset => false;

        public override void Start()
        {
        }

        protected override System.Collections.IEnumerator LoadAsync() => throw new NotSupportedException();
    }
}
