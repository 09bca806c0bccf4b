/*
 * Checks how the gold shop combines its own products with platform prices and with the setup sent
 * by the server. The first test updates a product and reads the prices back in two languages. The
 * second sends an event through the processor, then opens a new shop on the same store to see what
 * was kept.
 */
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa.Tests;

public class GoldProductsTests : TestRun
{
    private readonly InMemoryStatePersistence store = new();

    /// <summary>The price before the discount follows the platform's price; a gift has none that could be worked out.</summary>
    [Theory]
    [InlineData("en", 20, "9.99 USD", "4.00 EUR", "5.00 EUR")]
    [InlineData("de", 20, "9.99 USD", "4,00 EUR", "5,00 EUR")]
    [InlineData("en", 20, "", "4.00 EUR", "")]
    [InlineData("en", 0, "9.99 USD", "4.00 EUR", "9.99 USD")]
    [InlineData("en", 100, "9.99 USD", "4.00 EUR", "9.99 USD")]
    public void PackagesTakeOverThePricesOfThePlatform(string language, int discount, string oldPrice, string price, string reduced)
    {
        Resources["Languages"] = """{"en":"English","de":"Deutsch"}""";
        Language.instance = new Language(new PlayerPrefsWrapper()) { CurrentLang = language };
        var shop = new GoldProducts(store);
        var id = new GoldProductId(7);
        shop.Set(id, new GoldProduct { Id = id, Name = "gold7", Discount = discount, OldPrice = oldPrice });
        // With 20 percent off, a price of 4 gives 4 / (1 - 0.2) = 5 before the discount. At 0 the
        // old price stays, at 100 the division would be by zero and it stays too, and an empty one
        // remains empty.
        shop.Update(id, 4, "EUR", available: true);
        Assert.Equal((price, reduced), (shop.Get(id)!.Price, shop.Get(id)!.OldPrice));
        // The text of the price follows the language in force when it is read, so no second update
        // is needed after the switch.
        Language.instance.CurrentLang = language == "en" ? "de" : "en";
        Assert.Equal(language == "en" ? "4,00 EUR" : "4.00 EUR", shop.Get(id)!.Price);
        shop.Update(id, 4, "EUR", available: false);
        Assert.Null(shop.Get(id));
    }

    /// <summary>The server's event reaches the shop on the map and holds over a restart, broken entries included.</summary>
    [Fact]
    public void TheServerSetsUpTheShopForLater()
    {
        var shop = new GoldProducts(store);
        // The processor is not handed the shop, so the event can reach it only through this static
        // instance.
        GoldProducts.instance = shop;
        var map = new EventToActionMap { Map = [new(EventId.GoldProductsSetup, new IgnoreEventAction())] };
        Assert.True(new EventProcessor(new Flow(Recorder.Of<IRoutineHost>()), map)
            .ProcessEvent(Event.Create(EventId.GoldProductsSetup, JsonNode.Parse("""
            {"goldProducts":[3,4],
             "layout":{"layout":[{"goldProductId":5,"type":"normal","layout":"long"},{"goldProductId":7,"type":"odd"}],
                       "versionAndroid":"1.2"} }
            """))));
        // The new shop shares nothing with the first but the store.
        shop = new GoldProducts(store);
        var id = new GoldProductId(7);
        shop.Set(id, new GoldProduct { Id = id, Name = "gold7" });
        Assert.Equal([3, 4], shop.GetRecommendedProducts(isPayingUser: true).Select(product => product.Id));
        // Both layout entries count, even the one of type odd, and their ids 5 and 7 form the
        // variant. Only product 7 has been set, so one is available.
        Assert.Equal((2, 1, 99, "OSHOP_5_7", "1.2"),
            (shop.GetRecommendedLayout().Count, shop.CountAvailable(), shop.GetDisplayRowsForLayout(),
                shop.GetVariant(), shop.GetVersion()?.ToString()));
    }
}
