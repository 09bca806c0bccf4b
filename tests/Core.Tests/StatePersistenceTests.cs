namespace Noxa.Tests;

public class StatePersistenceTests : TestRun
{
    private const string Name = "Noxa.Player.dat";

    private readonly ProtectedApplicationDataCache documents;
    private readonly string file;

    public StatePersistenceTests()
    {
        documents = new ProtectedApplicationDataCache();
        file = Path.Combine(PersistentData, "StateCache", Name);
        BackupApplicationDataCache.instance = new BackupApplicationDataCache(Path.Combine(PersistentData, "backup"));
        Logged.Clear();
    }

    [Fact]
    public void FilesKeepTheirForm()
    {
        documents.Save(Name, "{\"Gold\":30}");
        Assert.Equal("769BDF775612A1CD043B579B8B4C6D70BEBEB011FAA452906D9767C7F381DB", Convert.ToHexString(File.ReadAllBytes(file)));
    }

    [Fact]
    public void DocumentsComeBackWhole()
    {
        Assert.Null(documents.Load(Name));
        Assert.Empty(documents.List());
        documents.Save(Name, "first");
        documents.Save(Name, "Grüße ☆");
        Assert.Equal("Grüße ☆", documents.Load(Name));
        Assert.Equal([Name], documents.List());
        documents.Save(Name, "");
        Assert.Null(documents.Load(Name));
        documents.Remove(Name);
        Assert.False(documents.Exists(Name));
        Assert.Empty(Logged);
    }

    [Fact]
    public void ADamagedDocumentComesBackFromItsBackupAndTheDamageIsKept()
    {
        documents.Save(Name, "old");
        BackupApplicationDataCache.instance!.Backup(Name);
        documents.Save(Name, "newer");
        Damage(file);
        BackupApplicationDataCache.instance.Backup(Name);
        Assert.Equal("old", documents.Load(Name));
        Assert.Equal("old", documents.Load(Name));
        Assert.True(File.Exists(file + ".bad"));

        BackupApplicationDataCache.instance.ClearAll();
        Damage(file);
        Assert.Null(documents.Load(Name));
        Assert.Contains(Logged, entry => entry.Text == $"Failed to load '{Name}' from persistence. Hash mismatch.");
    }

    [Fact]
    public void TheLastBackupIsOnDiskWhenTheRunEnds()
    {
        documents.Save(Name, "old");
        for (int copy = 0; copy < 200; copy++) BackupApplicationDataCache.instance!.Backup(Name);
        documents.Save(Name, "last");
        BackupApplicationDataCache.instance!.Backup(Name);
        RunState.Clear();
        Assert.Equal(File.ReadAllBytes(file), File.ReadAllBytes(Path.Combine(PersistentData, "backup", Name)));
    }

    [Fact]
    public void AFinishedSaveThatNeverReachedItsPlaceCounts()
    {
        documents.Save(Name, "saved");
        File.Move(file, file + ".t");
        Assert.Equal("saved", documents.Load(Name));

        File.Copy(file, file + ".t");
        documents.Remove(Name);
        Assert.Null(documents.Load(Name));

        documents.Save(Name, "saved");
        File.Move(file, file + ".t");
        Damage(file + ".t");
        Assert.Null(documents.Load(Name));
    }

    [Fact]
    public void ADiskThatRefusesIsLoggedAndTheOldDocumentStays()
    {
        documents.Save(Name, "old");
        Directory.CreateDirectory(file + ".t");
        documents.Save(Name, "new");
        documents.SaveAgain();
        Assert.Equal(("old", "new"), (ProtectedApplicationDataCache.LoadProtected(Name, File.ReadAllBytes(file)), documents.Load(Name)));
        Assert.Equal(Logger.Level.Error, Assert.Single(Logged).Level);
    }

    private static void Damage(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        bytes[^1] ^= 1;
        File.WriteAllBytes(path, bytes);
    }
}
