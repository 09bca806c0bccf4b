/*
 * Keeps the list of cached pictures with checksum, last use and creation date, and stores it as
 * JSON. The constructor reads the list and deletes the files of expired entries; afterwards the
 * class's other methods change Index and call Save. Each address in Index must also be in Created,
 * because Save looks it up there without a check.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Which pictures there are, and since when. They expire only between two runs.</summary>
public sealed partial class PlayerAvatarsCache
{
    public const string CacheName = "Noxa.PlayerAvatarsCache.dat";
    private const string ListKey = "urls", UrlKey = "url", CrcKey = "modified", AccessKey = "last_access", CreationKey = "creation_date";

    private static readonly TimeSpan Lifetime = TimeSpan.FromSeconds(TimePeriod.Week);

    private readonly IStatePersistence Persistence;
    private readonly OrderedDictionary<string, Entry> Index = [];

    /// <summary>Outlasts an entry, so that a picture that is replaced does not grow younger.</summary>
    private readonly Dictionary<string, DateTime> Created = [];

    public PlayerAvatarsCache(IStatePersistence persistence)
    {
        Persistence = persistence;
        if (persistence.Load(CacheName) is not { Length: > 0 } text) return;
        try
        {
            Load(JsonNode.Parse(text)[ListKey]);
        }
        catch (FormatException error)
        {
            Logger.LogError("Parse error in PlayerAvatarsCache: " + error.Message);
            // A list read halfway is dropped as a whole. Files left without an entry are removed
            // when Get next meets them.
            Index.Clear();
            Created.Clear();
        }
    }

    private static DateTime Now => Machine.Clock.UtcNow;

    public void Save(bool clearTextures)
    {
        var entries = Index.Select(entry => JsonNode.NewObject(
            (UrlKey, entry.Key), (CrcKey, entry.Value.Crc), (AccessKey, Write(entry.Value.LastAccess)),
            (CreationKey, Write(Created[entry.Key]))));
        Persistence.Save(CacheName, JsonNode.NewObject((ListKey, JsonNode.NewArray(entries))).ToString());
        // Frees the memory only; a later Get reads the file again.
        if (clearTextures) Held.Clear();
    }

    /// <summary>For testers.</summary>
    public void ExpireIn1Minute()
    {
        // Leaves one minute of the lifetime. As only the constructor checks dates, the pictures
        // vanish at the first start after that minute.
        var then = Now - Lifetime + TimeSpan.FromMinutes(1);
        foreach (var (url, entry) in Index.ToArray()) (Created[url], Index[url]) = (then, entry with { LastAccess = then });
        Save(clearTextures: false);
    }

    /// <summary>
    /// The invariant culture keeps dates readable after a change of the system's language.
    /// Fractions of a second are lost.
    /// </summary>
    private static string Write(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    private static DateTime? Read(JsonNode date) =>
        DateTime.TryParse(date.AsText, CultureInfo.InvariantCulture, out var read) ? read : null;

    private void Load(JsonNode entries)
    {
        foreach (var entry in entries)
        {
            string url = entry[UrlKey].AsText;
            // One unreadable date of last use makes the constructor discard the whole list.
            var used = Read(entry[AccessKey]) ?? throw new FormatException($"{entry[AccessKey]} is no date.");
            // An entry without a creation date starts its week now. An unreadable one gives null,
            // which passes the check below and is kept as DateTime.MinValue, so that once saved it
            // expires at the next load.
            var created = entry.Has(CreationKey) ? Read(entry[CreationKey]) : Now;
            // Use does not prolong life: a picture used yesterday but created eight days ago is
            // deleted.
            if (Now - used > Lifetime || Now - created > Lifetime) DeleteFile(url);
            else (Created[url], Index[url]) = (created ?? DateTime.MinValue, new Entry(entry[CrcKey].AsText, used));
        }
        // Fewer entries than were read means that some were dropped, so the stored list must
        // forget them too.
        if (Index.Count < entries.Count) Save(clearTextures: false);
    }

    private sealed record Entry(string Crc, DateTime LastAccess);
}
