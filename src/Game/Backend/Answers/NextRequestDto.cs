namespace Noxa.Backend.Internal;

/// <summary>When the player may ask the team for an item again.</summary>
public sealed record NextRequestDto(ProductId ItemId, int ItemAmount, double TimeLeft, int WaitTime)
{
    public static NextRequestDto FromJson(JsonNode json) =>
        new(new ProductId(json["itemId"].AsInt), json["itemAmount"].AsInt, json["timeleft"].AsDouble, json["waitTime"].AsInt);
}
