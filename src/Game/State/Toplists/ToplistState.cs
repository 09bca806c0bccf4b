/*
 * Holds one score list per level in memory, read from the cache in the constructor, and writes all
 * of them back after each change. Set takes over a list from the server and stamps it with the
 * present time; AddScore works a local score into the list but leaves its stamp alone. IsExpired
 * goes by that stamp, so only Set makes a list fresh.
 */
using Noxa.Backend.Internal;

namespace Noxa;

public sealed class ToplistState : IToplistState
{
    public const string CacheName = "Noxa.Toplists.dat";
    private const string ListsKey = "Toplists", TimeKey = "Timestamp", EntriesKey = "Entries", LevelKey = "Level";

    private readonly Dictionary<Level, Toplist> State = [];
    private readonly StateDocument Document;
    private readonly ITime Time;
    private readonly long CacheExpireTimeSeconds;

    public ToplistState(IStatePersistence persistence, ITime time, IConfig config)
    {
        (Document, Time) = (new StateDocument(CacheName, persistence), time);
        // The cast comes before the multiplication, so that a large number of days is multiplied
        // in 64 bits and can't overflow an int.
        CacheExpireTimeSeconds = (long)config.GetInt("toplists.cache_expire_time_days") * TimePeriod.Day;
        foreach (var kept in Document.Load("Failed to load local Toplists cache.")[ListsKey])
            State[new Level(kept[LevelKey].AsInt)] = new Toplist([.. kept[EntriesKey].Select(ToplistEntry.FromJson)], kept[TimeKey].AsLong);
    }

    /// <summary>For testers.</summary>
    public static string? ToString(IEnumerable<ToplistEntry>? toplist) =>
        toplist is null ? null : string.Concat(toplist.Select(entry => $"id: {entry.Id} - Score: {entry.Score}\n"));

    /// <summary>Also when it comes from far in the future: the clock was fast then.</summary>
    public bool IsExpired(Level level) =>
        !State.TryGetValue(level, out var list) || Math.Abs(Time.UnixTimestamp - list.Timestamp) > CacheExpireTimeSeconds;

    public IReadOnlyList<ToplistEntry>? Get(Level level) => State.GetValueOrDefault(level)?.Entries;

    public void Set(Level level, ToplistEntryDto[] toplist)
    {
        // Replaces the whole list and keeps the order in which the entries come; only AddScore
        // sorts.
        State[level] = new Toplist([.. toplist.Select(entry => new ToplistEntry(entry.Id, entry.Score))], Time.UnixTimestamp);
        Save();
    }

    public void AddScore(Level level, PlayerId id, int score)
    {
        // With A at 50 and B at 30, a 60 for B gives B 60, A 50, while a 20 for B changes no
        // score. The sort is stable, so a newcomer with an equal score comes after those already
        // there.
        var (entries, timestamp) = State.GetValueOrDefault(level) ?? new Toplist([], 0);
        var merged = entries.Any(entry => entry.Id == id)
            ? entries.Select(entry => entry.Id == id && entry.Score < score ? entry with { Score = score } : entry)
            : entries.Append(new ToplistEntry(id, score));
        State[level] = new Toplist([.. merged.OrderByDescending(entry => entry.Score)], timestamp);
        Save();
    }

    public void Clear()
    {
        State.Clear();
        Save();
    }

    private void Save() => Document.Save(JsonNode.NewObject((ListsKey, JsonNode.NewArray(State.Select(list => JsonNode.NewObject(
        (TimeKey, list.Value.Timestamp),
        (EntriesKey, JsonNode.NewArray(list.Value.Entries.Select(entry => entry.ToJson()))),
        (LevelKey, list.Key.ToInt())))))));

    /// <summary>Never changed, only replaced: a screen knows a new list by its being another one.</summary>
    private sealed record Toplist(IReadOnlyList<ToplistEntry> Entries, long Timestamp);
}
