/*
 * The constructor fills the inherited store from disk once, and Save writes all of it back as one
 * JSON object. In between, the game works on memory alone, and the Changed hook only marks that
 * there is something to write.
 */
using System.Text;

namespace Noxa.Engine;

/// <summary>Preferences in one readable file. A damaged file is set aside, and the game starts with its defaults.</summary>
public sealed class PreferencesFile : MemoryPreferences
{
    private readonly string path;
    private bool hasChanges;

    public PreferencesFile(string path)
    {
        this.path = path;
        try
        {
            if (Machine.Disk.ReadNewest(path, bytes => JsonNode.TryParse(TextOf(bytes), out _), out _) is not { } stored) return;
            foreach (var (key, value) in JsonNode.Parse(TextOf(stored)).Members)
            {
                // Save writes nothing but texts and whole numbers, so whatever is not text is read
                // as a number.
                if (value.Kind == JsonKind.Text) SetString(key, value.AsText);
                else SetInt(key, value.AsInt);
            }
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            // A disk fault says nothing about the content, so the file stays in place and no store
            // of defaults comes to be that could overwrite it.
            throw new UnreadableDocumentException(path, error);
        }
        catch (FormatException error)
        {
            Logger.LogError($"The preferences can't be read and start anew: {error.Message}");
            Attempt.Disk(() => File.Move(path, path + ".bad", overwrite: true));
        }
        // The values above went in through the ordinary setters; loading must not count as a
        // change.
        hasChanges = false;
    }

    public static PreferencesFile In(IFolders folders) => new(Path.Combine(folders.PersistentData, "preferences.json"));

    public override void Save()
    {
        if (!hasChanges) return;
        var members = JsonNode.NewObject();
        foreach (var (key, value) in Values) members[key] = value is int number ? number : (string)value;
        Attempt.Disk(() =>
        {
            Machine.Disk.Replace(path, Encoding.UTF8.GetBytes(members.ToString(indented: true)), toDisk: true);
            // Reached only after the write went through, so after a failure the next Save tries
            // again.
            hasChanges = false;
        });
    }

    protected override void Changed() => hasChanges = true;

    /// <summary>
    /// Decoding keeps a byte order mark as a character, which would stand before the JSON.
    /// </summary>
    private static string TextOf(byte[] stored) => Encoding.UTF8.GetString(stored).TrimStart('\uFEFF');
}
