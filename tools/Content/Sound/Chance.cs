namespace Noxa.Content.Sound;

/// <summary>Chance that repeats: the same seed gives the same numbers on every machine.</summary>
internal struct Chance(int seed)
{
    private ulong state = (ulong)(uint)seed * 0x9E3779B97F4A7C15 + 0x1234567;

    /// <summary>From 0 to 1.</summary>
    public double Next()
    {
        state += 0x9E3779B97F4A7C15;
        ulong z = (state ^ state >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return ((z ^ z >> 31) >> 11) * (1.0 / (1UL << 53));
    }

    /// <summary>From -1 to 1.</summary>
    public double Around() => 2 * Next() - 1;

    public static int Seed(string text)
    {
        uint hash = 2166136261;
        foreach (char c in text) hash = (hash ^ c) * 16777619;
        return (int)(hash & 0x7FFFFFFF);
    }
}
