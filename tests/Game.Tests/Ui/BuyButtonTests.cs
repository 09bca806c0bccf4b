/*
 * Checks what a buy button queues for a player without enough gold: a purchase that may lead to
 * the shop, then the same purchase once more without that detour. The constructor supplies the
 * static Products and Player from an empty store, and the test ends the first purchase by hand to
 * let the second one come up.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

public class BuyButtonTests : GameTest
{
    private readonly InMemoryStatePersistence store = new();
    private readonly BuyProductButton button;

    public BuyButtonTests()
    {
        var products = new Products(store);
        products.Set(ProductId.GrabberHand, ProductCategory.GameBooster, "magicWand", 20, 1, Level.Min, saveImmediately: false);
        Products.instance = products;
        Player.instance = new Player(store, new TimeProvider(),
            new Config("""{"life":{"max":5,"total_max":99,"regeneration_interval_seconds":1800} }"""));
        // The button gets a product, an amount of 3 and a Sale to start, with RunImmediately on so
        // that the test can see it being switched off.
        button = new SceneObject("Buy", new RectTransform()).Enter().Add<BuyProductButton>(it =>
            (it.Product, it.ProductAmount, it.OnBuy, it.RunImmediately) = (ProductId.GrabberHand, 3, new Sale(), true));
        Frames();
    }

    [Fact]
    public void WhoLacksTheGoldIsLedToTheShopAndThenAskedAgain()
    {
        button.BuyProduct();
        // Buying clears the flag.
        Assert.False(button.RunImmediately);
        Frames();
        // What was queued last comes first: the purchase that may lead to the shop.
        Assert.True(((Sale)Flow.CurrentAction!).TryToBuyGold);
        ((Sale)Flow.CurrentAction).IsOver = true;
        // With the first sale over, the second takes its place; it carries the same product and
        // amount but TryToBuyGold is false, so the player isn't sent to the shop again.
        Frames(3);
        Assert.Equal((false, 3, ProductId.GrabberHand),
            Flow.CurrentAction is Sale again ? (again.TryToBuyGold, again.Amount, again.Product) : default);
    }

    private sealed class Sale : FlowAction, IProductBuyPopup
    {
        /// <summary>
        /// Set by the test; until then the sale stays the current action and holds back the one
        /// queued behind it.
        /// </summary>
        public bool IsOver;

        public ProductId Product { get; set; }

        public int Amount { get; set; }

        public Level Level { get; set; }

        public bool Nightmare { get; set; }

        public string PopupName { get; set; } = "";

        public bool TryToBuyGold { get; set; }

        public bool RunImmediately { get; set; }

        public BuyMode BuyMode { get; set; }

        public bool PaysAtOnce => true;

        public override bool IsDone => IsOver;

        public override void Start()
        {
        }
    }
}
