/*
 * Follows components through awake, enable, start, update and destruction by comparing what they
 * write into a shared log with the expected order. Objects are built detached, come to life with
 * Enter, and are then driven by Frames; destruction takes hold at once for anyone asking, while
 * the last callbacks wait for the next frame. Taken empties the log, so its calls divide a test
 * into steps and must not be reordered.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Noxa.Engine;

namespace Noxa.Tests;

public class LifeTests : WorldTest
{
    private readonly List<string> log = [];

    [Fact]
    public void ComponentsLiveInTheirOrder()
    {
        var parent = Make("a ").Containing(Make("b "));
        Assert.Empty(log);
        parent.Enter();
        Assert.Equal(["a awake", "a enable", "b awake", "b enable"], Taken());
        Frames();
        Assert.Equal(["a start", "b start", "a update", "b update", "a late", "b late"], Taken());
        // Switched off by hand, b writes its disable at once; it must not write a second one when
        // its parent goes.
        parent.Find("b ")!.Active = false;
        parent.Destroy();
        Assert.False(parent.IsAlive());
        // The variable still holds a reference, so this checks that the comparison itself treats a
        // destroyed object as null.
        Assert.True(parent == null);
        Assert.Equal(["b disable"], Taken());
        Frames();
        Assert.Equal(["a disable", "a destroy", "b destroy"], Taken());
    }

    [Fact]
    public void WhoRemembersADestroyedObjectDoesNotKeepItsNeighboursInMemory()
    {
        var remembered = Make("remembered");
        var neighbour = DestroyWithNeighbour();
        Frames(2);
        GC.Collect();
        Assert.False(neighbour.IsAlive);
        Assert.Equal("remembered", remembered.Name);

        // Inlining could leave the neighbour in a local of the caller, which might keep it alive
        // through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference DestroyWithNeighbour()
        {
            var other = Make("neighbour");
            // The parent leads to the neighbour both as a child and through Friend, so either link
            // left behind could hold it in memory by way of the remembered object.
            new SceneObject().With<Recorder>(it => (it.Log, it.Friend) = (log, other)).Containing(remembered, other).Enter().Destroy();
            return new WeakReference(other);
        }
    }

    [Fact]
    public void AnObjectSwitchedOffBeforeItsFirstFrameNeverStarts()
    {
        var sleeper = Make("").Enter();
        sleeper.Active = false;
        Frames(2);
        Assert.Equal(["awake", "enable", "disable"], Taken());
        sleeper.Active = true;
        // The start that was missed earlier comes now, after a new enable but without a second
        // awake.
        Frames();
        Assert.Equal(["enable", "start", "update", "late"], Taken());
    }

    [Fact]
    public void WhatAComponentHearsEndsWithIt()
    {
        var hearer = new SceneObject().With<Hearer>(it => it.Log = log).Enter();
        hearer.Active = false;
        hearer.Active = true;
        hearer.Destroy();
        Frames();
        Assert.Equal(["on", "off", "on", "off", "gone"], Taken());
    }

    [Fact]
    public void WhoGivesUpWhileAwakingIsNotKeptAndHoldsNoEndUp()
    {
        // Awake has already destroyed the object when KeepAcrossScenes is called on it.
        new SceneObject().With<Quitter>().Enter().KeepAcrossScenes();
        Assert.Empty(World.Scenes.Kept.Roots);

        var child = new SceneObject();
        new SceneObject().Containing(child).Enter();
        child.Destroy();
        child.Transform.SetParent(null);
        World.Dispose();
    }

    [Fact]
    public void TheDestroyedAreNoLongerCountedOrFound()
    {
        var parent = new SceneObject("parent").Containing(Make("x"), Make("y")).Enter();
        parent.Transform.GetChild(0).SceneObject.Destroy();
        Assert.Equal(1, parent.Transform.ChildCount);
        Assert.Null(parent.Find("x"));
        Assert.Equal("y", parent.GetComponentInChildren<Recorder>()!.Name);
    }

    [Fact]
    public void AFaultInOneCallStopsNobodyElse()
    {
        new SceneObject("bad").With<Faulty>().Enter();
        Make("").Enter();
        Frames(2);
        // Two frames give one reported fault each, and the component stays in use after the first.
        Assert.Equal(2, Errors.Count);
        Assert.Contains("late", Taken());
    }

    [Fact]
    public void PlacesSurviveReparentingAndFlattenedParents()
    {
        var parent = new SceneObject().Enter();
        parent.Transform.LocalPosition = new Vector3(10, 0, 5);
        parent.Transform.LocalRotation = 90;
        parent.Transform.LocalScale = new Vector3(2, 2, 0);
        var child = new SceneObject().Enter().Transform;
        child.LocalPosition = new Vector3(10, 4, 5);
        child.SetParent(parent.Transform);
        // The offset (0, 4, 0) turned back by 90 degrees is (4, 0, 0), and halved by the scale (2,
        // 0, 0). A parent flattened in z has no inverse there, yet the result must stay finite.
        Near(new Vector3(2, 0, 0), child.LocalPosition);
        Near(new Vector3(10, 4, 5), child.Position);
        Assert.Equal(-90, child.LocalRotation, 0.001);
        child.SetParent(null);
        Near(new Vector3(10, 4, 5), child.Position);
        Assert.Equal(1, child.LocalScale.X, 0.001);
    }

    [Fact]
    public void ACopyOfALiveTreePointsIntoItself()
    {
        var inner = new SceneObject("inner");
        var outer = new SceneObject("outer").Enter();
        var source = Make("source").Containing(inner).Enter();
        var recorder = source.GetComponent<Recorder>()!;
        recorder.Friend = inner;
        // The delegate points at the source's own component and must be bound to the copy's, or
        // the click would count on the source.
        recorder.Clicked = recorder.Click;
        inner.Add<Recorder>(it => (it.Log, it.Friend) = (log, outer));

        var copy = Template.Of(source).Instantiate();
        var copied = copy.GetComponent<Recorder>()!;
        copied.Clicked!();
        Assert.Same(copy.Find("inner"), copied.Friend);
        // Outer stands outside the copied tree, so the copy goes on sharing it.
        Assert.Same(outer, copied.Friend!.GetComponent<Recorder>()!.Friend);
        Assert.Equal((0, 1), (recorder.Clicks, copied.Clicks));
    }

    private static void Near(Vector3 wanted, Vector3 actual) =>
        Assert.True((wanted - actual).Length() < 0.001f, $"{wanted} is not {actual}");

    private SceneObject Make(string name) => new SceneObject(name).With<Recorder>(it => it.Log = log);

    private List<string> Taken()
    {
        List<string> taken = [.. log];
        log.Clear();
        return taken;
    }

    private sealed class Hearer : Component
    {
        public List<string> Log = [];

        protected override void Awake() => UntilDestroyed(() => Log.Add("gone"));

        protected override void OnEnable()
        {
            Log.Add("on");
            UntilDisabled(() => Log.Add("off"));
        }
    }

    private sealed class Quitter : Component
    {
        protected override void Awake() => SceneObject.Destroy();
    }

    private sealed class Faulty : Component
    {
        protected override void Update() => throw new InvalidOperationException("broken");
    }
}
