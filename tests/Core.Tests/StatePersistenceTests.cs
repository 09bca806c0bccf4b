/*
 * Checks that saved documents survive damage, interrupted saves, refused writes and restarts. A
 * save first writes a copy with the ending .t and then moves it into place. Documents saved inside
 * Together count as one state: if one of their places is refused, a file called the pact holds
 * them until SaveAgain can put them there. The tests stage such moments by moving files about or
 * blocking names, then compare what the running cache gives with what AfterRestart finds on disk.
 */
namespace Noxa.Tests;

public class StatePersistenceTests : TestRun
{
    private const string Name = "Noxa.Player.dat", Twin = "Noxa.Inventory.dat", Pact = "Together.dat";

    private readonly string file;
    /// <summary>
    /// Not readonly, because one test replaces it to stand for a new run.
    /// </summary>
    private ProtectedApplicationDataCache documents;

    public StatePersistenceTests()
    {
        documents = new ProtectedApplicationDataCache();
        file = Path.Combine(PersistentData, "StateCache", Name);
        BackupApplicationDataCache.instance = new BackupApplicationDataCache(Path.Combine(PersistentData, "backup"));
        // Forgets whatever the setup logged, so that tests can count their own entries.
        Logged.Clear();
    }

    [Fact]
    public void FilesKeepTheirForm()
    {
        documents.Save(Name, "{\"Gold\":30}");
        // The expected bytes are fixed, so a change of the file form fails here even if saving and
        // loading still agree with each other.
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
        // An empty document reads like an absent one, and nothing is logged about it.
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
        // Backing up a damaged file must not overwrite the good backup, or "old" would be lost
        // too.
        BackupApplicationDataCache.instance.Backup(Name);
        Assert.Equal("old", documents.Load(Name));
        Assert.Equal("old", documents.Load(Name));
        Assert.True(File.Exists(file + ".bad"));

        // Without a backup nothing can be restored, so the load gives null and logs the reason.
        BackupApplicationDataCache.instance.ClearAll();
        Damage(file);
        Assert.Null(documents.Load(Name));
        Assert.Contains(Logged, entry => entry.Text == $"Failed to load '{Name}' from persistence. Hash mismatch.");
    }

    [Fact]
    public void TheLastBackupIsOnDiskWhenTheRunEnds()
    {
        documents.Save(Name, "old");
        // The copies of "old" come before the one that counts. If Clear did not see the last
        // backup finished, the two files would differ at the end.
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
        // This is the state after a kill between writing the copy and moving it into place.
        File.Move(file, file + ".t");
        Assert.Equal("saved", documents.Load(Name));

        // A power cut takes the new name, but not the bytes.
        File.Copy(file, file + ".old");
        documents.Save(Name, "newer");
        // Now both files are whole: "newer" under the ending .t and "saved" in its place. The
        // newer one must win, in this run and in the next.
        File.Move(file, file + ".t");
        File.Move(file + ".old", file);
        Assert.Equal("newer", new ProtectedApplicationDataCache().Load(Name));
        Assert.Equal("newer", AfterRestart(Name));
        Assert.False(File.Exists(file + ".t"));

        // Remove has to take the copy along, or the document would come back from it.
        File.Copy(file, file + ".t");
        documents.Remove(Name);
        Assert.Null(documents.Load(Name));

        documents.Save(Name, "saved");
        File.Copy(file, file + ".t");
        // A damaged copy counts for nothing beside a whole file, and nothing can be loaded when it
        // is all that is left.
        Damage(file + ".t");
        Assert.Equal("saved", documents.Load(Name));
        File.Delete(file);
        Assert.Null(documents.Load(Name));
    }

    /// <summary>After a power cut, some disks bring back files that were replaced or deleted.</summary>
    [Fact]
    public void WhatIsOlderCountsForNothingWhateverTheClockDoes()
    {
        // With Twin's place refused, the pact stays on disk and can be set aside together with
        // Name's file.
        var place = Hold(Twin);
        documents.Together(() => SaveBoth("old"));
        string[] former = [Name, Pact];
        foreach (string name in former) File.Copy(Beside(name), Beside(name) + ".old");
        place.Delete();
        // Once Twin has its place, the pact is no longer needed and must be gone.
        documents.SaveAgain();
        Assert.False(File.Exists(Beside(Pact)));

        // The clock was a year ahead, and is right again.
        foreach (string path in Directory.GetFiles(Path.GetDirectoryName(file)!))
            File.SetLastWriteTimeUtc(path, File.GetLastWriteTimeUtc(path).AddYears(1));
        // A new disk and a new cache carry over nothing that the old run knew in memory.
        Machine.Disk = new SystemDisk();
        documents = new ProtectedApplicationDataCache();
        documents.Save(Name, "new");
        // The former files return with times a year ahead of "new". Picking the latest file time
        // would bring back "old".
        File.Move(Beside(Name) + ".old", Beside(Name) + ".t");
        File.Move(Beside(Pact) + ".old", Beside(Pact));
        Assert.Equal(("new", "old"), (AfterRestart(Name), AfterRestart(Twin)));
        Assert.Equal("new", documents.Load(Name));
    }

    [Fact]
    public void ADiskThatRefusesIsLoggedAndTheOldDocumentStays()
    {
        documents.Save(Name, "old");
        // A folder under the copy's name makes each write of the copy fail.
        Directory.CreateDirectory(file + ".t");
        documents.Save(Name, "new");
        documents.SaveAgain();
        // The file still holds "old", while the running cache already answers "new". The two
        // failed attempts log a single error.
        Assert.Equal(("old", "new"), (ProtectedApplicationDataCache.LoadProtected(Name, File.ReadAllBytes(file)), documents.Load(Name)));
        Assert.Equal(Logger.Level.Error, Assert.Single(Logged).Level);
    }

    [Fact]
    public void WhatBelongsTogetherStaysTogetherWhenOnePlaceIsRefused()
    {
        SaveBoth("old");
        var obstacle = Hold(Twin);
        bool isKept = false;
        documents.Together(() =>
        {
            SaveBoth("new");
            // The callback runs although Twin has no place yet, because the pact already holds
            // both documents on disk. HasUnsaved stays true until each has reached its own place.
            documents.WhenKept(() => isKept = true);
        });
        Assert.Equal((true, true, "new", "new"), (isKept, documents.HasUnsaved, AfterRestart(Name), AfterRestart(Twin)));

        // It is newer than what still waits for its place.
        documents.Save(Name, "newer");
        Assert.Equal(("newer", "new"), (AfterRestart(Name), AfterRestart(Twin)));
        documents.Together(() =>
        {
            // A removal belongs to the shared state too: after a restart Twin is gone, although
            // its place is still blocked.
            documents.Remove(Twin);
            documents.Save(Name, "last");
        });
        Assert.Equal(("last", null), (AfterRestart(Name), AfterRestart(Twin)));
        obstacle.Delete();
        documents.SaveAgain();
        Assert.Equal((false, "last", null), (documents.HasUnsaved, AfterRestart(Name), AfterRestart(Twin)));
        Assert.Equal([Name], documents.List());
    }

    [Fact]
    public void NothingCountsAsKeptThatIsNowhereOnTheDisk()
    {
        SaveBoth("old");
        // With the pact refused as well, the new state cannot be kept as a whole. So Name must
        // stay "old" on disk too, although its own place is free.
        DirectoryInfo[] obstacles = [Hold(Pact), Hold(Twin)];
        int kept = 0;
        documents.Together(() =>
        {
            SaveBoth("new");
            documents.WhenKept(() => kept++);
        });
        documents.SaveAgain();
        Assert.Equal((0, "new", "old", "old"), (kept, documents.Load(Name), AfterRestart(Name), AfterRestart(Twin)));
        obstacles[0].Delete();
        documents.SaveAgain();
        // The second call shows that the callback runs once and is not repeated.
        documents.SaveAgain();
        Assert.Equal((1, "new", "new"), (kept, AfterRestart(Name), AfterRestart(Twin)));
    }

    [Fact]
    public void APactThatCannotBeDeletedNeverComesBackOverNewerDocuments()
    {
        SaveBoth("old");
        var place = Hold(Twin);
        documents.Together(() => SaveBoth("new"));
        // From here on the pact with "new" for both documents can't be got rid of. A restart would
        // go by it, so "newer" does not show on disk until the obstacle is gone.
        var pact = Hold(Pact);
        place.Delete();
        documents.SaveAgain();
        documents.Save(Name, "newer");
        // Neither can be had now, so the start finds a state that once was whole.
        Assert.Equal(("new", "new"), (AfterRestart(Name), AfterRestart(Twin)));
        pact.Delete();
        documents.SaveAgain();
        Assert.Equal(("newer", "new"), (AfterRestart(Name), AfterRestart(Twin)));
        documents.Save(Name, "last");
        Assert.Equal("last", AfterRestart(Name));
    }

    /// <summary>
    /// Some tests call this inside a Together of their own, so such calls must be able to nest.
    /// </summary>
    private void SaveBoth(string state) => documents.Together(() =>
    {
        documents.Save(Name, state);
        documents.Save(Twin, state);
    });

    /// <summary>The disk refuses to write this document.</summary>
    private DirectoryInfo Hold(string name) => Directory.CreateDirectory(Beside(name) + ".t");

    private string Beside(string name) => Path.Combine(Path.GetDirectoryName(file)!, name);

    /// <summary>What another run would find. It looks at a copy.</summary>
    private string? AfterRestart(string name)
    {
        // Loading can move or delete files, so it must not touch the real folder. Only files are
        // copied, which leaves out the folders made by Hold: the restart meets no refusal.
        string copy = Path.Combine(PersistentData, "copy");
        if (Directory.Exists(copy)) Directory.Delete(copy, recursive: true);
        Directory.CreateDirectory(copy + "/StateCache");
        foreach (string path in Directory.GetFiles(Path.GetDirectoryName(file)!))
            File.Copy(path, Path.Combine(copy, "StateCache", Path.GetFileName(path)));
        var folders = Machine.Folders;
        Machine.Folders = new EndlessSaver.OneFolder(copy);
        string? found = new ProtectedApplicationDataCache().Load(name);
        // The running test goes on with its own folders, so they are put back before returning.
        Machine.Folders = folders;
        return found;
    }

    private static void Damage(string path)
    {
        byte[] bytes = File.ReadAllBytes(path);
        // Flips one bit and keeps the length, so only the content gives the damage away. The file
        // must not be empty, and a second call would undo the first.
        bytes[^1] ^= 1;
        File.WriteAllBytes(path, bytes);
    }
}
