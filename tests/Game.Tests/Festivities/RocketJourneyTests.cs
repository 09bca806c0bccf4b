/*
 * Checks the rocket that carries a player from level 5 to a goal 19 levels before the last one
 * they had reached. Next is the level the game would play, and the counter on the rocket's popup
 * must agree with it before and after the flight. One test starts the flight by resetting the
 * progress locally. The other lets the server send it while the player is already at "Play".
 */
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

        // Either button starts the flight, also the one that would otherwise close the popup.
        Host.Click(pressed);
        // The first press comes early, the other one in the last second.
        Host.Wait(pressed == "Start" ? 1.5 : 5.5);
        Host.Click("Panel/Close");
        // The second press must not land the rocket on the spot. The level changes only during the
        // next 1.2 seconds.
        Assert.Equal(5, Next);
        Host.Wait(1.2);
        Assert.Equal(($"{target}", target), (journey.Counter.Value, Next));

        Click("Continue");
        List<string?> following = [];
        // Closes what follows the landing one by one and notes each popup with its level. One
        // without a level leaves just the trailing space seen in the expected list.
        for (; Flow.instance!.CurrentAction is PopupBase popup; Sandbox.Game.WaitForRest())
        {
            following.Add($"{Open} {(popup as LevelPopup)?.Level.ToInt()}");
            popup.Close();
        }
        Assert.Equal([$"{EpisodePopups.Unlocked} ", $"{LevelStartPopup.Name} {target}"], following);
        Restart();
        Assert.Equal(target, Next);
    }

    /// <summary>The run's first answer comes when the player is about to play where they stood.</summary>
    [Fact]
    public void ARocketThatComesBehindPlayLeadsToItsOwnLevel()
    {
        Join(Scenario.Quiet, level: 5);
        Sandbox.Server.Control("trouble", "path=api/sync&seconds=9999");
        Sandbox.Open();
        Click("Play");
        Assert.Equal((LevelStartPopup.Name, 5), (Open, Next));
        int target = PlayerProgress.instance!.LastLevel.ToInt() - 19;
        // Gives the account a score for the levels from 5 up to the one before the target, since
        // Range takes a start and a count. TryAdd returns true for a new entry, which keeps All
        // going.
        Sandbox.Account(account => Enumerable.Range(5, target - 5).All(level => account.Scores.TryAdd(level, 1)));
        Sandbox.Server.Control("event", $$"""id={{(int)EventId.RocketJourney}}&data={"begin":5}""");
        Sandbox.Server.Control("trouble", "seconds=0");
        Sandbox.Synchronize();

        int lives = Player.instance!.Lives;
        Click("Panel/Play");
        // "Play" was pressed for level 5, but the rocket waiting behind it goes first.
        Assert.Equal(RocketJourneyPopup.Name, Open);
        Host.Click("Start");
        Host.Wait(7);
        Click("Continue");
        ComeTo(LevelStartPopup.Name);
        // The level popup that follows is for the target, and the press made before the flight has
        // cost no life.
        Assert.Equal((target, lives), (((LevelPopup)Flow.instance!.CurrentAction!).Level.ToInt(), Player.instance.Lives));
        CloseAll();
        Assert.Equal(SceneNames.Map, Sandbox.Game.Screen);
    }
}
