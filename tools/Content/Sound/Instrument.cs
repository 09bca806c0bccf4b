/*
 * Renders notes by letting each layer add itself to one wave. Play calls Render and then scales
 * the result by the note's strength and by a gain that evens out the instruments. PitchLine works
 * out the pitch once for all layers, one value for every Tone.Step samples, so a layer must not
 * change that array.
 */
namespace Noxa.Content.Sound;

/// <summary>An instrument is a few layers that sound together. All are as loud as one another when played alike.</summary>
internal sealed class Instrument
{
    private readonly Layer[] layers;
    private readonly Lazy<double> evenGain;

    public string Name { get; }
    /// <summary>The note at which the instrument is at home, and the default of what has no pitch.</summary>
    public double Home { get; }

    public Instrument(Block block)
    {
        Name = block.Name;
        Home = block.Lines.FirstOrDefault(l => l.Head == "home") is { Values: [var home, ..] } ? Pitch.Glide(home)[0] : Pitch.Hertz(69);
        layers = [.. block.Lines.Where(l => l.Head != "home").Select(Layer.Create)];
        // Measured once, at the first Play, by rendering the home note for a second and aiming at
        // -20 LUFS. It has to use Render: Play would ask for this very value.
        evenGain = new(() => Recording.Gain(-20 - Loudness.Loudest(Render(new Note([Home], 1)))));
    }

    public static Dictionary<string, Instrument> ReadAll(string path) =>
        Block.ReadAll(path).ToDictionary(b => b.Name, b => new Instrument(b));

    public float[] Play(Note note)
    {
        var wave = Render(note);
        // Strength .8 leaves the level alone; .4 gives about a third.
        float gain = (float)(evenGain.Value * Math.Pow(note.Strength / .8, 1.6));
        for (int i = 0; i < wave.Length; i++) wave[i] *= gain;
        return wave;
    }

    private float[] Render(Note note)
    {
        // The longest layer sets the length, up to 12 seconds, rounded to whole steps with one to
        // spare.
        var wave = new float[(Tone.Steps((int)(Math.Min(12, layers.Max(l => l.Duration(note))) * Recording.Rate)) + 1) * Tone.Step];
        var hertz = PitchLine(note, wave.Length / Tone.Step);
        foreach (var layer in layers) layer.Add(wave, note, hertz);
        return wave;
    }

    private static double[] PitchLine(Note note, int steps)
    {
        var line = new double[steps];
        var points = note.Hertz;
        for (int i = 0; i < steps; i++)
        {
            double seconds = i * Tone.Step / (double)Recording.Rate;
            double at = Math.Min(seconds / note.Length, 1) * (points.Length - 1);
            // Stops one short of the last point, so that from + 1 exists when the glide is over.
            int from = Math.Min((int)at, Math.Max(0, points.Length - 2));
            // Glides by ratio, as pitch is heard: halfway from 220 to 440 Hz is 311, not 330.
            double hertz = points.Length == 1 ? points[0] : points[from] * Math.Pow(points[from + 1] / points[from], Smooth(at - from));
            if (note.Shake is { } shake) hertz *= Math.Pow(2, shake.Depth / 12 * Math.Sin(2 * Math.PI * shake.Rate * seconds));
            line[i] = hertz;
        }
        return line;
    }

    public static double Smooth(double x) => x <= 0 ? 0 : x >= 1 ? 1 : x * x * (3 - 2 * x);
}
