using System.Globalization;
using Noxa.Switcher;

namespace Noxa.Levels;

/// <summary>A level as its author draws it. <c>content/levels/README.md</c> explains the text.</summary>
public sealed class LevelDrawing
{
    public const string Extension = ".level";

    public required int Number { get; init; }

    public required string Title { get; init; }

    /// <summary>What the player finds out or has to think of here.</summary>
    public required string Idea { get; init; }

    public required int Moves { get; init; }

    /// <summary>The scores for one, two and three stars.</summary>
    public required int[] Stars { get; init; }

    /// <summary>The swap that the tutorial asks for, in levels that have one.</summary>
    public Move? FirstMove { get; init; }

    /// <summary>The board and its goals, as level files keep them.</summary>
    public required string Data { get; init; }

    /// <exception cref="FormatException">The message names the line and the remedy.</exception>
    public static LevelDrawing Read(string path) => new DrawingReader(NumberOf(path)).Read(File.ReadAllLines(path));

    public static LevelDrawing Parse(int number, string text) => new DrawingReader(number).Read(text.Split('\n'));

    /// <summary>A drawing is called by the number of its level.</summary>
    public static int NumberOf(string path) =>
        int.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.None, CultureInfo.InvariantCulture, out int number)
            ? number
            : throw new FormatException($"'{Path.GetFileName(path)}' names no level; call it by its number, such as 07{Extension}");

    /// <summary>The drawings of a folder in the order in which they are played.</summary>
    public static string[] FindFiles(string folder) => [.. Directory.GetFiles(folder, "*" + Extension).OrderBy(NumberOf)];

    public static void WriteMoves(string path, int moves) => Write(path, DrawingReader.MovesKey, moves);

    public static void WriteStars(string path, IEnumerable<int> scores) => Write(path, DrawingReader.StarsKey, scores.ToArray());

    /// <summary>Changes one line of the drawing's text and leaves the rest as it is.</summary>
    private static void Write(string path, string key, params int[] values)
    {
        string line = $"{key}: {string.Join(' ', values)}";
        var lines = File.ReadAllLines(path).ToList();
        int old = lines.FindIndex(text => text.StartsWith(key + ":", StringComparison.Ordinal));
        if (old >= 0) lines[old] = line;
        else lines.Insert(lines.FindIndex(string.IsNullOrWhiteSpace) is >= 0 and var gap ? gap : lines.Count, line);
        File.WriteAllText(path, string.Join('\n', lines) + "\n");
    }
}
