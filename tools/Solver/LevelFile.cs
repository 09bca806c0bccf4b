using System.Globalization;
using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>A level as the game's content keeps it: the moves, and the board as a text of its own.</summary>
public sealed record LevelFile(string Name, int Number, int Moves, string Data)
{
    /// <summary>All games of the level read the one tree.</summary>
    private readonly Lazy<JsonNode> tree = new(() => JsonNode.Parse(Data));

    public string Data { get; } = Data;

    public bool HasAutoBonuses => LevelRules.HasAutoBonuses(Number);

    /// <summary>Reads a drawing or what the game makes of it.</summary>
    /// <exception cref="FormatException">The file is no level; the message names it, the place and the remedy.</exception>
    public static LevelFile Read(string path)
    {
        try { return path.EndsWith(LevelDrawing.Extension, StringComparison.Ordinal) ? ReadDrawing(path) : ReadPacked(path); }
        catch (FormatException fault) { throw new FormatException($"{path}: {fault.Message}", fault); }
    }

    private static LevelFile ReadDrawing(string path)
    {
        var drawing = LevelDrawing.Read(path);
        return new LevelFile(drawing.Title, drawing.Number, drawing.Moves, drawing.Data);
    }

    private static LevelFile ReadPacked(string path)
    {
        var file = JsonNode.Parse(File.ReadAllText(path));
        if (!file.Has("moves") || !file.Has("data")) throw new FormatException("is no level: it needs \"moves\" and \"data\"");
        string name = Path.GetFileNameWithoutExtension(path);
        _ = int.TryParse(name.AsSpan(name.LastIndexOfAnyExceptInRange('0', '9') + 1), CultureInfo.InvariantCulture, out int number);
        return new LevelFile(name, number, file["moves"].AsInt, file["data"].AsText);
    }

    public LevelRun Start(int seed, bool recycles = true)
    {
        bool randomizeColors = LevelRules.HasRandomColors(Number);
        var preset = PresetParser.Read(tree.Value, seed, randomizeColors);
        LevelCheck.Require(preset);
        return new LevelRun(preset, RequirementsParser.Read(tree.Value, seed, randomizeColors) ?? [], Moves, HasAutoBonuses, recycles);
    }
}
