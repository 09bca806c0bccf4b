/*
 * Turns written notes into numbers and frequencies. Glide takes each point as plain hertz if it
 * parses as a number, and otherwise as a name that goes through Parse and Hertz. Parse leaves the
 * letter and its accidental to Class and reads the rest as the octave; text that fits neither ends
 * in a FormatException.
 */
using System.Globalization;

namespace Noxa.Content.Sound;

/// <summary>Note names and chords. Notes are numbered as in MIDI: C4 is 60.</summary>
internal static class Pitch
{
    public static int Parse(string name)
    {
        int class_ = Class(name, out int used);
        if (!int.TryParse(name[used..], out int octave)) throw new FormatException($"'{name}' is not a note");
        return class_ + 12 * (octave + 1);
    }

    public static int Class(string name, out int used)
    {
        // The index in this string is the semitone itself, with blanks in place of the black keys:
        // F is found at 5, so F4 becomes 5 + 12 * 5 = 65.
        int value = name.Length == 0 ? -1 : "C D EF G A B".IndexOf(name[0]);
        if (value < 0 || name[0] == ' ') throw new FormatException($"'{name}' is not a note");
        used = 1;
        if (used < name.Length && name[used] is '#' or 'b') value += name[used++] == '#' ? 1 : -1;
        return (value + 12) % 12;
    }

    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    /// <summary>"F4", "220" (hertz) or a glide through several: "220>400>300".</summary>
    public static double[] Glide(string text) =>
    [
        .. text.Split('>').Select(point =>
            double.TryParse(point, NumberStyles.Float, CultureInfo.InvariantCulture, out var hertz) ? hertz : Hertz(Parse(point))),
    ];
}
