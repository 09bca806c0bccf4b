/*
 * Keeps the enabled places together with three tallies by place name: counters for the running
 * interval, countdowns of chances still to pass, and a total of ads seen. Offered, Started and
 * PassWatching go through Count, which opens a counter when the place should have one, while
 * Countdown takes one chance off. ToggleAds swaps the places and drops tallies that no longer
 * belong to one. The other part of the class reads counters and countdowns to decide whether a
 * place is enabled.
 */
namespace Noxa;

/// <summary>The places, and what has happened at each. Every change is stored at once.</summary>
public sealed partial class Ads
{
    public const string CacheName = "Noxa.Ads.dat";

    /// <summary>
    /// Differs from 0, which an open counter can hold: after a single offer at a new place
    /// GetOffersCount gives 1 and GetCount gives 0.
    /// </summary>
    private const int NotCounted = -1;

    private readonly StateDocument Document;
    private readonly List<AdPlace> EnabledAds = [];
    private readonly Dictionary<string, AdCounter> Counters = [];
    private readonly Dictionary<string, AdCountdown> Countdowns = [];
    /// <summary>
    /// Only grows: neither the end of an interval nor ToggleAds takes anything away.
    /// </summary>
    private readonly Dictionary<string, int> seen = [];

    public IReadOnlyCollection<AdPlace> AllPlaces => EnabledAds;

    public IReadOnlyDictionary<string, int> Seen => seen;

    /// <summary>
    /// Takes the first place of that name whatever its level, unlike FindReached, which also wants
    /// the level reached.
    /// </summary>
    public AdPlace? GetPlace(string placeId)
    {
        foreach (var place in EnabledAds)
            if (place.Name == placeId) return place;
        return null;
    }

    public AdCounter? GetCounter(string placeId) => Counters.GetValueOrDefault(placeId);

    public AdCountdown? GetCountdown(string placeId) => Countdowns.GetValueOrDefault(placeId);

    /// <summary>Ads that were watched since the place's interval began; −1 before anything has happened there.</summary>
    public int GetCount(string placeId) => GetCounter(placeId)?.Counter ?? NotCounted;

    public int GetOffersCount(string placeId) => GetCounter(placeId)?.Offers ?? NotCounted;

    public int GetStartsCount(string placeId) => GetCounter(placeId)?.Starts ?? NotCounted;

    public long GetStartTimestamp(string placeId) => GetCounter(placeId)?.StartTimestamp ?? NotCounted;

    public void ToggleAds(AdPlace[] places)
    {
        EnabledAds.Clear();
        // Records compare by value, so only exact repeats go; places of the same name with other
        // limits all stay.
        EnabledAds.AddRange(places.Distinct());
        // Removing from a Dictionary does not break off a loop over its keys in modern .NET;
        // adding a new key here would.
        foreach (string name in Counters.Keys)
            if (GetPlace(name)?.ShouldHaveCounter() != true) Counters.Remove(name);
        foreach (string name in Countdowns.Keys)
            if (GetPlace(name)?.ShouldHaveCountdown() != true) Countdowns.Remove(name);
        Refresh();
    }

    /// <summary>The counts stay, so that a place that comes back is not fresh.</summary>
    public void ClearEnabled()
    {
        EnabledAds.Clear();
        Save();
    }

    public void Offered(string place) => Count(place, counter => counter with { Offers = counter.Offers + 1 });

    public void Started(string placeId) => Count(placeId, counter => counter with { Starts = counter.Starts + 1 });

    public void PassWatching(string placeId)
    {
        seen[placeId] = seen.GetValueOrDefault(placeId) + 1;
        // Starts the countdown over once it has run out. From 3 it falls to 2, 1 and 0, the ad may
        // be shown, and watching it sets 3 again. This comes before Count, whose Save then stores
        // the new countdown too.
        if (GetPlace(placeId) is { } place && GetCountdown(placeId) is { Countdown: < 1 }) Countdowns[placeId] = new(place.Countdown);
        Count(placeId, counter => counter with { Counter = counter.Counter + 1 });
    }

    public void Countdown(string place)
    {
        if (GetPlace(place) is { } known)
        {
            BeginCountdown(known);
            // Chances before the place's level is reached don't use up the countdown. It has no
            // floor: below 0 the ad is still due, until one is watched.
            if (GetCountdown(place) is { } left && IsReached(known)) Countdowns[place] = new(left.Countdown - 1);
        }
        Save();
    }

    public void DebugAddPlace(AdPlace place) => ToggleAds([.. EnabledAds, place]);

    /// <summary>
    /// Compares by value, so another place of the same name with other limits stays, and keeps the
    /// name's tallies if it should have them.
    /// </summary>
    public void DebugRemovePlace(AdPlace place) => ToggleAds([.. EnabledAds.Where(other => other != place)]);

    public void DebugTogglePlace(AdPlace place)
    {
        if (IsEnabled(place.Name)) DebugRemovePlace(place);
        else DebugAddPlace(place);
    }

    private static JsonNode Write<T>(Dictionary<string, T> byPlace, Func<T, JsonNode> write) =>
        JsonNode.NewObject([.. byPlace.Select(entry => (entry.Key, (JsonNode?)write(entry.Value)))]);

    /// <summary>The interval of a place begins with the first thing that is counted there.</summary>
    private void Count(string name, Func<AdCounter, AdCounter> count)
    {
        if (GetPlace(name)?.ShouldHaveCounter() == true) Counters.TryAdd(name, new AdCounter(0, TimeProvider.UnixTimestamp));
        // Looks for the counter again instead of the place: one that was kept through ClearEnabled
        // still counts up, though no new one is opened for a place that is not enabled.
        if (GetCounter(name) is { } counter) Counters[name] = count(counter);
        Save();
    }

    /// <summary>Also when it begins far in the future: the clock was fast then.</summary>
    private void DropCounterIfOver(AdPlace place)
    {
        // With an interval of 3600 and a start at 1000, the counter lasts through 4600 and goes at
        // 4601. The next thing counted then opens a new interval.
        if (GetCounter(place.Name) is { } counter && Math.Abs(TimeProvider.UnixTimestamp - counter.StartTimestamp) > place.Interval)
            Counters.Remove(place.Name);
    }

    private void BeginCountdown(AdPlace place)
    {
        // TryAdd leaves a running countdown as it is, so that a restart or a new list of places
        // doesn't begin it anew.
        if (place.ShouldHaveCountdown()) Countdowns.TryAdd(place.Name, new AdCountdown(place.Countdown));
    }

    private void Refresh()
    {
        foreach (var place in EnabledAds)
        {
            if (place.ShouldHaveCounter()) DropCounterIfOver(place);
            BeginCountdown(place);
        }
        Save();
    }

    private void Load()
    {
        var state = Document.Load("Failed to load enabled ad cache.");
        EnabledAds.AddRange(state["EnabledAds"].Select(AdPlace.Create).Distinct());
        foreach (var (name, counter) in state["Counters"].Members) Counters[name] = AdCounter.FromJson(counter);
        foreach (var (name, countdown) in state["Countdowns"].Members) Countdowns[name] = AdCountdown.FromJson(countdown);
        foreach (var (name, count) in state["Seen"].Members) seen[name] = count.AsInt;
    }

    /// <summary>
    /// Writes the whole state each time. The four keys must match those that Load reads.
    /// </summary>
    private void Save() => Document.Save(JsonNode.NewObject(
        ("EnabledAds", JsonNode.NewArray(EnabledAds.Select(place => place.SaveDataToJson()))),
        ("Counters", Write(Counters, counter => counter.SaveDataToJson())),
        ("Countdowns", Write(Countdowns, countdown => countdown.SaveDataToJson())),
        ("Seen", Write(seen, count => count))));
}
