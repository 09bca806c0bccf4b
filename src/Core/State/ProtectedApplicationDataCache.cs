namespace Noxa;

/// <summary>Keeps every document in a file of its own, masked and with a digest in front.</summary>
public sealed class ProtectedApplicationDataCache : IStatePersistence
{
    public const string STATE_CACHE_SUBDIR = "/StateCache/";
    private const string DamagedEnding = ".bad";

    private readonly string CachePath = Machine.Folders.PersistentData + STATE_CACHE_SUBDIR;

    public ProtectedApplicationDataCache() => Logger.Log("State cache data path: " + CachePath);

    public static byte[] SaveProtected(string name, string state) => StateMask.Protect(name, state);

    public static string? LoadProtected(string name, byte[] data)
    {
        if (data.Length <= StateMask.DigestLength) return null;
        if (StateMask.IsIntact(data)) return StateMask.Reveal(name, data);
        Logger.LogError($"Failed to load '{name}' from persistence. Hash mismatch.");
        return null;
    }

    public string? Load(string name) => Attempt.Disk(() =>
    {
        byte[]? data = ReadIfThere(CachePath + name);
        if (data is null || !StateMask.IsIntact(data)) data = Recover(name, damaged: data is not null) ?? data;
        return data is null ? null : LoadProtected(name, data);
    });

    public void Save(string name, string state) => Attempt.Disk(() =>
    {
        if (SavedData.IsGivenUp) return;
        byte[] data = SaveProtected(name, state);
        long saved = SafeFile.Replace(CachePath + name, data, toDisk: false);
        if (saved != data.Length) Logger.LogError($"Failed to save temporary file. Saved {saved} bytes but expected {data.Length} bytes");
    });

    public void Remove(string name) => Attempt.Disk(() =>
    {
        if (!Directory.Exists(CachePath)) return;
        File.Delete(CachePath + name + SafeFile.UnfinishedEnding);
        File.Delete(CachePath + name);
    });

    public void ClearAll() => Attempt.Disk(() =>
    {
        if (Directory.Exists(CachePath)) Directory.Delete(CachePath, recursive: true);
    });

    public IEnumerable<string> List() =>
        Directory.Exists(CachePath) ? Directory.GetFiles(CachePath).Select(file => Path.GetFileName(file)) : [];

    public bool Exists(string name) => File.Exists(CachePath + name);

    private static byte[]? ReadIfThere(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    /// <summary>
    /// Looks for the newest whole copy of a document that is missing or damaged: a save that was finished but not yet put in place,
    /// then the backup. What is damaged is set aside first, or the next save would leave nothing to learn from.
    /// </summary>
    private byte[]? Recover(string name, bool damaged)
    {
        string path = CachePath + name;
        if (damaged) File.Move(path, path + DamagedEnding, overwrite: true);
        if (ReadIfThere(path + SafeFile.UnfinishedEnding) is { } finished && StateMask.IsIntact(finished))
        {
            File.Move(path + SafeFile.UnfinishedEnding, path, overwrite: true);
            Logger.LogWarning($"'{name}' was recovered from its last save.");
            return finished;
        }
        if (!damaged || BackupApplicationDataCache.instance is not { } backup || !backup.HasBackup(name)) return null;
        backup.Restore(name);
        Logger.LogWarning($"'{name}' was damaged and comes back from its backup.");
        return ReadIfThere(path);
    }
}
