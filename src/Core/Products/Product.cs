namespace Noxa;

/// <summary>A product as the catalogue knows it.</summary>
public sealed class Product
{
    public Product()
    {
    }

    public Product(ProductId id, ProductCategory category, string name, int price, int amount, Level level)
    {
        Id = id;
        Category = category;
        Name = name;
        Price = price;
        Amount = amount;
        Level = level;
        PricePerItem = (float)price / amount;
    }

    public Product(JsonNode json)
        : this(
            new ProductId(json["Id"].AsInt),
            (ProductCategory)json["Category"].AsInt,
            json["Name"].AsText,
            json["Price"].AsInt,
            json["Amount"].AsInt,
            new Level(json["Level"].AsInt))
    {
    }

    public ProductId Id { get; }

    /// <summary>The inner name; the keys of the texts that players read are made from it.</summary>
    public string Name { get; } = "";

    /// <summary>In gold, for one purchase.</summary>
    public int Price { get; }

    /// <summary>How many pieces one purchase gives.</summary>
    public int Amount { get; }

    /// <summary>The level from which the product is offered.</summary>
    public Level Level { get; }

    public ProductCategory Category { get; }

    public float PricePerItem { get; }

    public JsonNode ToJson()
    {
        var json = JsonNode.NewObject();
        json.Add("Id", Id.Id);
        json.Add("Category", (int)Category);
        json.Add("Name", Name);
        json.Add("Price", Price);
        json.Add("Amount", Amount);
        json.Add("Level", Level.ToInt());
        return json;
    }

    public override string ToString() => $"Product(name:{Name}, price:{Price}, amount:{Amount}, level:{Level})";
}
