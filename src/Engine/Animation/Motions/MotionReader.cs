/*
 * Turns the text of a motion file into a MotionSheet of recipes, whose lines MotionFitter later
 * lays onto a drawing's parts. Read goes through the text once: a line at the margin opens a
 * recipe through ReadHead, unless it starts with "for", and an indented line goes to the newest
 * recipe as a cue or a track. Times are checked against that recipe's duration, so its head has to
 * come first. A fault found on the way throws a MotionException with the current line number, and
 * no sheet is returned.
 */
using System.Globalization;
using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Reads motion files. A motion starts at the margin with its names and its length in seconds, then "loop" or "x3", "if eyes|face",
/// "unless wings", "like other", "blend 0.2". Indented lines hold a part, a property and its keys ("0.2: 1.1 0.9 out"), or
/// "at 0.3 name" for a cue. Before the keys "every 0.4" repeats them, and "lag 0.05" lets each further part begin later.
/// </summary>
internal sealed class MotionReader(string file)
{
    private readonly List<string> drawings = [];
    private readonly List<MotionRecipe> recipes = [];
    /// <summary>
    /// Counts on from line to line and is never reset, just as the two lists are never emptied, so
    /// a reader serves for one text.
    /// </summary>
    private int line;

    public MotionSheet Read(string text)
    {
        foreach (var raw in text.AsSpan().EnumerateLines())
        {
            line++;
            // The space after # matters: it keeps a colour such as #FF8800 from being cut off as a
            // comment.
            int comment = raw.IndexOf("# ");
            var written = (comment >= 0 ? raw[..comment] : raw).TrimEnd();
            if (written.Length == 0 || written[0] == '#') continue;
            string[] words = written.ToString().Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (!char.IsWhiteSpace(written[0]))
            {
                // The names after "for" go to the whole sheet, not to the motion above or below.
                if (words[0] == "for") drawings.AddRange(words[1..]);
                else recipes.Add(ReadHead(words));
            }
            else if (recipes.Count == 0) throw Fault("this line belongs to no motion; start one with \"name seconds\" at the margin");
            else if (words[0] == "at") recipes[^1].Cues.Add(ReadCue(words));
            else recipes[^1].Lines.Add(ReadLine(words));
        }
        return new MotionSheet(file, [.. drawings], recipes);
    }

    private MotionRecipe ReadHead(string[] words)
    {
        // The first number parts the names from the options: "jump hop 0.6 x2" gives two names,
        // 0.6 seconds and two rounds. Index 0 would mean a length without a name, and -1 no
        // length.
        int at = Array.FindIndex(words, word => TryNumber(word, out _));
        if (at < 1) throw Fault($"\"{words[0]}\" needs its length in seconds, as in \"{words[0]} 0.6\"");
        float duration = Number(words[at]);
        if (duration <= 0) throw Fault("a motion must last longer than 0 seconds");
        var recipe = new MotionRecipe(words[..at], duration);
        for (int i = at + 1; i < words.Length; i++)
        {
            // The order of these cases counts: "loop" and "x2" stand alone, so they are tried
            // before the last word is refused for want of a value. ReadOption then uses up two
            // words.
            if (words[i] == "loop") recipe.Times = 0;
            else if (words[i][0] == 'x' && int.TryParse(words[i].AsSpan(1), out int times) && times > 0) recipe.Times = times;
            else if (i + 1 == words.Length) throw Fault($"\"{words[i]}\" isn't known here; use loop, x2, if, unless, like or blend");
            else ReadOption(recipe, words[i], words[++i]);
        }
        return recipe;
    }

    private void ReadOption(MotionRecipe recipe, string option, string value)
    {
        switch (option)
        {
            case "if":
                // Each "if" adds a group of alternatives of its own, while the words of every
                // "unless" end up in one flat list.
                recipe.Needs.Add(value.Split('|'));
                break;
            case "unless":
                recipe.Avoids.AddRange(value.Split('|'));
                break;
            case "like":
                recipe.Like = value;
                break;
            case "blend":
                recipe.Blend = Number(value);
                break;
            default:
                throw Fault($"\"{option}\" isn't known here; use loop, x2, if, unless, like or blend");
        }
    }

    private MotionCue ReadCue(string[] words) => words.Length == 3
        ? new MotionCue(Inside(Number(words[1])), words[2])
        : throw Fault("a cue is a time and a name, as in \"at 0.3 splash\"");

    private MotionLine ReadLine(string[] words)
    {
        if (words.Length < 4) throw Fault("a track is a part, a property and its keys, as in \"ears turn 0.1: 8 0.4: 0\"");
        // Enum.TryParse also accepts a number such as "3" as a channel, hence the look at the
        // first character.
        if (!Enum.TryParse(words[1], ignoreCase: true, out MotionChannel channel) || char.IsDigit(words[1][0]))
            throw Fault($"\"{words[1]}\" is no property; use {string.Join(", ", Enum.GetNames<MotionChannel>()).ToLowerInvariant()}");
        int at = 2;
        float lag = 0, every = 0;
        // Both options may come in either order. The bound leaves at least one word after the
        // pair, so words[at] stays valid below.
        for (; words[at] is "lag" or "every" && at + 2 < words.Length; at += 2)
            if (words[at] == "lag") lag = Number(words[at + 1]);
            else every = Number(words[at + 1]);
        var keys = new List<MotionKey>();
        List<string>? choices = null;
        while (at < words.Length)
        {
            if (words[at][^1] != ':') throw Fault($"a key's time and a colon belong before \"{words[at]}\", as in \"0.2: {words[at]}\"");
            float time = Inside(Number(words[at++][..^1]));
            // A value runs up to the next word that ends in a colon: in "0.2: 1.1 0.9 out 0.4: 1"
            // the first key gets three words and the second one.
            int end = at;
            while (end < words.Length && words[end][^1] != ':') end++;
            if (end == at) throw Fault($"the key at {time} has no value");
            // Times must rise strictly, because MotionKey.Sample searches the keys in order and
            // divides by the time between neighbours.
            if (keys.Count > 0 && time <= keys[^1].Time) throw Fault($"the key at {time} must come after the one at {keys[^1].Time}");
            var value = words.AsSpan(at, end - at);
            // Hold keeps Sample from blending between on and off, or between two indices, which
            // would name a wrong member.
            if (channel == MotionChannel.Show) keys.Add(new MotionKey(time, ReadShown(value, ref choices), Ease.Hold));
            else keys.Add(ReadKey(channel, time, value));
            at = end;
        }
        if (keys.Count == 0) throw Fault("this track has no keys");
        if (every > 0) Repeat(keys, every);
        return new MotionLine(line, words[0].Split('|'), channel, [.. keys], choices?.ToArray(), lag);
    }

    /// <summary>Writes the same keys again and again until the motion ends.</summary>
    private void Repeat(List<MotionKey> keys, float every)
    {
        // With keys at 0 and 0.2, every 0.4 and a duration of 1, this adds 0.4, 0.6, 0.8 and 1.
        // The small tolerances absorb float rounding.
        if (keys[^1].Time > every + 0.0001f)
            throw Fault($"the key at {keys[^1].Time} comes after the next round, which starts every {every} seconds");
        int once = keys.Count;
        float duration = recipes[^1].Duration;
        for (int round = 1; round * every < duration - 0.0001f; round++)
            for (int i = 0; i < once; i++)
            {
                float time = keys[i].Time + round * every;
                if (time > duration + 0.0001f) return;
                // A key that falls on the last one is dropped, so times keep rising: with keys at
                // 0 and 0.4 every 0.4, the old round's end wins over the new round's start.
                if (time > keys[^1].Time + 0.0001f) keys.Add(keys[i] with { Time = Math.Min(time, duration) });
            }
    }

    /// <summary>1 and 0 for a single part, else the index of a family's member in the choices.</summary>
    private Vector4 ReadShown(ReadOnlySpan<string> value, ref List<string>? choices)
    {
        if (value.Length != 1) throw Fault("show takes on, off, or the member of a family");
        if (value[0] is "on" or "off" && choices is null) return new Vector4(value[0] == "on" ? 1 : 0);
        // An index is the order of first mention: "wide", "rest", "wide" gives 0, 1, 0.
        // MotionFitter compares it with each member's place in the same list.
        choices ??= [];
        if (!choices.Contains(value[0])) choices.Add(value[0]);
        return new Vector4(choices.IndexOf(value[0]));
    }

    private MotionKey ReadKey(MotionChannel channel, float time, ReadOnlySpan<string> value)
    {
        var ease = Ease.Smooth;
        // Numbers start with a digit, a sign or a point, so a letter marks the ease. ReadLine has
        // made sure that there is at least one word, but "0.2: out" leaves none once the ease is
        // taken off.
        if (char.IsLetter(value[^1][0]))
        {
            if (!Enum.TryParse(value[^1], ignoreCase: true, out ease))
                throw Fault($"\"{value[^1]}\" is no way to get there; use {string.Join(", ", Enum.GetNames<Ease>()).ToLowerInvariant()}");
            value = value[..^1];
        }
        if (value.Length == 0) throw Fault($"the key at {time} has no value");
        return new MotionKey(time, ReadValue(channel, value), ease);
    }

    private Vector4 ReadValue(MotionChannel channel, ReadOnlySpan<string> value)
    {
        if (channel == MotionChannel.Tint)
        {
            if (value.Length != 1 || value[0] is not ['#', ..] || value[0].Length is not (7 or 9))
                throw Fault("a tint is one colour, as in #FF8800");
            var colour = Color.Parse(value[0]);
            return new Vector4(colour.R, colour.G, colour.B, colour.A);
        }
        // Move needs exactly two numbers, Scale takes one or two, and the rest take one.
        int wanted = channel == MotionChannel.Move ? 2 : 1;
        int allowed = channel is MotionChannel.Move or MotionChannel.Scale ? 2 : 1;
        if (value.Length < wanted || value.Length > allowed)
            throw Fault($"{channel.ToString().ToLowerInvariant()} takes "
                + (wanted == 2 ? "two numbers" : allowed == 2 ? "one or two numbers" : "one number"));
        // A single number fills both axes, so "scale 0.2: 1.1" grows evenly. Alpha goes into the
        // fourth component with ones before it, in line with the all-ones rest value in
        // MotionFitter.
        float first = Number(value[0]), second = value.Length == 2 ? Number(value[1]) : first;
        return channel == MotionChannel.Alpha ? new Vector4(1, 1, 1, first) : new Vector4(first, second, 0, 0);
    }

    /// <summary>
    /// A time that rounding pushed just past the end is pulled back to the duration, so no key or
    /// cue lies beyond it.
    /// </summary>
    private float Inside(float time) =>
        time >= 0 && time <= recipes[^1].Duration + 0.0001f
            ? Math.Min(time, recipes[^1].Duration)
            : throw Fault($"{time} lies outside the motion, which lasts {recipes[^1].Duration} seconds");

    private float Number(string word) => TryNumber(word, out float number) ? number : throw Fault($"\"{word}\" should be a number");

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine. Infinity and NaN are
    /// refused, since NaN would slip through the comparisons made on times and lengths.
    /// </summary>
    private static bool TryNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private MotionException Fault(string fault) => new(file, line, fault);
}
