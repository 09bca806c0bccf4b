namespace Noxa.Content.Sound;

/// <summary>"Dm7", "Bb/D", "C7sus": the notes that accompaniment parts refer to by number.</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["6"] = [0, 4, 7, 9], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["add9"] = [0, 4, 7, 14],
        ["m"] = [0, 3, 7], ["m6"] = [0, 3, 7, 9], ["m7"] = [0, 3, 7, 10],
        ["sus"] = [0, 5, 7], ["7sus"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6], ["m7b5"] = [0, 3, 6, 10], ["dim7"] = [0, 3, 6, 9],
    };

    public string Name { get; }
    public int Root { get; }
    public int Bass { get; }
    public int[] Steps { get; }

    public Chord(string name)
    {
        Name = name;
        var parts = name.Split('/');
        Root = Pitch.Class(parts[0], out int used);
        Steps = Kinds.TryGetValue(parts[0][used..], out var steps) ? steps : throw new FormatException($"'{name}' is not a known chord");
        Bass = parts.Length > 1 ? Pitch.Class(parts[1], out _) : Root;
    }

    /// <summary>
    /// 1 is the root nearest to the given note, 3 5 7 the notes above it, 8 10 12 14 the same an octave higher; 0 is the bass.
    /// </summary>
    public int Degree(int degree, int around)
    {
        if (degree == 0) return Near(Bass, around);
        int octave = (degree - 1) / 7, step = (degree - 1) % 7 + 1;
        int up = step switch
        {
            1 => 0,
            2 => 2,
            3 => Steps[1],
            5 => Steps[2],
            7 => Steps.Length > 3 && Steps[3] < 12 ? Steps[3] : 12,
            _ => throw new FormatException($"a chord has no note '{degree}'"),
        };
        return Near(Root, around) + up + 12 * octave;
    }

    /// <summary>The whole chord, its notes in the octave around the given one: neighbouring chords then move by the shortest way.</summary>
    public IEnumerable<int> Close(int around) => Steps.Select(s => Near(Root + s, around)).Order();

    private static int Near(int pitchClass, int around) => around - 5 + ((pitchClass - around + 5) % 12 + 12) % 12;
}
