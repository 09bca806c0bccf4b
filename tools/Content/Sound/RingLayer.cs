namespace Noxa.Content.Sound;

/// <summary>
/// Struck and plucked things: waves that start together and die away each in its time.
/// <c>ring RATIO… gain G… decay MS…</c> for bars, bells and wood;
/// <c>string COUNT pluck PLACE slope S decay MS loss L</c> for strings.
/// </summary>
internal sealed class RingLayer : Layer
{
    private readonly double[] ratios, gains, decays;
    private readonly double attack, fall, bright, damp;
    private readonly double[] drop;

    public RingLayer(Line line) : base(line)
    {
        attack = line.Number("attack", 1.5) / 1000;
        fall = line.Number("fall", .5);
        bright = line.Number("bright", .6);
        damp = line.Number("damp", 0) / 1000;
        drop = line.Has("drop") ? line.Numbers("drop") : [0, 1];
        if (line.Head == "ring")
        {
            ratios = [.. line.Values.Select(line.Parse)];
            gains = line.Numbers("gain");
            decays = [.. line.Numbers("decay").Select(ms => ms / 1000)];
            if (gains.Length != ratios.Length || decays.Length != ratios.Length)
                throw line.Error("as many gains and decays as ratios, please");
            return;
        }
        int count = (int)line.Parse(line.Values[0]);
        double place = line.Number("pluck", .2), slope = line.Number("slope", 1.2), stiff = line.Number("stiff", .0002);
        double decay = line.Number("decay", 1500) / 1000, loss = line.Number("loss", .3);
        ratios = [.. Enumerable.Range(1, count).Select(n => n * Math.Sqrt(1 + stiff * n * n))];
        gains = [.. Enumerable.Range(1, count).Select(n => Math.Sin(Math.PI * n * place) / Math.Sin(Math.PI * place) / Math.Pow(n, slope))];
        decays = [.. Enumerable.Range(1, count).Select(n => decay / (1 + loss * (n - 1)))];
    }

    /// <summary>Seconds in which a wave loses 60 dB; high notes are shorter.</summary>
    private double Decay(int wave, Note note) => decays[wave] * Math.Pow(note.Hertz[0] / 440, -fall);

    public override double Duration(Note note)
    {
        double ring = Enumerable.Range(0, decays.Length).Max(i => Decay(i, note)) * 1.2;
        return damp > 0 ? Math.Min(ring, note.Length + damp) : ring;
    }

    private double Drop(int step) => Math.Exp(-step * Tone.Step * 1000.0 / Recording.Rate / drop[1]);

    public override void Add(float[] wave, Note note, double[] hertz)
    {
        double softness = note.Attack ?? attack;
        // Drums, drops and pops: the pitch starts beside its place and slips there at once.
        var line = drop[0] == 0 ? hertz : [.. hertz.Select((h, i) => h * Math.Pow(2, drop[0] / 12 * Drop(i)))];
        for (int i = 0; i < ratios.Length; i++)
        {
            // A gentler touch wakes fewer of the high waves.
            double gain = gains[i] * Gain * Math.Pow(note.Strength / .8, bright * Math.Log2(Math.Max(1, ratios[i])));
            double rate = -6.9 / Decay(i, note), length = note.Length;
            Tone.AddSine(wave, line, ratios[i], 0, t =>
            {
                double level = Math.Exp(rate * t);
                if (level < .0004) return -1;
                if (t < softness) level *= t / softness;
                if (damp > 0 && t > length) level *= t < length + damp ? Instrument.Smooth(1 - (t - length) / damp) : 0;
                return gain * level;
            });
        }
    }
}
