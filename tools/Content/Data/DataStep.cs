/*
 * Bakes each JSON file of content/data through PlainText, one job per file with that file as its
 * only input. Check reads the same files as raw lines to find names of missing drawings, and hands
 * the tables of materials and voices to KindTables as well.
 */
using System.Text.RegularExpressions;

namespace Noxa.Content;

/// <summary>What designers set up in tables: icons, boosters, offers. The text keys in them are checked with those of the code.</summary>
internal sealed partial class DataStep : IContentStep
{
    private static readonly string Folder = Path.Combine(Place.Sources, "data");

    public string Name => "data";

    public string CodeFolder => "Data";

    public IEnumerable<BakeJob> FindJobs() =>
        Files.Select(file => new BakeJob($"{Name}/{Path.GetFileName(file)}", [file], () => PlainText.Read(file)));

    public IEnumerable<string> Check()
    {
        var drawings = ArtFile.FindAll().Select(drawing => drawing.Name).ToHashSet();
        var folders = drawings.Select(drawing => drawing.Split('/')[0]).ToHashSet();
        foreach (string file in Files)
        {
            foreach (string slip in FindSlips(file)) yield return $"{Place.Shown(file)}: {slip}";
            int number = 0;
            foreach (string line in File.ReadLines(file))
            {
                number++;
                // A string counts as a drawing only if its first part is a folder that holds
                // drawings; other strings with a slash pass unchecked.
                foreach (Match match in Picture().Matches(line))
                    if (folders.Contains(match.Groups[1].Value) && !drawings.Contains(match.Groups[1].Value + match.Groups[2].Value))
                        yield return $"{Place.Shown(file)}:{number}: there is no drawing {match.Value}; draw it or name another one";
            }
        }
    }

    private static IEnumerable<string> FindSlips(string file) => Path.GetFileNameWithoutExtension(file) switch
    {
        "materials" => KindTables.CheckMaterials(Read(file)),
        "voices" => KindTables.CheckVoices(Read(file)),
        _ => [],
    };

    private static JsonNode Read(string file) => JsonNode.Parse(File.ReadAllText(file));

    private static IEnumerable<string> Files => Directory.GetFiles(Folder, "*.json").Order(StringComparer.Ordinal);

    /// <summary>
    /// "icons/coin#red" gives the groups "icons" and "/coin"; what follows '#' is ignored. The '#'
    /// is escaped because it would start a comment under IgnorePatternWhitespace. A name with a
    /// second slash doesn't match.
    /// </summary>
    [GeneratedRegex("""
        "([a-z]+)(/[\w-]+)(?:\#\w+)?"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Picture();
}
