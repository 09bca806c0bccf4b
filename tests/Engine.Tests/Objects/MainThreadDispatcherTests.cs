/*
 * Lets a second thread queue calls and checks that they wait for the next frame, then run in order
 * even when one of them throws.
 */
using Noxa.Engine;

namespace Noxa.Tests.Objects;

public sealed class MainThreadDispatcherTests : WorldTest
{
    [Fact]
    public void CallsRunInOrderOnceAFrameTogetherWithThoseTheyBring()
    {
        Assert.Throws<InvalidOperationException>(() => MainThreadDispatcher.Instance);
        new SceneObject().Enter().Add<MainThreadDispatcher>();
        var spare = new SceneObject().Enter();
        spare.Add<MainThreadDispatcher>();
        var dispatcher = MainThreadDispatcher.Instance;
        var calls = new List<int>();
        var thread = new Thread(() =>
        {
            for (int i = 0; i < 3; i++)
            {
                // The loop variable is shared by the closures, so each needs its own copy.
                int number = i;
                dispatcher.Enqueue(() =>
                {
                    calls.Add(number);
                    // Queued while the frame is running, it still runs in that frame, behind 0, 1
                    // and 2.
                    dispatcher.Enqueue(() => calls.Add(number + 10));
                    if (number == 1) throw new InvalidOperationException("fault");
                });
            }
        });
        thread.Start();
        thread.Join();
        Assert.Empty(calls);
        Frames();
        Assert.Equal([0, 1, 2, 10, 11, 12], calls);
        Assert.Single(Errors);
        Assert.True(spare.IsDestroyed);
    }
}
