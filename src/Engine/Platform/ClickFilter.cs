namespace Noxa.Engine;

/// <summary>
/// Some desktops deliver a very short click twice, a fraction of a millisecond apart. No finger is that fast: a press right after the
/// same button's release is dropped together with its release.
/// </summary>
internal sealed class ClickFilter
{
    private const ulong FastestFinger = 5_000_000;
    private readonly ulong[] released = new ulong[8];
    private readonly bool[] dropped = new bool[8];

    /// <summary>Whether a press or release at a time in nanoseconds is real.</summary>
    public bool Accepts(int button, bool down, ulong time)
    {
        int slot = button & 7;
        if (down)
        {
            dropped[slot] = released[slot] != 0 && time - released[slot] < FastestFinger;
            return !dropped[slot];
        }
        if (dropped[slot]) return false;
        released[slot] = time;
        return true;
    }
}
