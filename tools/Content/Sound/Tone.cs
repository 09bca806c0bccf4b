using System.Runtime.Intrinsics;

namespace Noxa.Content.Sound;

/// <summary>Sums of sine waves whose pitch and level move: the heart of every pitched sound.</summary>
internal static class Tone
{
    /// <summary>Pitch and level are set anew for every step of so many samples; the level glides between.</summary>
    public const int Step = 32;
    private const int Lanes = 8;
    private static readonly Vector256<float> Ramp = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    public static int Steps(int samples) => (samples + Step - 1) / Step;

    /// <param name="target">Its length is a whole number of steps.</param>
    /// <param name="hertz">The pitch at every step.</param>
    /// <param name="level">The level at a time in seconds. The wave ends when it returns a negative number.</param>
    public static void AddSine(float[] target, double[] hertz, double ratio, double phase, Func<double, double> level)
    {
        Span<float> cosines = stackalloc float[Lanes], sines = stackalloc float[Lanes];
        Vector256<float> laneCos = default, laneSin = default;
        var (im, re) = Math.SinCos(phase);
        double turnCos = 1, turnSin = 0, last = 0, now = Math.Max(0, level(0));
        for (int start = 0, step = 0; start < target.Length; start += Step, step++)
        {
            double pitch = hertz[step] * ratio;
            if (pitch != last)
            {
                // Eight samples are worked out at once, each turned on from the first by its own angle.
                var (sin, cos) = Math.SinCos(2 * Math.PI * pitch / Recording.Rate);
                (turnCos, turnSin) = (1, 0);
                for (int i = 0; i < Lanes; i++)
                {
                    (cosines[i], sines[i]) = ((float)turnCos, (float)turnSin);
                    (turnCos, turnSin) = (turnCos * cos - turnSin * sin, turnCos * sin + turnSin * cos);
                }
                (laneCos, laneSin, last) = (Vector256.Create<float>(cosines), Vector256.Create<float>(sines), pitch);
            }
            double next = level((start + Step) / (double)Recording.Rate);
            bool ends = next < 0;
            // Nothing above what a friendly sound needs, and so no mirrored pitches either.
            if (ends || pitch > 14000) next = 0;
            double slope = (next - now) / Step;
            for (int i = start; i < start + Step; i += Lanes)
            {
                var wave = (laneCos * (float)im + laneSin * (float)re) * (Ramp * (float)slope + Vector256.Create((float)now));
                (wave + Vector256.Create(target, i)).CopyTo(target, i);
                now += slope * Lanes;
                (re, im) = (re * turnCos - im * turnSin, re * turnSin + im * turnCos);
            }
            now = next;
            if (ends) return;
        }
    }
}
