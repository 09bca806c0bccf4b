namespace Noxa.Switcher;

/// <summary>
/// Hands out the numbers of elements. Each thread takes them from a block of its own: boards that play side by side
/// don't wait for each other, and a later element always has the higher number on its thread.
/// </summary>
internal static class ElementIds
{
    private const int BlockSize = 4096;

    /// <summary>The solver gets through all numbers in a few minutes. They start over then: negative ones stand for no element.</summary>
    private const int Blocks = int.MaxValue / BlockSize;

    private static uint blocksTaken;

    [ThreadStatic]
    private static int next;

    [ThreadStatic]
    private static int end;

    public static int Take()
    {
        if (next == end)
        {
            next = (int)(Interlocked.Increment(ref blocksTaken) % Blocks) * BlockSize;
            end = next + BlockSize;
        }
        return next++;
    }
}
