namespace Noxa;

/// <summary>Second copies of a few documents in a folder of their own. Only a copy whose digest holds replaces another one.</summary>
public sealed class BackupApplicationDataCache(string backupPath) : IBackupPersistence
{
    public static IBackupPersistence? instance;

    private readonly string RestorationPath = Machine.Folders.PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR;
    private readonly string BackupPath = Path.EndsInDirectorySeparator(backupPath) ? backupPath : backupPath + "/";

    public void Backup(string name) =>
        Copy(RestorationPath + name, BackupPath + name, "Failed to backup file.", $"Can't backup {name} in {BackupPath + name}");

    public void Restore(string name) =>
        Copy(BackupPath + name, RestorationPath + name, "Failed to restore backup file.", $"Can't restore {name} from {BackupPath + name}");

    public bool HasBackup(string name) => File.Exists(BackupPath + name);

    public void ClearAll() => Attempt.Disk(() =>
    {
        if (Directory.Exists(BackupPath)) Directory.Delete(BackupPath, recursive: true);
    });

    private static void Copy(string source, string target, string incomplete, string failure)
    {
        try
        {
            byte[] data = File.ReadAllBytes(source);
            if (!StateMask.IsIntact(data)) throw new InvalidDataException($"{source} is damaged.");
            long saved = SafeFile.Replace(target, data, toDisk: true);
            if (saved != data.Length) Logger.LogError($"{incomplete} Saved {saved} bytes but expected {data.Length} bytes");
        }
        catch (Exception error)
        {
            Logger.LogError($"{failure}, error: {error}");
        }
    }
}
