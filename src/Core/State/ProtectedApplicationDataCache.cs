namespace Noxa;

/// <summary>Keeps every document in a file of its own, masked and with a digest in front.</summary>
public sealed class ProtectedApplicationDataCache : PactPersistence
{
    public const string STATE_CACHE_SUBDIR = "/StateCache/";
    private const string DamagedEnding = ".bad";

    private readonly string CachePath = Path.GetFullPath(Machine.Folders.PersistentData + STATE_CACHE_SUBDIR);
    private readonly IDisk disk = Machine.Disk;
    private readonly Dictionary<string, string?> onDisk = [];

    public ProtectedApplicationDataCache()
    {
        Logger.Log("State cache data path: " + CachePath);
        Resume();
    }

    public static byte[] SaveProtected(string name, string state) => StateMask.Protect(name, state);

    public static string? LoadProtected(string name, byte[] data)
    {
        if (data.Length <= StateMask.DigestLength) return null;
        if (StateMask.IsIntact(data)) return StateMask.Reveal(name, data);
        Logger.LogError($"Failed to load '{name}' from persistence. Hash mismatch.");
        return null;
    }

    public override IEnumerable<string> List() => disk.List(CachePath);

    protected override string? Read(string name, out DateTime saved)
    {
        try
        {
            byte[]? data = disk.ReadNewest(CachePath + name, bytes => StateMask.IsIntact(bytes), out saved);
            if (data is not null && !StateMask.IsIntact(data)) (data, saved) = (Attempt.Disk(() => Recover(name)) ?? data, default);
            return onDisk[name] = data is null ? null : LoadProtected(name, data);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            throw new UnreadableDocumentException(CachePath + name, error);
        }
    }

    /// <summary>A copy that never reached its place would count at the next start, so the document has to be written over it.</summary>
    protected override bool Holds(string name, string? state)
    {
        if (disk.Exists(CachePath + name + SafeFile.UnfinishedEnding)) return false;
        return disk.Exists(CachePath + name) ? state is not null && onDisk.GetValueOrDefault(name) == state : state is null;
    }

    protected override void Write(string name, string? state, bool toDisk)
    {
        if (state is null)
        {
            // The copy may be the newer one, so it is the last to go.
            disk.Delete(CachePath + name);
            disk.Delete(CachePath + name + SafeFile.UnfinishedEnding);
            onDisk.Remove(name);
            return;
        }
        byte[] data = SaveProtected(name, state);
        long saved = disk.Replace(CachePath + name, data, toDisk);
        if (saved != data.Length)
            throw new IOException($"Failed to save temporary file. Saved {saved} bytes but expected {data.Length} bytes");
        onDisk[name] = state;
    }

    protected override void DeleteAll() => Attempt.Disk(() => disk.DeleteFolder(CachePath));

    /// <summary>What is damaged is set aside before the backup comes, or the next save would leave nothing to learn from.</summary>
    private byte[]? Recover(string name)
    {
        string path = CachePath + name;
        disk.Move(path, path + DamagedEnding);
        if (BackupApplicationDataCache.instance is not { } backup || !backup.HasBackup(name)) return null;
        backup.Restore(name);
        Logger.LogWarning($"'{name}' was damaged and comes back from its backup.");
        return disk.ReadIfThere(path);
    }
}
