namespace Noxa;

/// <summary>A purchase for gold that the server has yet to hear of.</summary>
/// <param name="Order">What is sent for it, each time the same. Earlier versions kept none.</param>
public readonly record struct OfflineProductForGoldPurchase(
    long Timestamp, ProductId ProductId, int Amount, int SpentGold, JsonNode? Order = null)
{
    public static readonly OfflineProductForGoldPurchase INVALID = new(-1, ProductId.Invalid, 0, -1);

    public static OfflineProductForGoldPurchase FromJson(JsonNode json) => new(
        json["Timestamp"].AsLong, new ProductId(json["ProductId"].AsInt), json.Has("Amount") ? json["Amount"].AsInt : 1,
        json["SpentGold"].AsInt, json["Order"].IsObject ? json["Order"] : null);

    public JsonNode ToJson() => JsonNode.NewObject(
        ("ProductId", ProductId.Id), ("Timestamp", Timestamp), ("SpentGold", SpentGold), ("Amount", Amount), ("Order", Order));
}
