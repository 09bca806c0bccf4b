using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

public sealed class RocketJourneyTests : EventGame
{
    [Theory]
    [InlineData("Start")]
    [InlineData("Panel/Close")]
    public void TheRocketLandsOnceHoweverItIsHurried(string pressed)
    {
        Join(Scenario.Quiet, level: 5);
        LeaveMap();
        int target = PlayerProgress.instance!.LastLevel.ToInt() - 19;
        PlayerProgress.instance.DebugResetProgressTo(new Level(target), withRocket: true);
        Click("Play");
        // News of the server must not put the player at the goal before the flight.
        Sandbox.Synchronize(allEvents: false);
        var journey = Host.Find<RocketJourneyConfigurator>();
        Assert.Equal(("5", 5), (journey.Counter.Value, Next));

        Host.Click(pressed);
        // The first press comes early, the other one in the last second.
        Host.Wait(pressed == "Start" ? 1.5 : 5.5);
        Host.Click("Panel/Close");
        Assert.Equal(5, Next);
        Host.Wait(1.2);
        Assert.Equal(($"{target}", target), (journey.Counter.Value, Next));

        Click("Continue");
        List<string?> following = [];
        for (; Flow.instance!.CurrentAction is PopupBase popup; Sandbox.Game.WaitForRest())
        {
            following.Add($"{Open} {(popup as LevelPopup)?.Level.ToInt()}");
            popup.Close();
        }
        Assert.Equal([$"{EpisodePopups.Unlocked} ", $"{LevelStartPopup.Name} {target}"], following);
        Restart();
        Assert.Equal(target, Next);
    }
}
