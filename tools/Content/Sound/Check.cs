/*
 * Measures a finished recording and turns the numbers into a report: one line of measures and a
 * list of faults. Effect and Tune each start that list, one from attack and loudness, the other
 * from Harmony's findings. Both hand it to Common, which appends the faults that effects and tunes
 * share. Samples are only read here, and limits differ between loops and sounds that play once.
 */
namespace Noxa.Content.Sound;

/// <summary>Finds by measuring what an ear would find: clicks, harshness, silence, wrong notes.</summary>
internal static class Check
{
    public static Report Effect(Effect effect, Recording sound)
    {
        var faults = new List<string>();
        double loudest = Loudness.Loudest(sound), attack = Attack(sound);
        if (effect.Quick && attack > 10) faults.Add($"answers a touch after {attack:0} ms");
        if (Math.Abs(loudest - effect.Loudness) > 1.5) faults.Add($"is {loudest:0.0} LUFS loud, not {effect.Loudness:0.0}");
        return Common(sound, effect.Loop > 0, $"{loudest,6:0.0} LUFS  attack {attack,4:0} ms", faults);
    }

    public static Report Tune(Score score, Recording sound)
    {
        double loudness = score.Once ? Loudness.Loudest(sound) : Loudness.Whole(sound);
        return Common(sound, !score.Once, $"{loudness,6:0.0} LUFS  {score.Events.Count,4} notes  ", Harmony.Faults(score));
    }

    private static Report Common(Recording sound, bool loops, string measures, List<string> faults)
    {
        // The floor of 1e-6 keeps the logarithm finite: total silence reads as -120 dB.
        double peak = 20 * Math.Log10(Math.Max(1e-6, sound.Left.Concat(sound.Right).Max(Math.Abs)));
        double high = High(sound), silence = Silence(sound);
        if (peak > -1) faults.Add($"peaks at {peak:0.0} dB");
        if (high > .05) faults.Add($"{high:P0} of its energy lies above 6 kHz");
        if (silence > (loops ? 1.5 : .6)) faults.Add($"is silent for {silence:0.0} s");
        foreach (var wave in (float[][])[sound.Left, sound.Right])
        {
            // A loop may start further from zero, since its first sample follows its last one; a
            // single sound starts out of silence.
            if (Math.Abs(wave[0]) > (loops ? .03 : .002)) faults.Add($"starts with a click of {wave[0]:0.000}");
            if (!loops && Math.Abs(wave[^1]) > .002) faults.Add("ends with a click");
            // Around the seam the curve may not bend more sharply than elsewhere.
            if (loops && Math.Abs(wave[^1] - 2 * wave[0] + wave[1]) > 4 * Bend(wave) + .002) faults.Add("has a seam where the loop closes");
        }
        return new Report($"{sound.Seconds,6:0.00} s  {measures}  peak {peak,5:0.0} dB  above 6 kHz {high,5:P1}", faults);
    }

    /// <summary>
    /// Root mean square of the second difference, which is zero on a straight line: samples 0, 1, 0
    /// give -2. It is the yardstick for the seam of a loop.
    /// </summary>
    private static double Bend(float[] wave)
    {
        double sum = 0;
        for (int i = 1; i < wave.Length - 1; i++) sum += Math.Pow(wave[i - 1] - 2 * wave[i] + wave[i + 1], 2);
        return Math.Sqrt(sum / wave.Length);
    }

    /// <summary>Milliseconds until a third of the loudest of the first fifth of a second is reached.</summary>
    private static double Attack(Recording sound)
    {
        // If the two channels together reach .6 at most, the first moment at .2 or more counts. In
        // silence the threshold is 0, so the very first sample meets it and the result is 0 ms.
        var wave = sound.Left.Zip(sound.Right, (l, r) => Math.Abs(l) + Math.Abs(r)).Take(Recording.Rate / 5).ToArray();
        float third = wave.Max() / 3;
        return Array.FindIndex(wave, v => v >= third) * 1000.0 / Recording.Rate;
    }

    private static double High(Recording sound)
    {
        // Starting at 1e-9 instead of 0 avoids a division by zero in silence.
        double all = 1e-9, high = 0;
        foreach (var wave in (float[][])[sound.Left, sound.Right])
        {
            // Two high-passes at 6 kHz in a row.
            double a = 0, b = 0, k = 1 - Math.Exp(-2 * Math.PI * 6000 / Recording.Rate);
            foreach (var x in wave)
            {
                a += k * (x - a);
                double once = x - a;
                b += k * (once - b);
                all += x * x;
                high += Math.Pow(once - b, 2);
            }
        }
        return high / all;
    }

    private static double Silence(Recording sound)
    {
        // Windows of 50 ms, judged by the mean power of both channels; .0006 is about -64 dB. One
        // louder window resets the run, and a remainder shorter than a window is not judged.
        const int Window = Recording.Rate / 20;
        double longest = 0, now = 0;
        for (int start = 0; start + Window <= sound.Length; start += Window)
        {
            double sum = 0;
            for (int i = start; i < start + Window; i++) sum += sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i];
            now = Math.Sqrt(sum / Window / 2) < .0006 ? now + .05 : 0;
            longest = Math.Max(longest, now);
        }
        return longest;
    }
}
