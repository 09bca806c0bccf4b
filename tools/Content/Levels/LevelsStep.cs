using System.Text;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>
/// Level files. A source is laid out for people, with comments and its board as an object; the game gets the move limit and the board
/// packed as one text.
/// </summary>
internal sealed class LevelsStep : IContentStep
{
    private const string MovesKey = "moves";
    private const string DataKey = "data";

    private static readonly string Folder = Path.Combine(Place.Sources, "levels");

    public string Name => "Levels";

    public string CodeFolder => "Levels";

    public IEnumerable<BakeJob> FindJobs() => Sources().Select(file => new BakeJob($"{Name}/{Path.GetFileName(file)}", [file], () => Pack(file)));

    /// <summary>Whatever the board itself would refuse, or could not let anybody win.</summary>
    public IEnumerable<string> Check() => Sources().SelectMany(FindFaults);

    private static IEnumerable<string> Sources() => Directory.GetFiles(Folder, "*.json").Order(StringComparer.Ordinal);

    private static byte[] Pack(string file)
    {
        var source = Read(file);
        var packed = JsonNode.NewObject();
        packed[MovesKey] = source[MovesKey];
        packed[DataKey] = source[DataKey].ToString();
        return Encoding.UTF8.GetBytes(packed.ToString());
    }

    private static IEnumerable<string> FindFaults(string file)
    {
        var source = Read(file);
        if (source[MovesKey].AsInt < 1) yield return $"{Place.Shown(file)}: {MovesKey}: {source[MovesKey].AsInt} moves; give at least one";
        foreach (var problem in ReadBoard(file, source[DataKey].ToString())) yield return $"{Place.Shown(file)}: {problem}";
    }

    private static LevelProblem[] ReadBoard(string file, string data)
    {
        try
        {
            var preset = PresetParser.Parse(data, seed: 0, randomizeColors: false);
            return [.. LevelCheck.Problems(preset), .. LevelCheck.Problems(preset, RequirementsParser.Parse(data, 0, false) ?? [])];
        }
        catch (FormatException fault) { throw new ContentFault(file, fault.Message, fault); }
    }

    private static JsonNode Read(string file)
    {
        try { return JsonNode.Parse(File.ReadAllText(file)); }
        catch (FormatException fault) { throw new ContentFault(file, fault.Message, fault); }
    }
}
