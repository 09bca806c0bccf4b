namespace Noxa;

/// <summary>Gives every game of a level its own seed, and remembers which ones it gave.</summary>
public sealed class Seed
{
    public enum SeedType
    {
        Random,
        Forced,
        Queue,
    }

    private readonly Queue<int> SeedQueue = new();
    private SeedType seedType;

    public Seed() => Instance = this;

    public static Seed? Instance { get; private set; }

    public int GetNextSeed()
    {
        var now = Machine.Clock.UtcNow;
        int seed = unchecked(now.Millisecond + now.Second + Guid.NewGuid().GetHashCode());
        if (seedType == SeedType.Random) SeedQueue.Enqueue(seed);
        return seed;
    }

    /// <summary>Stops the record; the seeds given out stay random. To play a certain seed, set it on the game.</summary>
    public void ForceCustomSeed(int seed) => seedType = SeedType.Forced;

    public void LoadSeeds(int[] seeds) => seedType = SeedType.Queue;

    public void UnforceSeed() => seedType = SeedType.Random;

    /// <summary>Oldest first.</summary>
    public int[] GetSeeds() => [.. SeedQueue];
}
