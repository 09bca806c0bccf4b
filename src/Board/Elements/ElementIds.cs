namespace Noxa.Switcher;

/// <summary>
/// Hands out the numbers of elements, never one twice. Each thread takes them from a block of its own: boards that play side by side
/// don't wait for each other, and a later element always has the higher number on its thread.
/// </summary>
internal static class ElementIds
{
    private const int BlockSize = 4096;

    private static int nextBlock;

    [ThreadStatic]
    private static int next;

    [ThreadStatic]
    private static int end;

    public static int Take()
    {
        if (next == end)
        {
            end = Interlocked.Add(ref nextBlock, BlockSize);
            next = end - BlockSize;
        }
        return next++;
    }
}
