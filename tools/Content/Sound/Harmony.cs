/*
 * Checks the written notes of a score, not its sound, and returns one sentence for each fault.
 * Faults first judges every note alone against range, key and the chord of its event, then
 * compares notes that overlap in time. Positions are in beats and become seconds by way of the
 * tempo, because a clash counts only when it lasts.
 */
namespace Noxa.Content.Sound;

/// <summary>Finds wrong notes: out of range, foreign to key and chord, or rubbing against a neighbour for long.</summary>
internal static class Harmony
{
    private static readonly string[] Names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static List<string> Faults(Score score)
    {
        var faults = new List<string>();
        var scale = Scale(score.Key);
        // One entry for each note of each event. The order by start is what lets the inner loop
        // below stop at the first note that begins after the current one ends.
        var notes = score.Events.SelectMany(e => e.Notes.Select(n => (Event: e, Note: n))).OrderBy(n => n.Event.Start).ToList();
        // With 4 beats to the bar, a start of 5.5 reads as bar 2, beat 2.5.
        string At(Event e) => $"{e.Part.Name} in bar {(int)(e.Start / score.Beats) + 1}, beat {e.Start % score.Beats + 1:0.##}";
        foreach (var (e, note) in notes)
        {
            if (note is < 26 or > 98) faults.Add($"{At(e)}: note {Name(note)} is out of range");
            bool inChord = e.Chord.Steps.Any(s => (e.Chord.Root + s) % 12 == note % 12) || note % 12 == e.Chord.Bass;
            if (!inChord && !scale.Contains(note % 12))
                faults.Add($"{At(e)}: {Name(note)} belongs neither to {score.Key} nor to {e.Chord.Name}");
            // F over a C chord lies one semitone above E and rubs; at tempo 120 it may last 1.4
            // beats. The -11 covers negative remainders.
            bool rubs = e.Chord.Steps.Any(s => (note - e.Chord.Root - s) % 12 is 1 or -11);
            if (!inChord && rubs && e.Length * 60 / score.Tempo > .7)
                faults.Add($"{At(e)}: {Name(note)} is held a semitone above a note of {e.Chord.Name}");
        }
        for (int i = 0; i < notes.Count; i++)
            for (int j = i + 1; j < notes.Count && notes[j].Event.Start < notes[i].Event.Start + notes[i].Event.Length; j++)
            {
                var (a, b) = (notes[i], notes[j]);
                // The later note starts no earlier than the other, so the overlap begins at its
                // start.
                double together = Math.Min(a.Event.Start + a.Event.Length, b.Event.Start + b.Event.Length) - b.Event.Start;
                int apart = Math.Abs(a.Note - b.Note);
                bool bothInChord = new[] { a.Note, b.Note }.All(n => b.Event.Chord.Steps.Any(s => (b.Event.Chord.Root + s) % 12 == n % 12));
                // Neighbours inside the chord are allowed, as B and C in Cmaj7, but not 13
                // semitones apart.
                if (apart is 1 or 13 && together * 60 / score.Tempo > .3 && !(bothInChord && apart != 13))
                {
                    string other = $"{Name(a.Note)} of {a.Event.Part.Name}";
                    faults.Add($"{At(b.Event)}: {Name(b.Note)} rubs against {other} over {b.Event.Chord.Name}");
                }
            }
        return faults;
    }

    /// <summary>"F", or "Dm": the natural minor with the raised seventh.</summary>
    private static HashSet<int> Scale(string key)
    {
        int root = Pitch.Class(key, out int used);
        int[] steps = key[used..] == "m" ? [0, 2, 3, 5, 7, 8, 10, 11] : [0, 2, 4, 5, 7, 9, 11];
        return [.. steps.Select(s => (root + s) % 12)];
    }

    /// <summary>
    /// Note 60 is C4.
    /// </summary>
    private static string Name(int note) => $"{Names[note % 12]}{note / 12 - 1}";
}
