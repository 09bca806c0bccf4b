namespace Noxa;

/// <summary>A purchase for gold that the server has yet to hear of.</summary>
public readonly record struct OfflineProductForGoldPurchase(long Timestamp, ProductId ProductId, int Amount, int SpentGold)
{
    public static readonly OfflineProductForGoldPurchase INVALID = new(-1, ProductId.Invalid, 0, -1);

    public static OfflineProductForGoldPurchase FromJson(JsonNode json) => new(
        json["Timestamp"].AsLong, new ProductId(json["ProductId"].AsInt), json.Has("Amount") ? json["Amount"].AsInt : 1,
        json["SpentGold"].AsInt);

    public JsonNode ToJson() =>
        JsonNode.NewObject(("ProductId", ProductId.Id), ("Timestamp", Timestamp), ("SpentGold", SpentGold), ("Amount", Amount));
}
