namespace Noxa;

public partial class Random
{
    /// <summary>For picks that need no replay: offers, not boards.</summary>
    private static Random? r;

    /// <summary>Weighs each item; one that weighs less than 1 or may not be picked gets 0.</summary>
    public static Dictionary<T, int> MakeWeightenPicks<T>(T[] picks, int[] weights, Func<T, bool>? canBePicked = null) where T : notnull
    {
        if (picks is null || weights is null || picks.Length != weights.Length)
            throw new ArgumentException("Invalid parameter, 'pick.Length' should be same 'weitghts.Length' not be NULL.");
        var weighted = new Dictionary<T, int>();
        for (int i = 0; i < picks.Length; i++)
            weighted.Add(picks[i], weights[i] >= 1 && (canBePicked is null || canBePicked(picks[i])) ? weights[i] : 0);
        return weighted;
    }

    /// <summary>Draws one item by its weight; nothing when all weigh 0.</summary>
    public static T? WeightRandom<T>(Dictionary<T, int> picks) where T : notnull
    {
        if (picks is null) throw new ArgumentException("Invalid parameter, 'chances' should not be NULL.");
        int total = picks.Values.Sum();
        if (total == 0) return default;
        r ??= new Random();
        float target;
        do target = total * (float)r.NextDouble();
        while (target == 0);
        int sum = 0;
        foreach (var (pick, weight) in picks)
        {
            sum += weight;
            if (sum > 0 && target <= sum) return pick;
        }
        return default;
    }
}
