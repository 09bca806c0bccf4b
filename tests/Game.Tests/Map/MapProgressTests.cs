/*
 * Plays the whole game up to a chosen level and reads the counter that the map shows on the way to
 * a feature. Two tests call Announce first, to put their own container into MapProgressState, and
 * then ComeTo, which opens the map; the third leaves the game's own state as it is. The base class
 * fails a test on closing if errors are left over.
 */
using Noxa.StateFlow;

namespace Noxa.Tests.Map;

/// <summary>The way to the team, which opens with level 30, counted from level 20 on.</summary>
public sealed class MapProgressTests() : MapRun(new RunSetup { Settings = [JsonNode.Parse("""{"orvio_team.min_level":30}""")] })
{
    // The counter is the number of levels won, less the offset: at level 25, 24 are won, so it
    // reads 4 of 30 - 20 = 10.
    private readonly ProgressContainer feature = new()
    {
        UnlockLevelConfigKey = "orvio_team.min_level", OffsetLevel = 20, HideWhenCompleted = true,
    };

    private static MapProgressConfigurator Widget => MapProgressConfigurator.Instance!;

    [Theory]
    [InlineData(25, "4/10", "5/10", true)]
    [InlineData(30, "9/10", "10/10", false)]
    public void AWonLevelSendsAFeatherAndTheLastOneEndsTheWay(int level, string before, string after, bool stays)
    {
        Announce(feature);
        ComeTo(level);
        Assert.Equal(before, Widget.Counter.Value);
        Win(level);
        Assert.True(Widget.MainObject.Active);
        var step = new MapProgressAnimation();
        Flow.instance!.QueueAction(step);
        Host.WaitUntil(() => Widget.IsBusy);
        // The win alone changes no text; the counter still has its old value while the step is
        // running.
        Assert.Equal(before, Widget.Counter.Value);
        Host.WaitUntil(() => step.IsDone);
        Assert.Equal(after, Widget.Counter.Value);
        Host.Wait(1.5);
        Assert.Equal(stays, Widget.MainObject.Active);
    }

    [Fact]
    public void ATutorialMovesTheBarOnAtItsStep()
    {
        (feature.TutorialLevel, feature.HasCustomProgressAnimation, feature.TutorialValue, feature.TutorialEndValue) = (25, true, 4, 8);
        Announce(feature);
        ComeTo(25);
        var tutorial = MapController.MapTutorialController!;
        tutorial.Run("""{"OverlaySceneName":"DynamicInGameTutorial","Steps":[{"Type":2},{"Type":16}]}""");
        Host.Wait(1);
        Assert.Equal("4/10", Widget.Counter.Value);
        Host.Click(new System.Numerics.Vector2(20, 640));
        Host.Wait(1);
        // No level was won here: the click alone takes the bar from 4 to 8.
        Assert.Equal(("8/10", 8f, false), (Widget.Counter.Value, Widget.ProgressBar.Value, tutorial.HasLoadedTutorial));
    }

    [Theory]
    [InlineData(16, null)]
    [InlineData(17, "0/6")]
    [InlineData(22, "5/6")]
    [InlineData(23, null)]
    [InlineData(28, null)]
    public void ThePlainGameAnnouncesItsMachineAndNothingElse(int level, string? shown)
    {
        ComeTo(level);
        // A hidden widget counts as null, whatever its counter still holds.
        Assert.Equal(shown, Widget.MainObject.Active ? Widget.Counter.Value : null);
    }

    private void Announce(ProgressContainer way)
    {
        Game.WaitForRest();
        MapProgressState.Instance = new([new(MapProgressState.ProgressType.OrvioTeam, way)]);
    }
}
