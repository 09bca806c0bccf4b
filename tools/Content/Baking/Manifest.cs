/*
 * Keeps a line for each output, the key first and then the path. Load reads these lines, Holds
 * compares a job with them, and Save writes the new list; Save also deletes the files that only
 * the loaded list names, so it has to be called on a loaded manifest.
 */
using Noxa.Engine;

namespace Noxa.Content;

/// <summary>What lies in the output folder, with the fingerprint that it was made from.</summary>
internal sealed class Manifest
{
    private static readonly string File = Path.Combine(Place.Output, ContentFolder.Manifest);

    private readonly Dictionary<string, string> keys = [];

    public static Manifest Load()
    {
        var manifest = new Manifest();
        if (!System.IO.File.Exists(File)) return manifest;
        foreach (var line in System.IO.File.ReadLines(File))
            if (line.Split(' ', 2) is [var key, var output]) manifest.keys[output] = key;
        return manifest;
    }

    /// <summary>
    /// An output that was deleted by hand fails the second test and is made again, although its key
    /// still fits.
    /// </summary>
    public bool Holds(string output, string key) =>
        keys.GetValueOrDefault(output) == key && System.IO.File.Exists(Path.Combine(Place.Output, output));

    public void Save(IEnumerable<(string Output, string Key)> entries)
    {
        var lines = entries.OrderBy(entry => entry.Output, StringComparer.Ordinal).Select(entry => $"{entry.Key} {entry.Output}").ToArray();
        foreach (var output in keys.Keys.Except(lines.Select(line => line.Split(' ', 2)[1])))
            System.IO.File.Delete(Path.Combine(Place.Output, output));
        System.IO.File.WriteAllLines(File, lines);
    }
}
