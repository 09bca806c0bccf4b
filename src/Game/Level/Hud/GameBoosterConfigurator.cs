using System.Globalization;

namespace Noxa;

/// <summary>A booster with two buttons: one uses it, the other sells more when none is left.</summary>
public sealed class GameBoosterConfigurator : Component
{
    public BuyProductButton BuyButton = null!;
    public Button UseButton = null!;
    public Text Counter = null!;
    public ProductId Product = ProductId.Invalid;

    /// <summary>Levels before the product's own don't show it.</summary>
    public void Configure(Level level)
    {
        SceneObject.Active = Products.instance?.Get(Product) is { } product && level.ToInt() >= product.Level.ToInt();
        if (!SceneObject.Active) return;
        int held = PlayerInventory.instance?.GetItemAmount(Product) ?? 0;
        Counter.Value = held.ToString(CultureInfo.InvariantCulture);
        UseButton.Interactable = held > 0;
        BuyButton.Product = Product;
        BuyButton.Configure(external: true);
        BuyButton.SceneObject.Active = held < 1;
    }
}
