/*
 * Adds reverberation to a recording through eight delay lines of unequal length. The send is first
 * blurred by Smear, then fed into the lines, whose darkened outputs are mixed into the target and
 * back into one another. The send must be at least as long as the target, because both are walked
 * with the same index.
 */
namespace Noxa.Content.Sound;

/// <summary>A small wooden room: eight echoes that feed one another, darker at every turn.</summary>
internal static class Reverb
{
    private static readonly int[] Delays = [1423, 1637, 1871, 2053, 2251, 2447, 2677, 2903], Smears = [142, 379, 523];

    /// <summary>Adds the room's answer to what was sent into it.</summary>
    public static void Add(Recording target, Recording send, double seconds, double darkness = .45)
    {
        var left = Smear(send.Left, 0);
        var right = Smear(send.Right, 23);
        var lines = Delays.Select(d => new float[d]).ToArray();
        // A line of d samples is passed seconds * Rate / d times in the given time, so this factor
        // per turn adds up to 10^-3, a loss of 60 dB, whatever the line's length.
        var keep = Delays.Select(d => Math.Pow(10, -3.0 * d / Recording.Rate / seconds)).ToArray();
        var places = new int[8];
        Span<double> dark = stackalloc double[8], x = stackalloc double[8];
        for (int i = 0; i < target.Length; i++)
        {
            double sum = 0;
            for (int n = 0; n < 8; n++)
            {
                dark[n] += (1 - darkness) * (lines[n][places[n]] * keep[n] - dark[n]);
                x[n] = dark[n];
                sum += x[n];
            }
            target.Left[i] += (float)(x[0] - x[2] + x[4] - x[6] + .5 * (x[1] - x[5]));
            target.Right[i] += (float)(x[1] - x[3] + x[5] - x[7] + .5 * (x[2] - x[6]));
            for (int n = 0; n < 8; n++)
            {
                // Taking a quarter of the sum from each of eight lines mixes them without changing
                // their total energy, so only keep and darkness make the sound die. The tiny
                // constant keeps a fading line out of the very small floats that are slow to
                // compute.
                lines[n][places[n]] = (float)(x[n] - sum / 4 + ((n & 1) == 0 ? left[i] : right[i]) * .35 + 1e-18);
                if (++places[n] == Delays[n]) places[n] = 0;
            }
        }
    }

    /// <summary>Blurs attacks, so that single echoes are never heard.</summary>
    private static float[] Smear(float[] wave, int extra)
    {
        const float amount = .62f;
        foreach (int delay in Smears)
        {
            // The right side's extra samples give it other delays than the left, so the two blur
            // differently.
            var line = new float[delay + extra];
            var result = new float[wave.Length];
            for (int i = 0, place = 0; i < wave.Length; i++)
            {
                float old = line[place], now = wave[i] + amount * old;
                result[i] = old - amount * now;
                line[place] = now;
                if (++place == line.Length) place = 0;
            }
            wave = result;
        }
        return wave;
    }
}
