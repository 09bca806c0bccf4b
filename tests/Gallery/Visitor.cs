/*
 * Fills the static instances that shop, inventory and player widgets read, without a server. Enter
 * is the entry point: it sets the products from the shipped data, the gold shop from Packages,
 * then the inventory and the player. The shop, the inventory state and the player share one store
 * in memory, while Catalogue keeps its products in another.
 */
namespace Noxa.Gallery;

/// <summary>A player who has come some way, so that what depends on one has something to show.</summary>
public static class Visitor
{
    /// <summary>A shop as a server may fill it.</summary>
    public static GoldProduct[] Packages { get; } =
    [
        Package(30, 100, "1.99"),
        Package(31, 320, "5.99") with { Discount = 6, OldPrice = "6.39 EUR" },
        Package(32, 700, "11.99") with { MostPopular = true },
        Package(33, 1500, "22.99") with
        {
            Discount = 30, Items = [[new(ProductId.GrabberHand, 2), new(ProductId.Shuffle, 1), new(ProductId.Immortality, 120)]],
        },
        Package(34, 4000, "49.99") with { BestOffer = true },
    ];

    /// <summary>
    /// Each package is filed under its own id, so two packages with the same id would leave one
    /// entry.
    /// </summary>
    public static IGoldProducts Stock(GoldProducts shop)
    {
        foreach (var package in Packages) shop.Set(package.Id, package);
        return shop;
    }

    /// <summary>All that is shipped, and open for more.</summary>
    public static Products Catalogue()
    {
        // Levels below 1 in the data are raised to 1. Nothing is saved product by product, as the
        // store lives in memory only.
        var data = JsonNode.Parse(Machine.Texts.Read("InitialData")!);
        var products = new Products(new InMemoryStatePersistence());
        foreach (var product in data["products"])
            products.Set(new ProductId(product["id"].AsInt), (ProductCategory)product["category"].AsInt,
                product["name"].AsText, product["price"].AsInt,
                product["amount"].AsInt, new Level(Math.Max(1, product["levelId"].AsInt)), saveImmediately: false);
        return products;
    }

    public static void Enter()
    {
        var store = new InMemoryStatePersistence();
        Products.instance = Catalogue();

        GoldProducts.instance = Stock(new GoldProducts(store));

        var inventory = new PlayerInventoryState(store, backup: null);
        inventory.SetItemAmount(ProductId.GrabberHand, 3);
        inventory.SetItemAmount(ProductId.Shuffle, 12);
        // Stands in for the session's removal of items: the first argument is the product, the
        // second the number to take. Removing 2 of the 12 Shuffle leaves 10.
        Action<object?[]> remove = args =>
            inventory.SetItemAmount((ProductId)args[0]!, inventory.GetItemAmount((ProductId)args[0]!) - (int)args[1]!);
        PlayerInventory.instance = new PlayerInventory(Pretence.Of<ISession>((nameof(ISession.RemoveItems), remove)), inventory);
        Player.instance = new Player(store, new TimeProvider(), new Config(Machine.Texts.Read("config")!));
    }

    /// <summary>
    /// Package(30, 100, "1.99") becomes "gold30" at "1.99 EUR" with the single amount 100; the
    /// callers add offers and extras by "with".
    /// </summary>
    private static GoldProduct Package(int id, int amount, string price) =>
        new() { Id = new GoldProductId(id), Name = $"gold{id}", Price = price + " EUR", Amounts = [amount] };
}
