using System.Globalization;

namespace Noxa.Content.Sound;

/// <summary>One line of text: a word, its values, then options with values: <c>marimba F4 G4 every 60 volume -3</c>.</summary>
internal sealed class Line
{
    private readonly Dictionary<string, string[]> options = [];
    private readonly HashSet<string> used = [];

    public string Head { get; }
    public string[] Values { get; }
    public string Where { get; }

    public Line(string text, string where)
    {
        Where = where;
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        Head = words[0];
        int i = 1;
        string[] TakeValues()
        {
            int start = i;
            while (i < words.Length && !IsOption(words[i])) i++;
            return words[start..i];
        }
        Values = TakeValues();
        while (i < words.Length) { var name = words[i++]; options[name] = TakeValues(); }
    }

    /// <summary>Options are plain words of two letters or more; notes, numbers, glides and vowels are values.</summary>
    private static bool IsOption(string word) => word.Length > 1 && word.All(c => c is >= 'a' and <= 'z');

    public bool Has(string option) { used.Add(option); return options.ContainsKey(option); }
    public string[] Words(string option) => Has(option) ? options[option] : [];
    public double[] Numbers(string option) => [.. Words(option).Select(Parse)];
    public double Number(string option, double otherwise) => Numbers(option) is [var value, ..] ? value : otherwise;
    public double? Number(string option) => Numbers(option) is [var value, ..] ? value : null;

    public double Parse(string word) =>
        double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Error($"'{word}' is not a number");

    /// <summary>Call after the last option was read: a misspelt one must not pass in silence.</summary>
    public void Finish()
    {
        if (options.Keys.FirstOrDefault(o => !used.Contains(o)) is { } unknown) throw Error($"unknown word '{unknown}'");
    }

    public ContentFault Error(string message) => new(Where, message);
}
