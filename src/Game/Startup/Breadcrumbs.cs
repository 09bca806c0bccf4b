/*
 * Records the start and end of each action of the observed flow, and whatever text is handed to
 * Add, in a queue trimmed to 100 entries. Each addition hands the whole queue to the persistence,
 * so no closing step is needed at the end of a run. The constructor reads the earlier trail back,
 * and the session id in each entry tells the runs apart.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>A trail of the last actions that began and ended, kept across runs: what the player did before something went wrong.</summary>
public sealed class Breadcrumbs
{
    public readonly record struct Entry(string SessionId, long Timestamp, string Log);

    private const string CacheName = "Noxa.Breadcrumbs.dat";
    private const string ListKey = "Breadcrumbs";
    private const int EntryLimit = 100;

    public static Breadcrumbs? instance;

    private readonly string CurrentSessionId;
    private readonly IStatePersistence Persistence;
    private readonly ITime Time;
    private readonly Queue<Entry> Entries = new();

    public Breadcrumbs(string sessionId, IStatePersistence persistence, ITime time, IActionObserver flow)
    {
        (CurrentSessionId, Persistence, Time) = (sessionId, persistence, time);
        flow.OnActionStarted += action => Add("Start", action);
        flow.OnActionEnded += action => Add("End", action);
        Load();
    }

    /// <summary>Oldest first.</summary>
    public IEnumerable<Entry> AllEntries => Entries;

    public void Add(string text)
    {
        // The entry goes in first and the oldest leave after it: with 100 entries kept, the next
        // addition drops the first one.
        Entries.Enqueue(new Entry(CurrentSessionId, Time.UnixTimestamp, text));
        while (Entries.Count > EntryLimit) Entries.Dequeue();
        Save();
    }

    private void Add(string what, IActionDescriptor action) => Add($"{what}: {action.Name} {action.Description}");

    private void Load()
    {
        if (Persistence.Load(CacheName) is not { } text) return;
        if (!JsonNode.TryParse(text, out var document)) Logger.LogError("Failed to load breadcrumbs.");
        foreach (var entry in document[ListKey])
            Entries.Enqueue(new Entry(entry["SessionId"].AsText, entry["Timestamp"].AsLong, entry["Log"].AsText));
    }

    private void Save()
    {
        // Written oldest first, because Load enqueues in the order of the list. The member names
        // must stay the same as those read there.
        var list = JsonNode.NewArray();
        foreach (var entry in Entries)
        {
            var node = JsonNode.NewObject();
            node.Add("SessionId", entry.SessionId);
            node.Add("Timestamp", entry.Timestamp);
            node.Add("Log", entry.Log);
            list.Add(node);
        }
        var document = JsonNode.NewObject();
        document.Add(ListKey, list);
        Persistence.Jot(CacheName, document.ToString());
    }
}
