/*
 * Builds a held tone from sines: one for each harmonic of each unison voice, added into the wave
 * that the instrument's layers share. The constructor reads all options, since the line is checked
 * for unknown words right after it. Add bends the pitch line for each voice, and gives every sine
 * a function that returns its level at a time, or -1 once the note is over.
 */
namespace Noxa.Content.Sound;

/// <summary>Blown, bowed and sung things: <c>hold GAIN… attack MS release MS unison COUNT CENTS shake RATE CENTS vowel a>o</c>.</summary>
internal sealed class HoldLayer(Line line) : Layer(line)
{
    /// <summary>
    /// The position is the harmonic: the first value is the gain of the fundamental, the second
    /// that of its octave.
    /// </summary>
    private readonly double[] gains = [.. line.Values.Select(line.Parse)];
    private readonly double attack = line.Number("attack", 30) / 1000;
    private readonly double release = line.Number("release", 80) / 1000;
    private readonly double sustain = line.Number("sustain", 1);
    private readonly double bright = line.Number("bright", .4);
    private readonly double[] unison = line.Has("unison") ? line.Numbers("unison") : [1, 0];
    private readonly double[] shake = line.Has("shake") ? line.Numbers("shake") : [0, 0];
    private readonly string vowels = string.Concat(line.Words("vowel")).Replace(">", "");

    public override double Duration(Note note) => note.Length + (note.Release ?? release);

    public override void Add(float[] wave, Note note, double[] hertz)
    {
        var chance = new Chance(note.Seed);
        double rise = note.Attack ?? attack, fall = note.Release ?? release, length = note.Length;
        string sung = note.Vowels ?? vowels;
        int voices = (int)unison[0];
        for (int v = 0; v < voices; v++)
        {
            // Three voices with 10 cents lie at -10, 0 and 10. A single voice is handled apart, as
            // the formula would divide by zero.
            double detune = voices == 1 ? 0 : unison[1] * (2.0 * v / (voices - 1) - 1), start = chance.Next() * 6.28;
            // A note's own shake is already in the pitch line, so the layer's is left out then.
            var line = shake[1] == 0 || note.Shake != null ? hertz : [.. hertz.Select((h, i) =>
            {
                double t = i * Tone.Step / (double)Recording.Rate;
                return h * Math.Pow(2, shake[1] / 1200 * Instrument.Smooth((t - .15) / .4) * Math.Sin(2 * Math.PI * shake[0] * t + start));
            })];
            for (int n = 1; n <= gains.Length; n++)
            {
                // Softer notes are duller: at half the usual strength and bright .4, harmonic 4
                // drops to .57, while the fundamental keeps its gain.
                double gain = Gain * gains[n - 1] / Math.Sqrt(voices) * Math.Pow(note.Strength / .8, bright * Math.Log2(n));
                if (gain == 0) continue;
                // The lambda captures variables, and a for loop has a single n, hence the copy.
                int harmonic = n;
                Tone.AddSine(wave, line, n * Math.Pow(2, detune / 1200), voices == 1 ? 0 : chance.Next() * 6.28, t =>
                {
                    double level = Held(t, note, rise, fall);
                    if (level < 0) return -1;
                    if (sustain < 1) level *= sustain + (1 - sustain) * Math.Exp(-t * 6);
                    if (sung == "") return gain * level;
                    double pitch = line[Math.Min(line.Length - 1, (int)(t * Recording.Rate / Tone.Step))];
                    return gain * (level * Mouth.Open(sung, Math.Min(1, t / length), pitch * harmonic));
                });
            }
        }
    }
}
