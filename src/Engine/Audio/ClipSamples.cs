using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>What voices read; a tune is still being unpacked while its beginning plays.</summary>
internal sealed unsafe class ClipSamples
{
    private readonly short[]? plain;
    private short* unpacked;
    private int users;
    private volatile int ready;

    public ClipSamples(short[] values) =>
        (plain, Length, ready) = (values, values.Length / SoundData.Channels, values.Length / SoundData.Channels);

    /// <summary>Room for a tune, outside the collected heap: there its megabytes would linger long after its last note.</summary>
    /// <param name="length">In moments.</param>
    /// <param name="users">So many will call <see cref="Leave"/>.</param>
    public ClipSamples(int length, int users)
    {
        (Length, this.users) = (length, users);
        unpacked = (short*)NativeMemory.AllocZeroed((nuint)length * SoundData.Channels, sizeof(short));
    }

    /// <summary>Left and right by turns.</summary>
    public Span<short> Values => plain ?? new Span<short>(unpacked, Length * SoundData.Channels);

    public int Length { get; }

    /// <summary>Moments that can be played already.</summary>
    public int Ready { get => ready; set => ready = value; }

    /// <summary>The last user to leave frees a tune's room.</summary>
    public void Leave()
    {
        if (Interlocked.Decrement(ref users) != 0) return;
        NativeMemory.Free(unpacked);
        unpacked = null;
    }
}
