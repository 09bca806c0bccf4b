/*
 * Reads translation files with a pattern for each line instead of a JSON parser, which keeps
 * doubled keys and line numbers for the messages. LoadAll makes one table for each language,
 * CompareWithLanguages holds their names against the list of languages, and FindFaults compares
 * one table with the English one.
 */
using System.Text.RegularExpressions;

namespace Noxa.Content;

/// <summary>The translations of one language as their file has them, line by line.</summary>
internal sealed partial class TranslationTable
{
    private readonly string file;
    /// <summary>
    /// Keeps the order of the file and its doubled keys, which the set of keys beside it loses.
    /// </summary>
    private readonly List<(string Key, string Text, int Line)> entries = [];
    private readonly HashSet<string> keys;

    private TranslationTable(string file)
    {
        this.file = file;
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            if (Entry().Match(line) is { Success: true } match) entries.Add((match.Groups[1].Value, match.Groups[2].Value, number));
        }
        keys = [.. entries.Select(entry => entry.Key)];
    }

    public IReadOnlyCollection<string> Keys => keys;

    /// <summary>The first words of all keys: what begins with one of them in code is meant as a key.</summary>
    public IReadOnlySet<string> Areas => keys.Select(key => key.Split('.')[0]).ToHashSet();

    /// <summary>
    /// Lower-cased like the keys, so that a text may write a name in any case.
    /// </summary>
    public IEnumerable<string> References =>
        entries.SelectMany(entry => Reference().Matches(entry.Text)).Select(match => match.Groups[1].Value.ToLowerInvariant());

    /// <summary>
    /// The rest of the file name after the common prefix is the language and the key of the
    /// dictionary.
    /// </summary>
    public static Dictionary<string, TranslationTable> LoadAll(string folder) => Directory.GetFiles(folder, Texts.ResourceName + "*.json")
        .ToDictionary(file => Path.GetFileNameWithoutExtension(file)[Texts.ResourceName.Length..], file => new TranslationTable(file));

    public static IEnumerable<string> CompareWithLanguages(string folder, IEnumerable<string> tables)
    {
        string file = Path.Combine(folder, Language.ResourceName + ".json");
        var offered = JsonNode.Parse(File.ReadAllText(file)).Members.Select(member => member.Key).ToHashSet();
        // Leaves what only one side has: languages {a, b} against tables {b, c} give a and c.
        offered.SymmetricExceptWith(tables);
        return offered.Select(language =>
            $"{Place.Shown(file)}: '{language}' needs both a line here and a file {Texts.ResourceName}{language}.json");
    }

    public IEnumerable<string> FindFaults(TranslationTable english)
    {
        var seen = new HashSet<string>();
        foreach (var (key, text, line) in entries)
        {
            string place = $"{Place.Shown(file)}:{line}: '{key}'";
            if (!seen.Add(key)) yield return $"{place} stands here twice; remove one";
            if (key != key.ToLowerInvariant()) yield return $"{place} can never be found; write it in lower case";
            foreach (Match match in Reference().Matches(text))
                if (!keys.Contains(match.Groups[1].Value.ToLowerInvariant())) yield return $"{place} names {match.Value}, which is no key";
            // The order matters: TextOf throws for an unknown key, so it is asked only once the
            // English table is known to have it. Parameters are compared as sets, so "{0} of {1}"
            // agrees with "{1}: {0}, {0}".
            if (!english.keys.Contains(key)) yield return $"{place} has no English text; add it or remove this one";
            else if (!Parameters(text).SetEquals(Parameters(english.TextOf(key))))
                yield return $"{place} has other parameters than the English text";
        }
        foreach (string key in english.keys.Except(keys)) yield return $"{Place.Shown(file)}: '{key}' is missing; translate it";
    }

    private static HashSet<string> Parameters(string text) => [.. Parameter().Matches(text).Select(match => match.Value)];

    /// <summary>
    /// Of a doubled key the first entry counts.
    /// </summary>
    private string TextOf(string key) => entries.First(entry => entry.Key == key).Text;

    /// <summary>
    /// The text is captured with its escapes as written, so a quote inside it stays \" and doesn't
    /// end it.
    /// </summary>
    [GeneratedRegex("""^\s*"([^"]+)"\s*:\s*"((?:[^"\\]|\\.)*)",?\s*$""")]
    private static partial Regex Entry();

    /// <summary>
    /// Must begin with a letter or underscore, while a parameter has digits only; no pair of braces
    /// can be both.
    /// </summary>
    [GeneratedRegex(@"\{([A-Za-z_][\w.]*)\}")]
    private static partial Regex Reference();

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Parameter();
}
