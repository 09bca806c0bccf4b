namespace Noxa.Engine;

/// <summary>Counts what goes on beside the game, for hosts that run frames faster than the clock and have to wait for it.</summary>
internal sealed class SideWork
{
    private int underWay;

    public void Add(Func<Task> work)
    {
        Interlocked.Increment(ref underWay);
        Task.Run(async () =>
        {
            await work();
            Interlocked.Decrement(ref underWay);
        });
    }

    public void Wait(TimeSpan patience)
    {
        if (Volatile.Read(ref underWay) > 0) SpinWait.SpinUntil(() => Volatile.Read(ref underWay) == 0, patience);
    }
}
