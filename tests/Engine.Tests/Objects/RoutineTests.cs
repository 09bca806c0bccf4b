/*
 * Runs coroutines on a host component and checks when they move on, how they end and who learns of
 * a fault. StartRoutine runs the body up to its first real wait within the call; after that Frames
 * carries it further, so the log shows in which frame a step happened.
 */
using System.Collections;
using Noxa.Engine;

namespace Noxa.Tests;

public class RoutineTests : WorldTest
{
    private readonly List<string> log = [];
    private readonly Host host;

    public RoutineTests() => host = new SceneObject("host").Enter().Add<Host>();

    [Fact]
    public void RunsAtOnceToItsFirstWaitThenOnceAFrame()
    {
        var routine = host.StartRoutine(Outer());
        Assert.Equal(["begin", "nested", "after nested"], log);
        Frames();
        Assert.Equal("second frame", log[^1]);
        // The wait of 0.1 seconds is still running after five more frames and over after seven.
        Frames(5);
        Assert.Equal("second frame", log[^1]);
        Frames(2);
        Assert.Equal("later", log[^1]);
        Assert.True(routine.IsDone);

        IEnumerator Outer()
        {
            log.Add("begin");
            yield return Nested();
            log.Add("after nested");
            yield return null;
            log.Add("second frame");
            yield return Wait.Seconds(0.1f);
            log.Add("later");
        }

        IEnumerator Nested()
        {
            log.Add("nested");
            yield break;
        }
    }

    [Fact]
    public void EndsForGoodWithItsObjectAndCleansUp()
    {
        var routine = host.StartRoutine(Endless());
        // A disabled component keeps its routine; switching the object off ends it within the
        // assignment and runs its finally block.
        host.Enabled = false;
        Frames(2);
        Assert.False(routine.IsDone);
        host.SceneObject.Active = false;
        Assert.True(routine.IsDone);
        Assert.Equal("cleaned", log[^1]);

        IEnumerator Endless()
        {
            try
            {
                while (true) yield return null;
            }
            finally
            {
                log.Add("cleaned");
            }
        }
    }

    [Fact]
    public void AFaultReachesWhoeverWaitsAndIsReportedOnce()
    {
        var inner = host.StartRoutine(Fails());
        var outer = host.StartRoutine(WaitsFor(inner));
        Frames(3);
        Assert.True(outer.IsDone);
        Assert.Same(inner.Fault, outer.Fault);
        // Both routines carry the same exception, but the wait passing it on must not report it
        // again.
        Assert.Single(Errors);

        static IEnumerator Fails()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }

        static IEnumerator WaitsFor(Routine other)
        {
            yield return other;
        }
    }

    [Fact]
    public void AFrameAtRestMakesNoGarbage()
    {
        host.StartRoutine(Endless());
        // The first hundred frames let one-time allocations happen before the count is taken.
        Frames(100);
        // The counter belongs to this thread, so tests running beside this one do not disturb it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        static IEnumerator Endless()
        {
            while (true) yield return null;
        }
    }

    private sealed class Host : Component
    {
        protected override void Update()
        {
        }
    }
}
