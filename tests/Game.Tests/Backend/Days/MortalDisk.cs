namespace Noxa.Tests.Backend;

/// <summary>A disk that refuses what a test names, and whose game can be killed at any write: from then on nothing is written.</summary>
internal sealed class MortalDisk
{
    private readonly Dictionary<string, string> files = [];

    /// <summary>What nobody has waited for, as it was before.</summary>
    private readonly Dictionary<string, string?> jotted = [];
    private int writesLeft = int.MaxValue;
    private MortalStore? run;

    public bool IsDead => writesLeft < 1;

    /// <summary>Files that somebody else holds.</summary>
    public HashSet<string> Held { get; } = [];

    /// <param name="writes">So many still succeed.</param>
    public void DieAfter(int writes) => writesLeft = writes + 1;

    /// <summary>It takes back what nobody has waited for.</summary>
    public void CutPower()
    {
        foreach (var (name, former) in jotted) Put(name, former);
        jotted.Clear();
    }

    /// <summary>The run before it is over, and writes nothing more.</summary>
    public MortalStore Start()
    {
        writesLeft = int.MaxValue;
        run = null;
        return run = new MortalStore(this);
    }

    public IEnumerable<string> List() => [.. files.Keys];

    public string? Read(string name) => files.GetValueOrDefault(name);

    public void Write(MortalStore writer, string name, string? state, bool toDisk)
    {
        if (run is not null && writer != run) throw new IOException("This run is over.");
        if (Held.Contains(name)) throw new IOException("Somebody else holds it.");
        if (writesLeft != int.MaxValue && --writesLeft < 1) throw new IOException("The game is dead.");
        if (toDisk) jotted.Remove(name);
        else jotted.TryAdd(name, Read(name));
        Put(name, state);
    }

    private void Put(string name, string? state)
    {
        if (state is null) files.Remove(name);
        else files[name] = state;
    }
}
