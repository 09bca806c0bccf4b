/*
 * Reads effects from blocks of text and renders each to a recording. ReadAll finds the family's
 * shared settings and builds an effect from every other block; the constructor settles the mix,
 * and the remaining lines wait until Render. There Play turns each line into notes and adds them
 * to a dry recording and to a second one that feeds the reverb. The result is then folded into a
 * loop or trimmed, and mastered last. Chance is seeded from the effect's name and the line's
 * position, so renaming an effect or moving its lines changes how it sounds.
 */
namespace Noxa.Content.Sound;

/// <summary>A sound effect: a few instruments that play at set times. The notation is described in README.md.</summary>
internal sealed class Effect
{
    private readonly List<Line> lines;
    private readonly double room, size;

    public string Name { get; }
    public string Description { get; }
    public double Loudness { get; }
    /// <summary>Milliseconds after which it begins again; 0 when it sounds once.</summary>
    public double Loop { get; }
    /// <summary>It answers a touch, and must be heard at once.</summary>
    public bool Quick { get; }

    /// <summary>The music makes room for it.</summary>
    public bool Leads { get; }

    /// <summary>
    /// A setting comes from the effect's own mix line, else from the family's, else from the
    /// default. Finish must stay last, because it rejects each option that has not been asked for
    /// by then.
    /// </summary>
    private Effect(Block block, Line? family)
    {
        (Name, Description) = (block.Name, block.Description);
        lines = block.Lines.FindAll(l => l.Head != "mix");
        var own = block.Lines.Find(l => l.Head == "mix");
        double Setting(string name, double otherwise) => own?.Number(name) ?? family?.Number(name) ?? otherwise;
        Loudness = Setting("loudness", -24);
        Loop = Setting("loop", 0);
        // The setting is lowered by 12 before use: the default of -6 goes in as -18.
        room = Recording.Gain(Setting("room", -6) - 12);
        size = Setting("size", 600) / 1000;
        // Only the family can make an effect quick, and the effect's own "slow" takes it back.
        Quick = family?.Has("quick") == true && own?.Has("slow") != true;
        // The family's "leads" is a threshold: at -20, an effect with loudness -18 leads and one
        // with -24 does not, unless its own mix line says "leads".
        Leads = own?.Has("leads") == true || (family?.Number("leads") is { } least && Loudness >= least);
        own?.Finish();
    }

    /// <summary>A file holds a family; its block "family" sets what its effects have in common.</summary>
    public static IEnumerable<Effect> ReadAll(string path)
    {
        var blocks = Block.ReadAll(path);
        var family = blocks.Find(b => b.Name == "family")?.Lines.Find(l => l.Head == "mix");
        // The query is lazy: effects are built, and their faults thrown, while the caller
        // enumerates, and again on a second pass.
        return blocks.Where(b => b.Name != "family").Select(b => new Effect(b, family));
    }

    public Recording Render(Dictionary<string, Instrument> instruments)
    {
        Recording dry = new(6 * Recording.Rate), sent = new(6 * Recording.Rate);
        for (int i = 0; i < lines.Count; i++) Play(lines[i], i, instruments, dry, sent);
        // The reverb goes in before folding or trimming, so that its tail is part of what is
        // folded or trimmed.
        Reverb.Add(dry, sent, size);
        if (Loop > 0) dry.Fold((int)(Loop / 1000 * Recording.Rate)); else Trim(dry);
        Master.Finish(dry, Loudness, whole: false, loops: Loop > 0);
        if (Loop > 0) dry.StartQuietly();
        return dry;
    }

    private void Play(Line line, int index, Dictionary<string, Instrument> instruments, Recording dry, Recording sent)
    {
        if (!instruments.TryGetValue(line.Head, out var instrument)) throw line.Error($"no instrument '{line.Head}'");
        // "every" spaces notes evenly, while "over" scatters them: 4 notes over 1000 ms have slots
        // of 250 ms, and the third lands at 500 ms, give or take 200.
        double every = line.Number("every", 0) / 1000, over = line.Number("over", 0) / 1000;
        double spread = line.Number("spread", 0), rise = line.Number("rise", 0), fade = line.Number("fade", 0);
        // Without "for", a note lasts as long as the gap to the next one, or 150 ms if "every" is
        // not given.
        double start = line.Number("at", 0) / 1000, length = line.Number("for", every > 0 ? every * 1000 : 150) / 1000;
        double pan = line.Number("pan", 0) / 100;
        double volume = line.Number("volume", 0), strength = line.Number("strength", 80) / 100;
        var shake = line.Has("shake") ? line.Numbers("shake") : null;
        var flutter = line.Has("flutter") ? line.Numbers("flutter") : null;
        var vowels = line.Has("vowel") ? string.Concat(line.Words("vowel")).Replace(">", "") : null;
        // A missing option stays null through the division, and the layer then uses its own time.
        double? attack = line.Number("attack") / 1000, release = line.Number("release") / 1000;
        double[][] pitches = line.Values.Length == 0 ? [[instrument.Home]] : [.. line.Values.Select(Pitch.Glide)];
        // "times" repeats the whole list: 3 pitches with times 2 make 6 notes.
        int count = pitches.Length * (int)line.Number("times", 1);
        line.Finish();
        var chance = new Chance(Chance.Seed(Name) + index);
        for (int i = 0; i < count; i++)
        {
            // Rise is spread over all notes in semitones: rise 12 over 3 notes multiplies the
            // pitch by 1, 1.41 and 2. The draws below share one sequence, so adding or reordering
            // one changes those after it.
            double progress = count > 1 ? i / (count - 1.0) : 0, shift = Math.Pow(2, (rise * progress + spread * chance.Around()) / 12);
            // Scattered notes: the first at once, the others by chance.
            double at = start + (over > 0 ? over * (i + (i == 0 ? 0 : .8 * chance.Around())) / count : every * i);
            double touch = strength * (over > 0 ? 1 - .25 * chance.Next() : 1);
            var note = new Note([.. pitches[i % pitches.Length].Select(h => h * shift)], length, touch, Chance.Seed(Name) + 31 * i + index)
            {
                Attack = attack, Release = release, Vowels = vowels,
                Shake = shake == null ? null : (shake[0], shake[1]), Flutter = flutter == null ? null : (flutter[0], flutter[1] / 100),
            };
            var wave = instrument.Play(note);
            double gain = Recording.Gain(volume + fade * progress), side = Math.Clamp(pan + (over > 0 ? .35 * chance.Around() : 0), -1, 1);
            int sample = Math.Max(0, (int)(at * Recording.Rate));
            dry.Add(wave, sample, gain, side);
            sent.Add(wave, sample, gain * room, side);
        }
    }

    /// <summary>Ends the sound where it can no longer be heard.</summary>
    public static void Trim(Recording sound)
    {
        float peak = 0;
        for (int i = 0; i < sound.Length; i++) peak = Math.Max(peak, Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
        // Cuts back to the last sample above .0022 of the peak, about -53 dB. In silence nothing
        // is below a threshold of 0, so the length stays.
        int end = sound.Length;
        while (end > 1 && Math.Max(Math.Abs(sound.Left[end - 1]), Math.Abs(sound.Right[end - 1])) < peak * .0022) end--;
        sound.Cut(Math.Min(sound.Length, end + Recording.Rate / 100));
        int fade = Math.Min(sound.Length, Recording.Rate / 25);
        for (int i = 0; i < fade; i++)
        {
            // Counts from the end, so the very last sample is multiplied by 0.
            float g = (float)Instrument.Smooth(i / (double)fade);
            sound.Left[^(i + 1)] *= g; sound.Right[^(i + 1)] *= g;
        }
    }
}
