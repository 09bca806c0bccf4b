namespace Noxa;

/// <summary>Keeps second copies of documents apart from the first ones.</summary>
public interface IBackupPersistence
{
    void Backup(string name);

    void Restore(string name);

    bool HasBackup(string name);

    void ClearAll();
}
