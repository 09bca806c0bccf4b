/*
 * Gathers words that look like text keys or setting names, each with the place where it stands,
 * and holds them against a translation table or the configuration. Find fills both lists from C#
 * files, JSON files, the tutorial script and the product catalogue; the other public methods only
 * read what it gathered. Lines of code are searched by pattern alone, so a word of another shape
 * goes unnoticed.
 */
using System.Text.RegularExpressions;

namespace Noxa.Content;

/// <summary>What the game's code and data say about texts and settings, found by the look of their quoted words.</summary>
internal sealed partial class TextUses
{
    /// <summary>Its name has a key of its own.</summary>
    private const string Gold = "goldbar";

    private readonly List<(string Word, string Place)> keys = [];
    private readonly List<(string Word, string Place)> settings = [];

    public static TextUses Find()
    {
        var uses = new TextUses();
        foreach (string file in SourceFiles())
        {
            int number = 0;
            foreach (string line in File.ReadLines(file))
            {
                string place = $"{Place.Shown(file)}:{++number}";
                uses.settings.AddRange(Setting().Matches(line).Select(match => (match.Groups[1].Value, place)));
                // Any quoted word with a dot lands here, even a file name; FindMissing sorts those
                // out by their first part. Lower case is the form that keys must have.
                uses.keys.AddRange(Key().Matches(line).Select(match => (match.Groups[1].Value.ToLowerInvariant(), place)));
            }
        }
        uses.AddSpeeches(Path.Combine(Place.Sources, "tutorials", "scripts.txt"));
        uses.AddProducts(Path.Combine(Place.Sources, "texts", "InitialData.json"));
        return uses;
    }

    /// <summary>
    /// If "game.start" is the table's only key, "game.stop" is reported but "image.png" is not,
    /// since "image" is no area of the table.
    /// </summary>
    public IEnumerable<string> FindMissing(TranslationTable table) => keys
        .Where(use => table.Areas.Contains(use.Word.Split('.')[0]) && !settings.Contains(use) && !Matches(use.Word, table.Keys).Any())
        .Select(use => $"{use.Place}: no text has the key '{use.Word}'; add it to all languages");

    /// <summary>
    /// Looks for the quoted name, a colon and one space in the printed configuration, so it depends
    /// on how Config prints itself.
    /// </summary>
    public IEnumerable<string> FindMissingSettings(Config config) => settings
        .Where(use => !config.ToString().Contains($"\"{use.Word}\": "))
        .Select(use => $"{use.Place}: the configuration has no '{use.Word}'; add it");

    /// <summary>
    /// A key is also in use if a word with holes fits it or another text names it in braces.
    /// </summary>
    public IEnumerable<string> FindUnused(TranslationTable table) =>
        table.Keys.Except(keys.SelectMany(use => Matches(use.Word, table.Keys))).Except(table.References);

    private void AddSpeeches(string file)
    {
        foreach (var (index, line) in File.ReadLines(file).Index())
            if (Speech().Match(line) is { Success: true } speech)
                keys.Add((TutorialWriter.TextPrefix + speech.Groups[1].Value, $"{Place.Shown(file)}:{index + 1}"));
    }

    /// <summary>Each product of the catalogue may be presented with its name and what it does.</summary>
    private void AddProducts(string file)
    {
        foreach (var product in JsonNode.Parse(File.ReadAllText(file))["products"])
        {
            string name = product["name"].AsText.ToLowerInvariant();
            if (name != Gold) keys.Add(("item.name." + name, Place.Shown(file)));
            keys.Add(("item.description." + name, Place.Shown(file)));
        }
    }

    /// <summary>A key that is put together at run time, such as "item.name.{0}", stands for all that fit.</summary>
    private static IEnumerable<string> Matches(string word, IReadOnlyCollection<string> keys)
    {
        if (!word.Contains('{')) return keys.Contains(word) ? [word] : [];
        // Escape turns "{" into "\{" but leaves "}" alone, so the brace is restored before Hole
        // looks for it: "item.name.{0}" becomes "^item\.name\..+$".
        var pattern = new Regex("^" + Hole().Replace(Regex.Escape(word).Replace(@"\{", "{"), ".+") + "$");
        return keys.Where(key => pattern.IsMatch(key));
    }

    private static IEnumerable<string> SourceFiles()
    {
        string code = Path.Combine(Place.Repository, "src", "Game");
        foreach (string file in Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories))
            if (!file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")) yield return file;
        // The folder "texts" holds the translations themselves; read here, each of their keys
        // would count as its own use.
        foreach (string file in Directory.EnumerateFiles(Place.Sources, "*.json", SearchOption.AllDirectories))
            if (Path.GetFileName(Path.GetDirectoryName(file)) is not ("texts" or "levels")) yield return file;
    }

    [GeneratedRegex("""\.Get(?:Int|String|StringArray)\("([a-z]\w*(?:\.\w+)*)"\)""")]
    private static partial Regex Setting();

    /// <summary>
    /// Needs at least one dot, and allows braces in all parts but the first.
    /// </summary>
    [GeneratedRegex("""
        "([a-z]\w*(?:\.[\w{}]+)+)"
        """)]
    private static partial Regex Key();

    [GeneratedRegex(@"^\s*(?:say|cry|explain) (\S+)")]
    private static partial Regex Speech();

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Hole();
}
