namespace Noxa.Content.Sound;

/// <summary>One layer of an instrument, read from a line of instruments.txt. Times there are milliseconds.</summary>
internal abstract class Layer(Line line)
{
    protected readonly double Gain = Recording.Gain(line.Number("volume", 0));
    private readonly double[] flutter = line.Has("flutter") ? line.Numbers("flutter") : [0, 0];

    public static Layer Create(Line line)
    {
        Layer layer = line.Head switch
        {
            "ring" or "string" => new RingLayer(line),
            "hold" => new HoldLayer(line),
            "air" => new AirLayer(line),
            _ => throw line.Error($"a layer is ring, string, hold or air, not '{line.Head}'"),
        };
        line.Finish();
        return layer;
    }

    public abstract double Duration(Note note);
    public abstract void Add(float[] wave, Note note, double[] hertz);

    /// <summary>Rises, stays while the note is held, and falls in a soft curve; a flutter beats so many times a second.</summary>
    protected double Held(double t, Note note, double attack, double release)
    {
        if (t >= note.Length + release) return -1;
        double level = t < attack ? Instrument.Smooth(t / attack) : 1;
        if (t > note.Length) level *= Math.Pow(1 - (t - note.Length) / release, 2);
        var (rate, depth) = note.Flutter ?? (flutter[0], flutter[1] / 100);
        return level * (1 - depth * (.5 - .5 * Math.Cos(2 * Math.PI * rate * t)));
    }
}
