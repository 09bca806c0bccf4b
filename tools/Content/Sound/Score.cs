/*
 * Reads a tune file and turns it into a flat list of timed events. The constructor first collects
 * parts, sections and the playing order line by line, then reads the settings, and only then plays
 * the sections in turn, since Play needs Beats. Play spreads each bar over its beats with Read,
 * makes events with Strike, and lets Follow split held chords where the harmony changes. Times in
 * Events and Length are in beats; Tune turns them into seconds.
 */
namespace Noxa.Content.Sound;

/// <summary>A tune as written; the notation is described in README.md.</summary>
internal sealed class Score
{
    private sealed class Section
    {
        public Dictionary<string, List<string>> Bars = [];
        /// <summary>
        /// Parts whose bars still belong to the section this one was copied from; the first line
        /// written for such a part takes it off the list.
        /// </summary>
        public HashSet<string> Inherited = [];
    }

    private readonly Dictionary<string, Section> sections = [];
    private readonly List<string> form = [];

    public string Title { get; private set; } = "";
    public double Tempo { get; }
    public double Beats { get; }
    public double Swing { get; }
    public double Loudness { get; }
    public double Room { get; }
    public bool Once { get; }
    public string Key { get; }
    public Dictionary<string, Part> Parts { get; } = [];
    public List<Event> Events { get; } = [];
    /// <summary>
    /// In beats. While the sections are being played it is also the start of the current one, so
    /// Play may only advance it after its last event.
    /// </summary>
    public double Length { get; private set; }

    public Score(string path)
    {
        Section? section = null;
        Line? head = null;
        int number = 0;
        foreach (var raw in File.ReadLines(path))
        {
            number++;
            var text = raw.Trim();
            var where = $"{path}:{number}";
            if (text == "") continue;
            if (text[0] == '#') { if (Title == "") Title = text.TrimStart('#', ' '); }
            else if (text.StartsWith("tempo ")) head = new Line("tune " + text, where);
            else if (text.StartsWith("part ")) AddPart(text, where);
            else if (text.StartsWith("play ")) form.AddRange(text.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..]);
            else if (text[0] == '[')
            {
                var names = text.Trim('[', ']').Split('=', StringSplitOptions.TrimEntries);
                // A heading such as [B = A] begins with A's bars, so A must stand earlier in the
                // file. A name used again replaces the earlier section.
                sections[names[0]] = section = new Section();
                if (names.Length > 1)
                    foreach (var (name, bars) in sections[names[1]].Bars) { section.Bars[name] = bars; section.Inherited.Add(name); }
            }
            else if (text.Contains('|') && section != null)
            {
                var cells = text.Split('|', StringSplitOptions.TrimEntries);
                if (cells[0] != "chords" && !Parts.ContainsKey(cells[0]))
                    throw new ContentFault(where, $"no part is called '{cells[0]}'");
                // The bar lists are shared with the section copied from. A fresh list on the first
                // own line replaces the inherited bars and leaves the other section as it was;
                // further lines for the same part append.
                if (section.Inherited.Remove(cells[0]) || !section.Bars.ContainsKey(cells[0])) section.Bars[cells[0]] = [];
                // Empty cells are dropped, so a bar line at the end adds no bar. A silent bar has
                // to be written with a dot.
                section.Bars[cells[0]].AddRange(cells[1..].Where(c => c != ""));
            }
            else throw new ContentFault(where, $"cannot read '{text}'");
        }
        if (head == null) throw new ContentFault(path, "no tempo");
        Tempo = head.Number("tempo", 90);
        Beats = head.Number("beats", 4);
        // 50 becomes .5, which leaves the beat even.
        Swing = head.Number("swing", 50) / 100;
        Loudness = head.Number("loudness", -20);
        Room = head.Number("room", 1500) / 1000;
        Once = head.Has("once");
        Key = head.Words("key") is [var key, ..] ? key : "F";
        head.Finish();
        foreach (var name in form)
        {
            if (!sections.TryGetValue(name, out var played)) throw new ContentFault(path, $"no section '{name}'");
            Play(played, $"{path} [{name}]");
        }
    }

    private void AddPart(string text, string where)
    {
        // Only the first two blanks divide the text: the third piece keeps the instrument and all
        // its settings together for Line.
        var words = text.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        var line = new Line(words[2], where);
        Parts[words[1]] = new Part(words[1], line.Head, line.Number("volume", 0), line.Number("pan", 0) / 100, line.Number("room", 0),
            Pitch.Parse(line.Words("around") is [var note, ..] ? note : "F3"), line.Number("strum", 0) / 1000, line.Has("wide"));
        line.Finish();
    }

    private void Play(Section section, string where)
    {
        int bars = section.Bars["chords"].Count;
        var chords = new List<(double Start, Chord Chord)>();
        for (int bar = 0; bar < bars; bar++)
            Read(section.Bars["chords"][bar], Length + bar * Beats, Beats, where, (start, _, word) =>
            {
                if (word != "-") chords.Add((start, new Chord(word)));
            });
        // The last chord begun by this time. Starts are sums of fractions, such as thirds of a
        // bar, so a small tolerance keeps a note from missing the chord that begins with it.
        Chord ChordAt(double start) => chords.FindLast(c => c.Start <= start + .001).Chord;
        foreach (var (name, written) in section.Bars.Where(b => b.Key != "chords"))
        {
            // A shorter part repeats under the chords, so it must fit a whole number of times: 2
            // bars under 8 are played four times, 3 under 8 are refused.
            if (bars % written.Count != 0) throw new ContentFault(where, $"{name} has {written.Count} bars, the chords {bars}");
            Event? last = null;
            int first = Events.Count;
            for (int bar = 0; bar < bars; bar++)
                Read(written[bar % written.Count], Length + bar * Beats, Beats, where, (start, length, word) =>
                {
                    // A dash lengthens the note before it, even across a bar line, and does
                    // nothing after a rest: in four beats, "1 - . -" gives one note of two beats.
                    if (word == "-") { if (last != null) last.Length += length; }
                    else if (word == ".") last = null;
                    else Events.Add(last = Strike(Parts[name], start, length, word, ChordAt(start), where));
                });
            // Must wait until every dash has been counted, because it splits events by their full
            // length.
            Follow(first, chords, where);
        }
        Length += bars * Beats;
    }

    /// <summary>A held chord or bass moves on when the harmony does.</summary>
    private void Follow(int first, List<(double Start, Chord Chord)> chords, string where)
    {
        // The slice is a copy, so events can be added to the list during the loop, and the added
        // pieces are not visited again.
        foreach (var e in Events[first..].Where(e => e.Word is "*" or "0"))
        {
            var last = e;
            double end = e.Start + e.Length;
            foreach (var (start, chord) in chords.Where(c => c.Start > e.Start + .001 && c.Start < end - .001))
            {
                // Each change cuts the piece before it and strikes a new one up to the old end. A
                // chord held over beats 0 to 4 with changes at 1 and 2 becomes pieces of 1, 1 and
                // 2 beats.
                last.Length = start - last.Start;
                Events.Add(last = Strike(e.Part, start, end - start, e.Word, chord, where));
            }
        }
    }

    /// <summary>The words of a bar share it evenly; words in brackets share one place.</summary>
    private static void Read(string text, double start, double length, string where, Action<double, double, string> found)
    {
        var items = new List<string>();
        int depth = 0;
        foreach (var word in text.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                // The guards count the depth even when they fail. Only the outermost brackets are
                // removed; inner ones fall through to the default and stay in the text for the
                // next call of Read.
                case "[" when depth++ == 0: items.Add(""); break;
                case "]" when --depth == 0: break;
                default:
                    if (depth > 0) items[^1] += " " + word; else items.Add(word);
                    break;
            }
        if (depth != 0) throw new ContentFault(where, $"brackets do not match in '{text}'");
        for (int i = 0; i < items.Count; i++)
        {
            // In four beats, "1 [3 5]" puts 1 at 0 for two beats, and 3 and 5 at 2 and 3 for one
            // each. A group is known by the leading blank that joining its words leaves.
            double at = start + length * i / items.Count, share = length / items.Count;
            if (items[i].StartsWith(' ')) Read(items[i], at, share, where, found); else found(at, share, items[i]);
        }
    }

    private static Event Strike(Part part, double start, double length, string word, Chord chord, string where)
    {
        double strength = word[^1] switch { '!' => .95, '?' => .55, _ => .75 };
        // The mark is already counted in the strength. Without it "*!" matches the case below, and
        // Follow finds it as "*".
        word = word.TrimEnd('!', '?');
        try
        {
            // An "x" has no notes and sounds at the instrument's home pitch. Otherwise whole
            // numbers are degrees of the chord and the rest are note names, joined by plus signs.
            int[] notes = word switch
            {
                "x" => [],
                "*" => [.. chord.Close(part.Around)],
                _ => [.. word.Split('+').Select(n => int.TryParse(n, out int degree) ? chord.Degree(degree, part.Around) : Pitch.Parse(n))],
            };
            return new Event(part, word, start, length, strength, notes, chord);
        }
        catch (FormatException e) { throw new ContentFault(where, $"{part.Name}: {e.Message}", e); }
    }
}
