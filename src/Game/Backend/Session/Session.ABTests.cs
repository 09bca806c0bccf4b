using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>Tests of the server change events before anybody reads them.</summary>
public abstract partial class Session
{
    private const string EventsKey = "events";
    private const string IdKey = "id";
    private const string DataKey = "data";

    /// <summary>An answer has brought new tests.</summary>
    public event Action? OnABTestsSet;

    public void ManipulateEvents(JsonNode response, string endPoint)
    {
        if (!response[EventsKey].IsArray) return;
        var call = endPoint switch
        {
            "init" => ABTestEventCall.Init,
            "sync" => ABTestEventCall.Sync,
            "endGame" => ABTestEventCall.EndGame,
            "buyItem" => ABTestEventCall.BuyItem,
            _ => ABTestEventCall.Unknown,
        };
        ManipulateEvents(response[EventsKey], call);
        if (call == ABTestEventCall.EndGame && response.Has("win"))
            ManipulateEvents(response[EventsKey], response["win"].AsBool ? ABTestEventCall.Win : ABTestEventCall.Lose);
    }

    /// <summary>In the order of their names, so that two tests that change the same thing always end alike.</summary>
    public void PreHandleABTests(IReadOnlyDictionary<string, ABTest> abTests)
    {
        services.ABTests.ClearAll();
        foreach (var (name, test) in abTests.OrderBy(entry => entry.Key, StringComparer.CurrentCulture))
            services.ABTests.SetABTest(name, test);
    }

    public void PostHandleABTests()
    {
        foreach (var (name, test) in services.ABTests.GetAll()) ResolveVariables(name, test.Stats);
        OnABTestsSet?.Invoke();
    }

    private void ManipulateEvents(JsonNode events, ABTestEventCall call)
    {
        var overridden = new HashSet<EventId>();
        foreach (var entry in events.Items)
        {
            var id = (EventId)entry[IdKey].AsInt;
            if (!entry.IsObject || services.ABTests.GetEventOverride(call, id) is not { } values) continue;
            if (!entry[DataKey].IsObject) entry[DataKey] = JsonNode.NewObject();
            foreach (var (key, value) in values.Members) entry[DataKey][key] = value;
            overridden.Add(id);
        }
        foreach (var id in services.ABTests.GetEventsToAdd(call))
        {
            // A copy: a won level's own values are written into it next, and the test must not keep them.
            if (!overridden.Contains(id))
                events.Add(DtoParser.ExportEvent(id, JsonNode.Parse(services.ABTests.GetEventOverride(call, id)!.ToString())));
        }
        services.ABTests.ClearAllOnlyOnce(call);
    }

    /// <summary>A text in braces stands for a live value of the game; one that nobody knows is not reported.</summary>
    private void ResolveVariables(string test, JsonNode stats)
    {
        foreach (var (key, value) in stats.Members.ToArray())
        {
            if (value.Kind != JsonKind.Text || value.AsText is not ['{', .. var variable, '}']) continue;
            if (services.DynamicVariables.Resolve(variable) is { } found)
            {
                stats[key] = JSONUtil.ConvertObject(found);
                continue;
            }
            Logger.LogWarning($"Cannot resolve dynamic variable {variable} in {test} AB test");
            stats.Remove(key);
        }
    }
}
