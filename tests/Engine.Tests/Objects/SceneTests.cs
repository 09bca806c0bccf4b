/*
 * Loads, adds and unloads registered scenes and checks which one is active and which objects
 * outlive the change. The constructor registers the factories for each test, and a load takes
 * effect in the following Frames.
 */
using Noxa.Engine;

namespace Noxa.Tests;

public class SceneTests : WorldTest
{
    public SceneTests()
    {
        SceneManager.Register("one", () => new SceneObject("root of one"));
        SceneManager.Register("two", () => new SceneObject("root of two"));
        SceneManager.Register("broken", SceneObject () => throw new InvalidOperationException("no paint"));
    }

    [Fact]
    public void ASingleLoadReplacesAllButTheKept()
    {
        World.Scenes.Load("one");
        Frames();
        var kept = new SceneObject("kept").Enter();
        kept.KeepAcrossScenes();
        var loose = new SceneObject("loose").Enter();
        World.Scenes.Load("two", SceneLoadMode.Additive);
        Frames();
        Assert.Equal("one", World.Scenes.Active.Name);
        // Entered into "two" while "one" is active, so it must outlive the unloading of "one" and
        // fall only to the later single load.
        var moved = new SceneObject("moved").Enter(World.Scenes.Find("two"));
        World.Scenes.Unload(World.Scenes.Find("one")!);
        Frames();
        Assert.Equal("two", World.Scenes.Active.Name);
        Assert.Equal((true, false, true), (kept.IsAlive(), loose.IsAlive(), moved.IsAlive()));
        var load = World.Scenes.Load("one");
        Frames();
        Assert.Same(load.Scene, World.Scenes.Active);
        Assert.Equal((true, false), (kept.IsAlive(), moved.IsAlive()));
    }

    [Theory]
    [InlineData("broken", "no paint")]
    [InlineData("missing", "no scene named missing")]
    public void AFailedLoadSaysWhyAndLeavesTheOldScene(string name, string reason)
    {
        World.Scenes.Load("one");
        // Both loads wait for the same frame; the failing second one must leave the first in
        // place.
        var load = World.Scenes.Load(name);
        Frames();
        Assert.True(load.IsDone);
        Assert.Contains(reason, load.Error);
        Assert.Equal("one", World.Scenes.Active.Name);
    }
}
