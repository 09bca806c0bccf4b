/*
 * Switches between small registered scenes and checks which of them remain, what happens to queued
 * actions and where a failed switch ends. Each test starts TestSwitch actions on the flow and lets
 * frames pass; TestSwitch loads its target and can fail after that, and GetRefuge names the scene
 * to fall back on.
 */
using System.Collections;
using Noxa.StateFlow;

namespace Noxa.Tests;

public sealed class SceneSwitchTests : GameTest
{
    static SceneSwitchTests()
    {
        foreach (string name in (string[])["SwitchTests.Home", "SwitchTests.Away", "SwitchTests.Loading"])
            SceneManager.Register(name, () => new SceneObject(name));
    }

    private string[] Scenes => [.. World.Scenes.Loaded.Select(scene => scene.Name)];

    [Fact]
    public void AChangeOfScreensLeavesNothingOfTheFormerOneButItsLoadingScene()
    {
        Go("SwitchTests.Home");
        Flow.QueueAction(new IgnoreEventAction());
        var away = new TestSwitch { TargetScene = "SwitchTests.Away", LoadingScene = "SwitchTests.Loading" };
        Flow.StartAction(away);
        // Starting the switch drops what was queued for the former screen. What is queued during
        // the switch must be dealt with by its end, or the flow would stay busy.
        Assert.Empty(Flow.QueuedActions);
        Frames();
        Assert.Equal(["SwitchTests.Loading"], Scenes);
        Flow.QueueAction(new IgnoreEventAction());
        Frames(20);
        Assert.Equal(["SwitchTests.Away"], Scenes);
        Assert.Equal("SwitchTests.Away", World.Scenes.Active.Name);
        Assert.False(Flow.IsBusy);

        // There already: nothing moves, and what waits goes on waiting.
        Flow.QueueAction(new IgnoreEventAction());
        Flow.StartAction(new TestSwitch { TargetScene = "SwitchTests.Away", LoadingScene = "SwitchTests.Loading" });
        Assert.Single(Flow.QueuedActions);
        Frames(2);
        Assert.Equal(["SwitchTests.Away"], Scenes);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("SwitchTests.Nowhere", false)]
    [InlineData("SwitchTests.Away", true)]
    public void WhoeverCannotArriveGoesHome(string target, bool fails)
    {
        // One target is not registered and fails to load; the other loads and then throws.
        Flow.StartAction(new TestSwitch { TargetScene = target, LoadingScene = "SwitchTests.Loading", Fails = fails });
        // Twice the 20 frames of a plain switch, as the failed one is followed by another to the
        // refuge.
        Frames(40);
        Assert.Equal(["SwitchTests.Home"], Scenes);
        Assert.False(Flow.IsBusy);
        Assert.Contains(Errors, error => error.Contains("FatalError"));
    }

    private void Go(string scene)
    {
        Flow.StartAction(new TestSwitch { TargetScene = scene, LoadingScene = "SwitchTests.Loading" });
        Frames(20);
    }

    private sealed class TestSwitch : FullSceneSwitch
    {
        public bool Fails;

        protected override IEnumerator LoadAsync()
        {
            // The target is loaded before the exception, so the refuge has to clear it away too.
            yield return LoadScenesAsyncInOrder([TargetScene.SceneName!], enableTargetCamera: true);
            if (Fails) throw new InvalidDataException("The level is broken.");
        }

        protected override FullSceneSwitch GetRefuge() =>
            new TestSwitch { TargetScene = "SwitchTests.Home", LoadingScene = "SwitchTests.Loading" };
    }
}
