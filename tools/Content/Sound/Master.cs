namespace Noxa.Content.Sound;

/// <summary>The last steps of every sound: loudness, warmth, and peaks that stay below -1 dB.</summary>
internal static class Master
{
    private static readonly double Ceiling = Recording.Gain(-1.3);

    /// <param name="loudness">The wanted loudness in LUFS: of the whole tune, or of the loudest moment of an effect.</param>
    public static void Finish(Recording sound, double loudness, bool whole, bool loops)
    {
        Shine(sound.Left);
        Shine(sound.Right);
        // Warming and limiting cost a little loudness: a second turn gives it back.
        for (int turn = 0; turn < 2; turn++)
        {
            sound.Apply(Recording.Gain(loudness - (whole ? Loudness.Whole(sound) : Loudness.Loudest(sound))));
            if (turn == 0) { Warm(sound.Left); Warm(sound.Right); }
        }
        Limit(sound, loops);
    }

    /// <summary>Lifts everything above 2.5 kHz a little, so that warm does not become dull.</summary>
    private static void Shine(float[] wave)
    {
        const double lift = .8;
        double low = 0, k = 1 - Math.Exp(-2 * Math.PI * 2500 / Recording.Rate);
        // As if it came round from its end: a loop must not show where it closes.
        foreach (float x in wave.AsSpan(Math.Max(0, wave.Length - 2000))) low += k * (x - low);
        for (int i = 0; i < wave.Length; i++)
        {
            low += k * (wave[i] - low);
            wave[i] += (float)(lift * (wave[i] - low));
        }
    }

    /// <summary>Bends loud peaks over softly, as tape does.</summary>
    private static void Warm(float[] wave)
    {
        for (int i = 0; i < wave.Length; i++) wave[i] = MathF.Tanh(wave[i] * .9f) / .9f;
    }

    /// <summary>Turns down around a peak before it comes. A loop is treated as if it came round from its end.</summary>
    private static void Limit(Recording sound, bool loops)
    {
        const int ahead = Recording.Rate / 400, slow = Recording.Rate / 12;
        int length = sound.Length, before = loops ? Math.Min(length, Recording.Rate) : 0;
        var gains = new float[length];
        var peaks = new LinkedList<(int At, float Peak)>();
        double gain = 1;
        for (int i = -before - ahead; i < length; i++)
        {
            int coming = i + ahead, at = loops ? (coming + length) % length : coming;
            float peak = at >= 0 && at < length ? Math.Max(Math.Abs(sound.Left[at]), Math.Abs(sound.Right[at])) : 0;
            while (peaks.Last is { } last && last.Value.Peak <= peak) peaks.RemoveLast();
            peaks.AddLast((coming, peak));
            while (peaks.First!.Value.At < i) peaks.RemoveFirst();
            double wanted = Math.Min(1, Ceiling / Math.Max(1e-9, peaks.First.Value.Peak));
            gain += (wanted - gain) * (wanted < gain ? 5.0 / ahead : 1.0 / slow);
            if (i >= 0) gains[i] = (float)gain;
        }
        for (int i = 0; i < length; i++)
        {
            sound.Left[i] = Hold(sound.Left[i] * gains[i]);
            sound.Right[i] = Hold(sound.Right[i] * gains[i]);
        }
        static float Hold(float x) => Math.Clamp(x, -(float)Ceiling, (float)Ceiling);
    }
}
