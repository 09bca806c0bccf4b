/*
 * Plays the last level to its win and follows the farewell popup into the nightmare levels, which
 * start again at the lowest level. Progress is set to the last level first, so that Journey has
 * just one level to play.
 */
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Startup;

public sealed class FarewellTests
{
    [Fact]
    public void TheLastWinLeadsIntoTheFirstNightmare()
    {
        using var game = new Rehearsal();
        game.WaitForRest();
        var last = PlayerProgress.instance!.LastLevel;
        PlayerProgress.instance.DebugResetProgressTo(last, withRocket: false);
        new Journey(game).PlayThrough(last.ToInt());

        game.WaitForRest();
        Assert.Equal(FarewellPopup.Name, (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName);
        // The owl explains the switch before the level can begin.
        game.Click("Panel/Play", "Panel/Play", "Panel/Play");
        Assert.Equal((SceneNames.InGameNightmare, Level.Min), (game.Screen, Game.instance!.CurrentLevel));
        Assert.Empty(game.Errors);
    }
}
