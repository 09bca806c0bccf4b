using Noxa.Backend.Internal;

namespace Noxa;

/// <summary>A test that the server runs with this player.</summary>
public sealed class ABTest
{
    private const string EventsKey = "events";

    /// <summary>Which variant the player gets, if the server says so.</summary>
    public int? Group { get; set; }

    public ABTestCategory Category { get; set; }

    /// <summary>What the test sets, as plain values.</summary>
    public Dictionary<string, object?> Data { get; set; } = [];

    /// <summary>Reported with the test. A text in braces names a live value of the game.</summary>
    public JsonNode Stats { get; set; } = JsonNode.NewObject();

    public List<ABTestEvent>? Events { get; set; }

    public static ABTest FromJson(JsonNode json)
    {
        var data = json["data"];
        return new ABTest
        {
            Group = json["group"].IsNothing ? null : json["group"].AsInt,
            Category = data.Has(EventsKey) ? ABTestCategory.Event : data.Has("game") ? ABTestCategory.Game : ABTestCategory.Unknown,
            Data = data.Members.Where(member => member.Key != EventsKey)
                .ToDictionary(member => member.Key, member => JSONUtil.ConvertNode(member.Value, collectionAsString: false)),
            Stats = json["stats"].IsObject ? json["stats"] : JsonNode.NewObject(),
            Events = data[EventsKey].Count > 0 ? [.. data[EventsKey].Items.Select(ABTestEvent.FromJson)] : null,
        };
    }

    public void Modify(int newGroup) => Group = newGroup;
}
