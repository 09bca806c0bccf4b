/*
 * Find goes from cheap to costly: it asks the system's own matching, then the fonts opened by
 * earlier searches, then opens font files one by one until one holds the character. The queue of
 * unopened files and the list of opened fonts are shared by all calls. A file leaves the queue
 * when it is tried, so none is opened twice from there.
 */
using SkiaSharp;

namespace Noxa.Engine;

/// <summary>The fonts installed on this machine, opened only as far as a character needs it.</summary>
internal static class MachineFonts
{
    private static readonly string[] Folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/share/fonts"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
    ];

    private static readonly List<SKTypeface> Opened = [];
    private static Queue<string>? closed;

    public static SKTypeface? Find(int character)
    {
        // A match is only a suggestion until the typeface proves to hold the character.
        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, character) is { } matched && Holds(matched, character))
            return matched;
        foreach (var typeface in Opened)
            if (Holds(typeface, character)) return typeface;
        // The folders are walked once, at the first search that gets this far; fonts added later
        // aren't seen by it.
        closed ??= new Queue<string>(Folders.Where(Directory.Exists).SelectMany(List).OrderBy(Unfitness));
        while (closed.TryDequeue(out string? file))
        {
            // A file that doesn't open as a font is dropped for good.
            if (SKTypeface.FromFile(file) is not { } typeface) continue;
            // Kept even when it lacks this character, because a later search may need it and the
            // file has left the queue.
            Opened.Add(typeface);
            if (Holds(typeface, character)) return typeface;
        }
        return null;
    }

    private static bool Holds(SKTypeface typeface, int character)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character);
    }

    private static IEnumerable<string> List(string folder) =>
        Directory.EnumerateFiles(folder, "*.*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true })
            .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc");

    /// <summary>Upright bold letters without serifs look most like the game's own.</summary>
    private static int Unfitness(string file)
    {
        // The lowest sum is opened first, and equals keep the order of listing. "Sans-Regular"
        // gets 1 and comes before "Mono-Bold" with 4; "SerifCondensed-Italic" gets 1 + 4 + 8 + 2 =
        // 15.
        string name = Path.GetFileName(file);
        return (name.Contains("Bold") ? 0 : 1) + (name.Contains("Serif") || name.Contains("Mono") ? 4 : 0)
            + (name.Contains("Italic") || name.Contains("Oblique") ? 8 : 0) + (name.Contains("Condensed") ? 2 : 0);
    }
}
