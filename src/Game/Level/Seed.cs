using System.Globalization;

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

    public const string SwitchKey = "Noxa.HasCustomSeed", SeedsKey = "Noxa.CustomSeed";

    private readonly Queue<int> SeedQueue = new();
    private readonly bool takesOrders;
    private SeedType seedType;
    private Queue<int> ordered = [];

    /// <param name="takesOrders">Only a tester may choose the seeds; a player's stay random, whatever is stored.</param>
    public Seed(bool takesOrders = false) => (Instance, this.takesOrders) = (this, takesOrders);

    public static Seed? Instance { get; private set; }

    public int GetNextSeed()
    {
        if (takesOrders && ordered.Count > 0) return seedType == SeedType.Forced ? ordered.Peek() : ordered.Dequeue();
        var now = Machine.Clock.UtcNow;
        int seed = unchecked(now.Millisecond + now.Second + Guid.NewGuid().GetHashCode());
        if (seedType == SeedType.Random) SeedQueue.Enqueue(seed);
        return seed;
    }

    public void ForceCustomSeed(int seed) => (seedType, ordered) = (SeedType.Forced, new([seed]));

    /// <summary>One for each game; after the last they are random again.</summary>
    public void LoadSeeds(int[] seeds) => (seedType, ordered) = (SeedType.Queue, new(seeds));

    public void UnforceSeed() => (seedType, ordered) = (SeedType.Random, []);

    /// <returns>False, with nothing changed, when the preferences ask for seeds that are no numbers.</returns>
    public bool FollowPreferences()
    {
        if (Machine.Preferences.GetInt(SwitchKey) != 1)
        {
            UnforceSeed();
            return true;
        }
        string[] parts = (Machine.Preferences.GetString(SeedsKey) ?? "").Split(';');
        int[] seeds = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], CultureInfo.InvariantCulture, out seeds[i])) return false;
        if (seeds is [var only]) ForceCustomSeed(only);
        else LoadSeeds(seeds);
        return true;
    }

    /// <summary>Oldest first.</summary>
    public int[] GetSeeds() => [.. SeedQueue];
}
