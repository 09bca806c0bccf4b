namespace Noxa;

/// <summary>So many of a product, given to the player.</summary>
public sealed record RewardItem(ProductId Item, int Amount)
{
    public static RewardItem FromJson(JsonNode json) => new(new ProductId(json["id"].AsInt), json["amount"].AsInt);

    public JsonNode ToJson() => JsonNode.NewObject(("id", Item.Id), ("amount", Amount));
}
