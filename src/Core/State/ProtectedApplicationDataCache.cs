namespace Noxa;

/// <summary>Keeps every document in a file of its own, masked and with a digest in front.</summary>
public sealed partial class ProtectedApplicationDataCache : IStatePersistence
{
    public const string STATE_CACHE_SUBDIR = "/StateCache/";
    private const string DamagedEnding = ".bad";

    private readonly string CachePath = Machine.Folders.PersistentData + STATE_CACHE_SUBDIR;
    private readonly Dictionary<string, string?> onDisk = [];
    private readonly Dictionary<string, string> unsaved = [];

    /// <summary>These may be whole, and whoever saves one knows nothing of what it holds.</summary>
    private readonly HashSet<string> unreadable = [];

    public ProtectedApplicationDataCache()
    {
        pact = new Pact(Keep);
        Logger.Log("State cache data path: " + CachePath);
        FinishPact();
    }

    public static byte[] SaveProtected(string name, string state) => StateMask.Protect(name, state);

    public static string? LoadProtected(string name, byte[] data)
    {
        if (data.Length <= StateMask.DigestLength) return null;
        if (StateMask.IsIntact(data)) return StateMask.Reveal(name, data);
        Logger.LogError($"Failed to load '{name}' from persistence. Hash mismatch.");
        return null;
    }

    public bool HasUnsaved => unsaved.Count > 0;

    /// <exception cref="UnreadableDocumentException">The document is there, but the disk keeps it back.</exception>
    public string? Load(string name)
    {
        if (pact.Agreed?.TryGetValue(name, out string? agreed) == true) return agreed;
        if (unsaved.TryGetValue(name, out string? waiting)) return waiting;
        try
        {
            byte[]? data = SafeFile.ReadIfThere(CachePath + name);
            if (data is null || !StateMask.IsIntact(data)) data = Attempt.Disk(() => Recover(name, damaged: data is not null)) ?? data;
            unreadable.Remove(name);
            return Remember(name, data is null ? null : LoadProtected(name, data));
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            unreadable.Add(name);
            throw new UnreadableDocumentException(CachePath + name, error);
        }
    }

    public void Save(string name, string state)
    {
        if (pact.Agreed is { } agreed) agreed[name] = state;
        else Save(name, state, toDisk: true);
    }

    public void Jot(string name, string state)
    {
        if (pact.Agreed is { } agreed) agreed[name] = state;
        else Save(name, state, toDisk: false);
    }

    public void SaveAgain()
    {
        foreach (var (name, state) in unsaved.ToArray()) Save(name, state);
    }

    public void Remove(string name) => Attempt.Disk(() =>
    {
        pact.Agreed?.Remove(name);
        unsaved.Remove(name);
        if (!Directory.Exists(CachePath)) return;
        File.Delete(CachePath + name + SafeFile.UnfinishedEnding);
        File.Delete(CachePath + name);
    });

    public void ClearAll() => Attempt.Disk(() =>
    {
        pact.Agreed?.Clear();
        unsaved.Clear();
        if (Directory.Exists(CachePath)) Directory.Delete(CachePath, recursive: true);
    });

    public IEnumerable<string> List() =>
        Directory.Exists(CachePath) ? Directory.GetFiles(CachePath).Select(file => Path.GetFileName(file)) : [];

    public bool Exists(string name) => pact.Agreed?.ContainsKey(name) == true || File.Exists(CachePath + name);

    private void Save(string name, string state, bool toDisk)
    {
        if (SavedData.IsGivenUp || unreadable.Contains(name)) return;
        bool hasFailedBefore = unsaved.Remove(name);
        // Waiting for the disk costs milliseconds, and many stores save without a change.
        if (onDisk.GetValueOrDefault(name) == state && Exists(name)) return;
        try
        {
            byte[] data = SaveProtected(name, state);
            long saved = SafeFile.Replace(CachePath + name, data, toDisk);
            if (saved != data.Length)
                throw new IOException($"Failed to save temporary file. Saved {saved} bytes but expected {data.Length} bytes");
            Remember(name, state);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            unsaved[name] = state;
            if (!hasFailedBefore) Logger.LogError($"'{name}' can't be saved: {error.Message}");
        }
    }

    private string? Remember(string name, string? state) => onDisk[name] = state;

    /// <summary>
    /// Looks for the newest whole copy of a document that is missing or damaged: a save that was finished but not yet put in place,
    /// then the backup. What is damaged is set aside first, or the next save would leave nothing to learn from.
    /// </summary>
    private byte[]? Recover(string name, bool damaged)
    {
        string path = CachePath + name;
        if (damaged) File.Move(path, path + DamagedEnding, overwrite: true);
        if (SafeFile.ReadIfThere(path + SafeFile.UnfinishedEnding) is { } finished && StateMask.IsIntact(finished))
        {
            File.Move(path + SafeFile.UnfinishedEnding, path, overwrite: true);
            Logger.LogWarning($"'{name}' was recovered from its last save.");
            return finished;
        }
        if (!damaged || BackupApplicationDataCache.instance is not { } backup || !backup.HasBackup(name)) return null;
        backup.Restore(name);
        Logger.LogWarning($"'{name}' was damaged and comes back from its backup.");
        return SafeFile.ReadIfThere(path);
    }
}
