/*
 * Renders a score into a finished stereo recording. Perform adds every part to a dry recording
 * and, at its own level, to a second one that feeds the reverb. What follows depends on the order
 * in Render: the reverb comes before the end is trimmed or folded, so that its tail is kept, and
 * the loop is turned to a quiet start last of all.
 */
namespace Noxa.Content.Sound;

/// <summary>Plays a score.</summary>
internal static class Tune
{
    /// <summary>
    /// Seconds kept after the last beat for notes and reverb to ring out; what rings longer is cut
    /// off.
    /// </summary>
    private const double Tail = 5;

    public static Recording Render(Score score, Dictionary<string, Instrument> instruments)
    {
        // Beats to samples: 16 beats at tempo 120 are 8 seconds.
        int length = (int)Math.Round(score.Length * 60 / score.Tempo * Recording.Rate);
        int whole = length + (int)(Tail * Recording.Rate);
        Recording dry = new(whole), room = new(whole);
        foreach (var part in score.Parts.Values)
        {
            if (!instruments.TryGetValue(part.Instrument, out var instrument))
                throw new FormatException($"no instrument '{part.Instrument}'");
            Perform(score, part, instrument, dry, room);
        }
        Reverb.Add(dry, room, score.Room);
        if (score.Once) Effect.Trim(dry); else dry.Fold(length);
        Master.Finish(dry, score.Loudness, whole: !score.Once, loops: !score.Once);
        // Only a loop can be turned, since its end runs on into its beginning; a jingle would
        // start with its own ending.
        if (!score.Once) dry.StartQuietly();
        return dry;
    }

    private static void Perform(Score score, Part part, Instrument instrument, Recording dry, Recording room)
    {
        var chance = new Chance(Chance.Seed(part.Name));
        // Kept for one part only, because the key does not name the instrument.
        var played = new Dictionary<(double Hertz, int Length, int Strength, int Side), float[]>();
        double gain = Recording.Gain(part.Volume), send = Recording.Gain(part.Room - 10);
        // Follow appends its pieces at the end of the list; sorting puts the chance draws back in
        // the order of time.
        foreach (var e in score.Events.Where(e => e.Part == part).OrderBy(e => e.Start))
        {
            // Nobody plays like a clock: a few thousandths early or late, a little softer off the beat.
            double late = .004 * chance.Around(), stress = e.Start % score.Beats < .01 ? 1.05 : e.Start % 1 < .01 ? 1 : .92;
            double touch = e.Strength * (1 + .05 * chance.Around()) * stress;
            double seconds = Swung(e.Start, score.Swing) * 60 / score.Tempo + late, held = e.Length * 60 / score.Tempo * .96;
            double[] pitches = e.Notes.Length == 0 ? [instrument.Home] : [.. e.Notes.Select(n => Pitch.Hertz(n))];
            // Chords grow louder than single notes, but not in full: three notes get .52 each,
            // about 1.55 together.
            double share = Math.Pow(pitches.Length, -.6);
            for (int i = 0; i < pitches.Length; i++)
            {
                // A note on the first beat may come early by chance, which would put it before the
                // recording.
                int at = Math.Max(0, (int)((seconds + i * part.Strum) * Recording.Rate));
                for (int side = part.Wide ? -1 : 0; side <= 1; side += 2)
                {
                    var wave = Wave(pitches[i], held, touch, side);
                    double pan = Math.Clamp(part.Pan + side * .8, -1, 1), level = gain * share * (part.Wide ? .7 : 1);
                    dry.Add(wave, at, level, pan);
                    room.Add(wave, at, level * send, pan);
                    if (!part.Wide) break;
                }
            }
        }

        // The same note played alike is worked out once.
        float[] Wave(double hertz, double held, double touch, int side)
        {
            // Lengths are grouped by fiftieths of a second and touch by sixteenths, and the note
            // is played at the middle of its group: a touch of .75 falls in group 12 and sounds as
            // .78. The result therefore does not depend on which note came first. The array is
            // shared, so callers may only read it.
            var key = (hertz, (int)(held * 50), (int)(touch * 16), side);
            if (!played.TryGetValue(key, out var wave))
                played[key] = wave = instrument.Play(new Note([hertz], (key.Item2 + .5) / 50, (key.Item3 + .5) / 16, 7 + side));
            return wave;
        }
    }

    /// <summary>The second half of a beat comes late.</summary>
    private static double Swung(double beat, double swing)
    {
        // With swing .6, beat 1.5 moves to 1.6 and 1.25 to 1.3, while whole beats stay. The small
        // addition lifts a beat that rounding left just under a whole number.
        double whole = Math.Floor(beat + 1e-9), part = Math.Max(0, beat - whole);
        return whole + (part < .5 ? part * 2 * swing : swing + (part - .5) * 2 * (1 - swing));
    }
}
