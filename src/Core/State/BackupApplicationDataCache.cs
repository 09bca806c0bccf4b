namespace Noxa;

/// <summary>Second copies of a few documents in a folder of their own. Only a copy whose digest holds replaces another one.</summary>
public sealed class BackupApplicationDataCache(string backupPath) : IBackupPersistence
{
    public static IBackupPersistence? instance;

    /// <summary>The copies that the disk does not have yet, one after the other.</summary>
    private static Task writing = Task.CompletedTask;

    private readonly string RestorationPath =
        Path.GetFullPath(Machine.Folders.PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR);

    private readonly string BackupPath = Path.GetFullPath(backupPath + "/");

    /// <summary>
    /// Keeps the document as it is now, but does not wait for the disk: that would cost a frame in the middle of a level.
    /// </summary>
    public void Backup(string name) => Guard($"Can't backup {name} in {BackupPath + name}", () =>
    {
        if (SavedData.IsGivenUp) return;
        byte[] data = ReadIntact(RestorationPath + name);
        writing = writing.ContinueWith(_ => Guard($"Can't backup {name} in {BackupPath + name}", () =>
            Write(BackupPath + name, data, "Failed to backup file.")), TaskScheduler.Default);
    });

    public void Restore(string name) => Guard($"Can't restore {name} from {BackupPath + name}", () =>
    {
        FinishWriting();
        Write(RestorationPath + name, ReadIntact(BackupPath + name), "Failed to restore backup file.");
    });

    public bool HasBackup(string name)
    {
        FinishWriting();
        return File.Exists(BackupPath + name);
    }

    public void ClearAll() => Attempt.Disk(() =>
    {
        FinishWriting();
        if (Directory.Exists(BackupPath)) Directory.Delete(BackupPath, recursive: true);
    });

    /// <summary>No copy outlives its run: the program's end would drop it, and a next run would find another hand in its folder.</summary>
    [PerRun]
    private static void FinishWriting() => writing.Wait();

    private static byte[] ReadIntact(string path)
    {
        byte[] data = File.ReadAllBytes(path);
        return StateMask.IsIntact(data) ? data : throw new InvalidDataException($"{path} is damaged.");
    }

    private static void Write(string path, byte[] data, string incomplete)
    {
        long saved = Machine.Disk.Replace(path, data, toDisk: true);
        if (saved != data.Length) Logger.LogError($"{incomplete} Saved {saved} bytes but expected {data.Length} bytes");
    }

    private static void Guard(string failure, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Logger.LogError($"{failure}, error: {error}");
        }
    }
}
