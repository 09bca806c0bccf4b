namespace Noxa.Engine;

/// <summary>What voices read; a tune is still being unpacked while its beginning plays.</summary>
internal sealed class ClipSamples(short[] values, int ready)
{
    private volatile int ready = ready;

    /// <summary>Left and right by turns.</summary>
    public short[] Values => values;

    public int Length => values.Length / SoundData.Channels;

    /// <summary>Moments that can be played already.</summary>
    public int Ready { get => ready; set => ready = value; }
}
