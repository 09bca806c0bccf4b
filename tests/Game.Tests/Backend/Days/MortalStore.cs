/*
 * Passes one run's documents to a disk that outlives the run, naming itself as the writer so that
 * the disk can refuse a run that is over.
 */
namespace Noxa.Tests.Backend;

/// <summary>One run's documents on a mortal disk.</summary>
internal sealed class MortalStore : PactPersistence
{
    private readonly MortalDisk disk;

    public MortalStore(MortalDisk disk)
    {
        this.disk = disk;
        Resume();
    }

    public override IEnumerable<string> List() => disk.List();

    protected override string? Read(string name) => disk.Read(name);

    protected override void Write(string name, string? state, bool toDisk) => disk.Write(this, name, state, toDisk);

    protected override bool Holds(string name, string? state) => disk.Read(name) == state;

    protected override void DeleteAll()
    {
        // List returns a copy, so files can be removed during the loop.
        foreach (string name in disk.List()) disk.Write(this, name, null, toDisk: true);
    }
}
