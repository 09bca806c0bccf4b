using System.Globalization;
using System.Text;

namespace Noxa.LevelEditor;

/// <summary>
/// What a designer has drawn and then put aside, a file each, in the form of the game's own levels. The oldest go when there are too many.
/// </summary>
internal static class LevelDrafts
{
    private const int MostKept = 100;
    private const string TimeFormat = "yyyyMMdd-HHmmss-fff", Ending = ".json";

    public static string Folder => Path.Combine(Machine.Folders.PersistentData, "Drafts");

    private static IEnumerable<string> Files => Directory.Exists(Folder)
        ? Directory.GetFiles(Folder, "*" + Ending).OrderDescending(StringComparer.Ordinal)
        : [];

    /// <summary>The newest first. A file that is no level is left out.</summary>
    public static List<LevelDraft> Read() => [.. Files.Select(Read).OfType<LevelDraft>()];

    /// <summary>A level that is there already only becomes the newest.</summary>
    /// <exception cref="IOException">The disk doesn't take it.</exception>
    public static void Keep(string level, int moves)
    {
        string text = JsonNode.NewObject(("moves", moves), ("data", level)).ToString();
        string? former = Files.FirstOrDefault(path => File.ReadAllText(path) == text);
        string name = Machine.Clock.UtcNow.ToString(TimeFormat, CultureInfo.InvariantCulture) + Ending;
        byte[] content = Encoding.UTF8.GetBytes(text);
        string path = Path.Combine(Folder, name);
        try
        {
            if (Machine.Disk.Replace(path, content, toDisk: true) != content.Length) throw new IOException("The disk is full.");
        }
        catch (Exception fault) when (Attempt.IsDiskFault(fault))
        {
            // The next try has another name, and the editor may try in each frame.
            string unfinished = path + SafeFile.UnfinishedEnding;
            if (Machine.Disk.Exists(unfinished)) Attempt.Disk(() => Machine.Disk.Delete(unfinished));
            throw;
        }
        if (former is not null && Path.GetFileName(former) != name) File.Delete(former);
        foreach (string old in Files.Skip(MostKept).ToArray()) File.Delete(old);
    }

    private static LevelDraft? Read(string path)
    {
        bool isDraft = DateTime.TryParseExact(
            Path.GetFileNameWithoutExtension(path), TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time);
        return isDraft && JsonNode.TryParse(File.ReadAllText(path), out var draft)
            ? new LevelDraft(time, draft["data"].AsText, draft["moves"].AsInt)
            : null;
    }
}
