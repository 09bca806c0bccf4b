namespace Noxa.Engine;

/// <summary>Keeps the sum of many sounds from cracking: turns down at once for a peak, and up again softly.</summary>
internal sealed class Limiter
{
    private const float Ceiling = .97f;
    private const float Return = 1f / (.1f * SoundData.Rate);

    private float gain = 1;

    public void Apply(Span<float> samples, int channels)
    {
        for (int at = 0; at + channels <= samples.Length; at += channels)
        {
            var moment = samples.Slice(at, channels);
            float peak = 0;
            foreach (float value in moment) peak = Math.Max(peak, Math.Abs(value));
            gain = Math.Min(peak * gain > Ceiling ? Ceiling / peak : gain + (1 - gain) * Return, 1);
            if (gain < 1)
                foreach (ref float value in moment) value *= gain;
        }
    }
}
