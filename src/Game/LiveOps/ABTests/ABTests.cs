/*
 * Keeps the tests by name and merges their event changes into lookups by kind of answer and event.
 * SetABTest fills these, the getters read them, and ClearAllOnlyOnce drops what was meant for one
 * answer. ClearAll has to come before a new set of tests, or earlier changes stay merged in.
 */
using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>The tests that the server's latest answer named, and how they change events.</summary>
public sealed class ABTests : IABTestsState
{
    public static IABTests? instance;

    private readonly Dictionary<string, ABTest> Current = [];
    private readonly Dictionary<(ABTestEventCall Call, EventId Id), JsonNode> EventsOverride = [];
    private readonly Dictionary<ABTestEventCall, List<EventId>> EventsToAdd = [];

    /// <summary>Outlasts the tests that named them.</summary>
    private readonly Dictionary<ABTestEventCall, List<EventId>> EventsOnlyOnce = [];

    public Dictionary<string, ABTest> GetAll() => Current;

    public void SetABTest(string name, ABTest test)
    {
        Current[name] = test;
        foreach (var change in test.Events ?? [])
        {
            foreach (var call in change.Calls)
            {
                Override((call, change.Id), change.Data);
                if (change.CanBeAdded) AddOnce(EventsToAdd, call, change.Id);
                if (change.OnlyOnce) AddOnce(EventsOnlyOnce, call, change.Id);
            }
        }
    }

    public void ClearAll()
    {
        Current.Clear();
        EventsOverride.Clear();
        EventsToAdd.Clear();
    }

    public JsonNode? GetEventOverride(ABTestEventCall call, EventId id) => EventsOverride.GetValueOrDefault((call, id));

    /// <summary>
    /// This is the list itself, not a copy: ClearAllOnlyOnce removes from it, so don't call that
    /// while looping over the result.
    /// </summary>
    public IReadOnlyList<EventId> GetEventsToAdd(ABTestEventCall call) => EventsToAdd.GetValueOrDefault(call) ?? [];

    public void ClearAllOnlyOnce(ABTestEventCall call)
    {
        if (!EventsOnlyOnce.Remove(call, out var ids)) return;
        foreach (var id in ids)
        {
            // Drops the whole merged entry, including values from other tests, but only for this
            // kind of answer. A change for Init and Sync still holds for Sync after Init is
            // cleared.
            EventsOverride.Remove((call, id));
            EventsToAdd.GetValueOrDefault(call)?.Remove(id);
        }
    }

    private static void AddOnce(Dictionary<ABTestEventCall, List<EventId>> lists, ABTestEventCall call, EventId id)
    {
        if (!lists.TryGetValue(call, out var ids)) lists[call] = ids = [];
        // Each event is listed once, so a single Remove takes it out.
        if (!ids.Contains(id)) ids.Add(id);
    }

    /// <summary>Two tests may change one event: of values with the same name the later one holds.</summary>
    private void Override((ABTestEventCall, EventId) place, JsonNode data)
    {
        // Values gather in a new object, so that merging a second test doesn't add members to the
        // first one's Data.
        if (!EventsOverride.TryGetValue(place, out var values)) EventsOverride[place] = values = JsonNode.NewObject();
        string[] colliding = [.. data.Members.Select(member => member.Key).Where(values.Has)];
        if (colliding.Length > 0)
            Logger.LogWarning(
                $"Colliding event override keys {string.Join(",", colliding)}. Processed AB Tests: {string.Join(",", Current.Keys)}");
        // With a=1 and b=2 from one test and b=3 from the next, a=1 and b=3 remain and b is logged
        // as colliding.
        foreach (var (key, value) in data.Members) values[key] = value;
    }
}
