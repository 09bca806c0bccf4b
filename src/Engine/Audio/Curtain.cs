namespace Noxa.Engine;

/// <summary>Goes down over the whole sound when the game is closed or hidden: a wave that is cut in the middle ticks.</summary>
internal sealed class Curtain
{
    private const float Seconds = .02f;
    private const float Glide = 1 / (Seconds * SoundData.Rate);

    private volatile bool isFalling;
    private float gain = 1;

    /// <summary>It is down, and nothing behind it needs to go on.</summary>
    public bool IsDown => isFalling && Volatile.Read(ref gain) == 0;

    public void Fall() => isFalling = true;

    public void Rise() => isFalling = false;

    /// <summary>For whoever mixes.</summary>
    public void Apply(Span<float> samples, int channels)
    {
        float wanted = isFalling ? 0 : 1;
        for (int at = 0; at + channels <= samples.Length && (gain != wanted || wanted == 0); at += channels)
        {
            gain = gain < wanted ? Math.Min(wanted, gain + Glide) : Math.Max(wanted, gain - Glide);
            foreach (ref float value in samples.Slice(at, channels)) value *= gain;
        }
    }
}
