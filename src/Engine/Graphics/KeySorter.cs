namespace Noxa.Engine;

/// <summary>
/// Brings draw commands into the order of their keys, equal ones as they came: a radix sort, byte by byte, that skips the bytes in
/// which no key differs. Its memory is kept, so it makes no garbage.
/// </summary>
internal sealed class KeySorter
{
    private readonly int[] counts = new int[256];
    private ulong[] keys = [], otherKeys = [];
    private int[] order = [], otherOrder = [];

    /// <summary>The places of the commands in sorted order, valid until the next call.</summary>
    public ReadOnlySpan<int> Sort(ReadOnlySpan<DrawCommand> commands)
    {
        int length = commands.Length;
        if (keys.Length < length)
        {
            int size = Math.Max(length, keys.Length * 2);
            (keys, otherKeys, order, otherOrder) = (new ulong[size], new ulong[size], new int[size], new int[size]);
        }
        bool sorted = true;
        ulong differing = 0;
        for (int i = 0; i < length; i++)
        {
            ulong key = commands[i].Key;
            (keys[i], order[i]) = (key, i);
            sorted &= i == 0 || keys[i - 1] <= key;
            differing |= key ^ keys[0];
        }
        for (int shift = 0; shift < 64 && !sorted; shift += 8)
            if ((differing >> shift & 0xFF) != 0) SortBy(shift, length);
        return order.AsSpan(0, length);
    }

    /// <param name="shift">Where the byte stands that is looked at.</param>
    /// <param name="length">How many there are.</param>
    private void SortBy(int shift, int length)
    {
        Array.Clear(counts);
        foreach (ulong key in keys.AsSpan(0, length)) counts[(int)(key >> shift & 0xFF)]++;
        int next = 0;
        foreach (ref int place in counts.AsSpan()) (place, next) = (next, next + place);
        for (int i = 0; i < length; i++)
        {
            int to = counts[(int)(keys[i] >> shift & 0xFF)]++;
            (otherKeys[to], otherOrder[to]) = (keys[i], order[i]);
        }
        (keys, otherKeys, order, otherOrder) = (otherKeys, keys, otherOrder, order);
    }
}
