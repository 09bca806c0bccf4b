namespace Noxa.Tests;

internal static class Garbage
{
    /// <summary>
    /// Bytes that the frames leave behind every time. What happens once doesn't count: a pool that fills again after another thread's
    /// collection, or an answer that a busy machine brings late.
    /// </summary>
    public static long Of(Action frames) => Enumerable.Range(0, 3).Min(_ =>
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        frames();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
