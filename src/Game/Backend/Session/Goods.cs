using Noxa.Backend;

namespace Noxa;

/// <param name="Amount">
/// Of what is bought, how many times the catalogue's amount; of friends' lives, how many the player's request still lacks; of all else, how
/// many pieces.
/// </param>
/// <param name="Source">Bought for gold, sent by the team, or a free step of a sale.</param>
public sealed record Goods(ProductId Product, int Amount, Session.ProductSource Source)
{
    public bool IsBought => Source == Session.ProductSource.ProductPurchase;

    public static Goods FromJson(JsonNode json) =>
        new(new ProductId(json["Product"].AsInt), json["Amount"].AsInt, (Session.ProductSource)json["Source"].AsInt);

    public JsonNode ToJson() => JsonNode.NewObject(("Product", Product.Id), ("Amount", Amount), ("Source", (int)Source));
}
