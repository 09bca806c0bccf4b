namespace Noxa;

/// <summary>What has happened at a place since its interval began.</summary>
/// <param name="Counter">Ads that were watched.</param>
/// <param name="StartTimestamp">Unix seconds.</param>
/// <param name="Offers">Ads that were offered.</param>
/// <param name="Starts">Offers that came up by themselves.</param>
public sealed record AdCounter(int Counter, long StartTimestamp, int Offers = 0, int Starts = 0)
{
    public static AdCounter FromJson(JsonNode json) => new(
        json["counter"].AsInt, json["startTimestamp"].AsLong,
        json.Has("offers") ? json["offers"].AsInt : -1, json.Has("starts") ? json["starts"].AsInt : -1);

    public JsonNode SaveDataToJson() =>
        JsonNode.NewObject(("startTimestamp", StartTimestamp), ("counter", Counter), ("offers", Offers), ("starts", Starts));
}
