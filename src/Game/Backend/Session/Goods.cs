namespace Noxa;

/// <param name="Amount">Of what is bought, how many times the catalogue's amount; of a gift, how many pieces.</param>
/// <param name="IsBought">For gold; else a gift of the team.</param>
public sealed record Goods(ProductId Product, int Amount, bool IsBought)
{
    public static Goods FromJson(JsonNode json) => new(new ProductId(json["Product"].AsInt), json["Amount"].AsInt, json["IsBought"].AsBool);

    public JsonNode ToJson() => JsonNode.NewObject(("Product", Product.Id), ("Amount", Amount), ("IsBought", IsBought));
}
