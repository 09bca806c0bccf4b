namespace Noxa.Backend.Internal;

/// <summary>How a test changes one event.</summary>
/// <param name="Id">The event.</param>
/// <param name="Data">What is written into its data.</param>
/// <param name="CanBeAdded">The event is added to answers that lack it.</param>
/// <param name="OnlyOnce">Holds for the first answer of each kind.</param>
/// <param name="Calls">The answers in which it holds.</param>
public sealed record ABTestEvent(EventId Id, JsonNode Data, bool CanBeAdded, bool OnlyOnce, ABTestEventCall[] Calls)
{
    private static readonly (string Key, ABTestEventCall Call, bool Default)[] Flags =
    [
        ("onInit", ABTestEventCall.Init, true), ("onSync", ABTestEventCall.Sync, true), ("onEndGame", ABTestEventCall.EndGame, false),
        ("onWin", ABTestEventCall.Win, false), ("onLose", ABTestEventCall.Lose, false), ("onBuyItem", ABTestEventCall.BuyItem, false),
    ];

    public static ABTestEvent FromJson(JsonNode json) => new(
        (EventId)json["id"].AsInt,
        json["data"].IsObject ? json["data"] : JsonNode.NewObject(),
        json["canBeAdded"].AsBool,
        json["onlyOnce"].AsBool,
        [.. Flags.Where(flag => json.Has(flag.Key) ? json[flag.Key].AsBool : flag.Default).Select(flag => flag.Call)]);
}
