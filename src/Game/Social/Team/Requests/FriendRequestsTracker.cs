/*
 * Keeps one counter per product and stores the current counts in the preferences as one string
 * joined by '|'. Load fills only Previous, so New compares the present Current with what the last
 * Save wrote.
 */
using System.Globalization;

namespace Noxa;

public sealed class FriendRequestsTracker(IPlayerPrefs prefs) : IFriendRequestsTracker
{
    private const string ORVIO_TEAM_REQUEST_GOT_COUNT = "otRequestsGotCount";

    /// <summary>In the order in which their counts are stored.</summary>
    public static readonly ProductId[] Tracked = [ProductId.Amulet, ProductId.ExtraEnergy];

    private readonly Dictionary<ProductId, FriendRequestsCounter> Counts = [];

    public FriendRequestsCounter GetCount(ProductId product) =>
        Counts.TryGetValue(product, out var counter) ? counter : Counts[product] = new FriendRequestsCounter();

    public void DecrementCounter(ProductId product)
    {
        GetCount(product).Decrement();
        Save();
    }

    public void Load()
    {
        string[] stored = prefs.GetString(ORVIO_TEAM_REQUEST_GOT_COUNT, null)?.Split('|') ?? [];
        // Pairs by position and stops at the shorter side: "3|5" gives Amulet 3 and ExtraEnergy 5.
        // Text that is no number leaves its counter as it was.
        foreach (var (product, text) in Tracked.Zip(stored))
            if (int.TryParse(text, CultureInfo.InvariantCulture, out int count)) GetCount(product).Previous = count;
    }

    public void Save() =>
        prefs.SetString(ORVIO_TEAM_REQUEST_GOT_COUNT, string.Join('|', Tracked.Select(product => GetCount(product).Current)));
}
