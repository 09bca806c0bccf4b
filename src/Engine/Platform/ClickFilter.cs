using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Some desktops deliver a very short click twice, a fraction of a millisecond apart, and worn buttons bounce. No finger is that fast: a
/// press right after the same button's release is dropped together with its release. But X11 only says when something was fetched, and a
/// long frame fetches all at once: a press elsewhere is always one of its own.
/// </summary>
internal sealed class ClickFilter
{
    private const ulong FastestFinger = 5_000_000;

    /// <summary>How far a hand gets meanwhile, in the desktop's pixels.</summary>
    private const float SamePlace = 10;

    private readonly ulong[] released = new ulong[8];
    private readonly Vector2[] places = new Vector2[8];
    private readonly bool[] dropped = new bool[8];

    /// <summary>Whether a press or release at a time in nanoseconds is real.</summary>
    public bool Accepts(int button, bool down, ulong time, Vector2 place)
    {
        int slot = button & 7;
        if (down)
        {
            dropped[slot] = released[slot] != 0 && time - released[slot] < FastestFinger
                && Vector2.Distance(place, places[slot]) < SamePlace;
            return !dropped[slot];
        }
        if (dropped[slot]) return false;
        (released[slot], places[slot]) = (time, place);
        return true;
    }
}
