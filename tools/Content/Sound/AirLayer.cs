/*
 * Adds a band of noise to a wave, shaped by a decay or by the note's length. Settings are read
 * once from the line, with milliseconds turned into seconds; a note's own attack and release take
 * precedence.
 */
namespace Noxa.Content.Sound;

/// <summary>
/// Noise: <c>air HERTZ width OCTAVES decay MS</c>; <c>x2</c> in place of hertz follows the note.
/// Without decay it lasts as long as the note.
/// </summary>
internal sealed class AirLayer(Line line) : Layer(line)
{
    private readonly bool follows = line.Values[0].StartsWith('x');
    private readonly double pitch = line.Parse(line.Values[0].TrimStart('x'));
    private readonly double width = line.Number("width", 1);
    private readonly double grains = line.Number("grains", 0);
    private readonly double attack = line.Number("attack", 1) / 1000;
    private readonly double release = line.Number("release", 60) / 1000;
    private readonly double decay = line.Number("decay", 0) / 1000;

    public override double Duration(Note note) => decay > 0 ? attack + decay * 1.2 : note.Length + (note.Release ?? release);

    public override void Add(float[] wave, Note note, double[] hertz)
    {
        double rise = note.Attack ?? attack, fall = note.Release ?? release, gain = Gain * .5;
        // For a fixed pitch the curve is all ones and pitch is in hertz; for x2 it is the note's
        // curve and pitch is the factor 2.
        var line = follows ? hertz : [.. hertz.Select(_ => 1.0)];
        Noise.AddBand(wave, line, pitch, width, grains, note.Seed, t =>
        {
            if (decay == 0) return Held(t, note, rise, fall) is var held and >= 0 ? gain * held : -1;
            // After one decay the level is e^−6.9, about a thousandth. It passes .0004 at about
            // 1.13 decays, within the 1.2 that Duration allows.
            double level = Math.Exp(-6.9 * t / decay);
            return level < .0004 ? -1 : gain * level * Math.Min(1, t / rise);
        });
    }
}
