using Noxa.Engine;

namespace Noxa.Gallery;

/// <summary>A player who has come some way, so that what depends on one has something to show.</summary>
internal static class Visitor
{
    public static void Enter()
    {
        var data = JsonNode.Parse(Machine.Texts.Read("InitialData")!);
        var store = new InMemoryStatePersistence();
        var products = new Products(store);
        foreach (var product in data["products"])
            products.Set(new ProductId(product["id"].AsInt), (ProductCategory)product["category"].AsInt, product["name"].AsText, product["price"].AsInt,
                product["amount"].AsInt, new Level(Math.Max(1, product["levelId"].AsInt)), saveImmediately: false);
        Products.instance = products;

        var packages = new GoldProducts(store);
        int discount = 0;
        foreach (var package in data["goldProducts"])
        {
            var id = new GoldProductId(package["id"].AsInt);
            packages.Set(id, new GoldProduct
            {
                Id = id,
                Name = package["gpsName"].AsText,
                Price = package["price"].AsText,
                OldPrice = discount > 0 ? "14.99 EUR" : "",
                Discount = discount,
                BestOffer = discount > 10,
                Amounts = [.. package["amount"].Select(amount => amount.AsInt)],
            });
            discount += 10;
        }
        GoldProducts.instance = packages;

        var inventory = new PlayerInventoryState(store, backup: null);
        inventory.SetItemAmount(ProductId.GrabberHand, 3);
        inventory.SetItemAmount(ProductId.Shuffle, 12);
        PlayerInventory.instance = new PlayerInventory(null!, inventory);
        Player.instance = new Player(store, new TimeProvider(), new Config(Machine.Texts.Read("config")!));
    }
}
