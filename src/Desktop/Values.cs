/*
 * Turns the typed text of an option into a checked value, as custom parsers for the command line.
 * Each parser takes its text from Text, tests it, partly through Whole or PathIn, and returns the
 * value or ends in Refuse, which records the error and yields null. Level and Settings also read
 * the shipped configuration from the content folder.
 */
using System.CommandLine.Parsing;
using System.Globalization;
using Noxa.Engine;

namespace Noxa.Desktop;

/// <summary>Reads the values of options, and says in one line what is wrong with a bad one.</summary>
internal static class Values
{
    /// <summary>
    /// Both ends are allowed, and the messages quote the same constants.
    /// </summary>
    private const int LeastPixels = 64, MostPixels = 8192, MostSeconds = 3600;

    /// <summary>
    /// "720x1280" gives (720, 1280); "720" and "1x2x3" fail because exactly two parts must match.
    /// </summary>
    public static (int, int)? Size(ArgumentResult given) =>
        Text(given).Split('x') is [var across, var down]
        && Whole(across, LeastPixels, MostPixels) is { } width && Whole(down, LeastPixels, MostPixels) is { } height
            ? (width, height)
            : Refuse<(int, int)?>(given, $"a size such as 720x1280, from {LeastPixels} to {MostPixels} pixels each way");

    public static int? Level(ArgumentResult given)
    {
        // The highest level comes from the shipped configuration, so the limit follows the
        // content.
        int last = new Config(new TextFolder(Path.Combine(ContentFolder.Root, "texts")).Read(Config.ResourceName)!).GetInt("level.limit");
        return Whole(Text(given), 1, last) ?? Refuse<int?>(given, $"a level from 1 to {last}");
    }

    public static int? Port(ArgumentResult given) =>
        Whole(Text(given), 1, ushort.MaxValue) ?? Refuse<int?>(given, $"a port from 1 to {ushort.MaxValue}");

    /// <summary>
    /// The invariant culture reads "0.5" alike on every system; NaN fails the range test.
    /// </summary>
    public static double? Seconds(ArgumentResult given) =>
        double.TryParse(Text(given), CultureInfo.InvariantCulture, out double seconds) && seconds is >= 0 and <= MostSeconds
            ? seconds
            : Refuse<double?>(given, $"seconds from 0 to {MostSeconds}");

    /// <summary>
    /// The folder needn't exist yet. The result is absolute and without a closing separator, so
    /// "saves/" and "saves" come out the same.
    /// </summary>
    public static string? Folder(ArgumentResult given) => PathIn(given) is { } path && !File.Exists(path)
        ? Path.TrimEndingDirectorySeparator(Path.GetFullPath(path))
        : Refuse<string>(given, "a folder");

    /// <summary>
    /// An existing file is accepted, but its folder must be there already.
    /// </summary>
    public static string? NewFile(ArgumentResult given) =>
        PathIn(given) is { } path && !Directory.Exists(path) && Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(path)))
            ? path
            : Refuse<string>(given, "a file in a folder that exists");

    public static JsonNode? Settings(ArgumentResult given)
    {
        try
        {
            var settings = JsonNode.Parse(File.ReadAllText(Text(given)));
            if (!settings.IsObject) return Refuse<JsonNode>(given, "a JSON object");
            // The shipped configuration is what the given settings are checked against.
            var shipped = JsonNode.Parse(new TextFolder(Path.Combine(ContentFolder.Root, "texts")).Read(Config.ResourceName)!);
            return OverlaidSettings.FindFault(shipped, settings) is { } fault
                ? Refuse<JsonNode>(given, "settings that the game can read", fault)
                : settings;
        }
        catch (Exception error) when (error is FormatException or ArgumentException || Attempt.IsDiskFault(error))
        {
            return Refuse<JsonNode>(given, "a file of JSON", error.Message);
        }
    }

    /// <summary>
    /// Needs at least one token; of several, the last counts.
    /// </summary>
    private static string Text(ArgumentResult given) => given.Tokens[^1].Value;

    /// <summary>A mistyped switch is no path: the game would make a folder of that name.</summary>
    private static string? PathIn(ArgumentResult given) => Text(given) is [not '-', ..] path ? path : null;

    /// <summary>
    /// Null also stands for a number too big for an int.
    /// </summary>
    private static int? Whole(string text, int least, int most) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) && number >= least && number <= most ? number : null;

    /// <summary>
    /// Callers name a nullable type, as in int?, so that the default is null and not 0. The cast
    /// needs an argument that belongs to an option.
    /// </summary>
    private static T? Refuse<T>(ArgumentResult given, string wanted, string reason = "")
    {
        given.AddError($"{((OptionResult)given.Parent!).Option.Name} takes {wanted}, not '{Text(given)}'. {reason}".TrimEnd());
        return default;
    }
}
