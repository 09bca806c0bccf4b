namespace Noxa.Engine;

/// <summary>
/// Brings draw commands into the order of their keys, equal ones as they came: a radix sort, byte by byte, that skips the bytes in
/// which no key differs. Its memory is kept, so it makes no garbage.
/// </summary>
internal sealed class KeySorter
{
    private readonly int[] counts = new int[8 * 256];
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
        Array.Clear(counts);
        bool sorted = true;
        for (int i = 0; i < length; i++)
        {
            ulong key = commands[i].Key;
            (keys[i], order[i]) = (key, i);
            sorted &= i == 0 || keys[i - 1] <= key;
            for (int digit = 0; digit < 8; digit++) counts[digit * 256 + (int)(key >> digit * 8 & 0xFF)]++;
        }
        for (int digit = 0; digit < 8 && !sorted; digit++) SortBy(digit, length);
        return order.AsSpan(0, length);
    }

    private void SortBy(int digit, int length)
    {
        var places = counts.AsSpan(digit * 256, 256);
        if (places[(int)(keys[0] >> digit * 8 & 0xFF)] == length) return;
        int next = 0;
        foreach (ref int place in places) (place, next) = (next, next + place);
        for (int i = 0; i < length; i++)
        {
            int to = places[(int)(keys[i] >> digit * 8 & 0xFF)]++;
            (otherKeys[to], otherOrder[to]) = (keys[i], order[i]);
        }
        (keys, otherKeys, order, otherOrder) = (otherKeys, keys, otherOrder, order);
    }
}
