/*
 * Rests the pointer on the life counter of a rehearsed game and checks that its balloon shows
 * hearts at first, then a clock once the player has unlimited time, and goes when the pointer
 * leaves. Dispose shuts the game down before it looks at the collected errors, so an error fails
 * the test even if the checks in its body passed.
 */
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa.Tests;

public sealed class LifeTipTests : IDisposable
{
    private readonly Rehearsal game = new();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheLifeCounterTellsOfHeartsOrOfTheTimeWithoutLimits()
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(3), withRocket: false);
        game.Click("Play");
        game.WaitForRest();
        while (Flow.instance!.IsBusy) game.Click("Panel/Close");
        var player = (Player)Player.instance!;
        player.AddLives(-2, asExtraLives: false);

        var counter = game.Host.Find("Lives");
        game.Host.MoveTo(UiSpace.OnStage((RectTransform)counter.Transform).Center);
        game.Host.Wait(0.5);
        var hearts = counter.GetComponentInChildren<TooltipContentLifeConfigurator>()!;
        // Two lives are taken, so three of the five hearts stay lit.
        Assert.Equal([true, true, true, false, false],
            hearts.HeartHolder!.GetComponentsInChildren<Button>().Select(heart => heart.Interactable));

        // The balloon changes while the pointer rests.
        player.AddImmortality(5000);
        game.Host.Wait(3);
        Assert.False(hearts.SceneObject.ActiveInHierarchy);
        // 5000 seconds are 1:23:20. About three have passed by now, so only hours and minutes are
        // compared.
        Assert.StartsWith("01:23:", counter.GetComponentInChildren<TooltipContentTimerConfigurator>()!.TimeCounter!.Value);

        game.Host.MoveTo(new(400, 600));
        game.Host.Step();
        Assert.Null(counter.GetComponentInChildren<TooltipConfigurator>());
    }
}
