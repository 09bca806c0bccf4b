using Noxa.Design;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa;

/// <summary>Offers a package of extra moves with all that comes with it.</summary>
public sealed class EndSwipeButtonConfigurator : Component
{
    private const int Coin = 5000, Clover = 5001;

    /// <summary>Show what comes beside the moves: one frame for each number of things.</summary>
    public ProductIconHolderFrameConfigurator[] Things = [];

    /// <summary>Names what is on offer.</summary>
    public LocalizedText? Title;
    public BuyProductButton? Button;

    /// <summary>Shrinks when the card is narrow.</summary>
    public Transform? Content;

    /// <summary>The package.</summary>
    public ProductId EndSwipe;

    /// <summary>The coins of the level may be clovers.</summary>
    public static CustomItemId GetUpdatedCoinsCustomId() => new(Game.instance?.CoinType == ElementType.Clover ? Clover : Coin);

    public void Configure()
    {
        if (EndSwipe == ProductId.Invalid) return;
        ProductId[] products = [.. EndSwipeToProductsMap.Shipped.GetProductForEndSwipe(EndSwipe)];
        CustomItemId[] others = [.. EndSwipeToProductsMap.Shipped.GetCustomItemForEndSwipe(EndSwipe)
            .Select(item => item.Id is Coin or Clover ? GetUpdatedCoinsCustomId() : item)];
        foreach (var frame in Things)
        {
            (frame.Products, frame.CustomItems) = (products, others);
            frame.Configure();
        }
        Title.Say(products.Length + others.Length > 0 ? "popup.out_of_moves.moves_and_bonus" : "popup.out_of_moves.moves");
        if (Products.instance?.Get(EndSwipe) is { } package && GetComponent<TooltipController>()?.TooltipObject is { } tip)
            tip.GetComponentInChildren<LocalizedText>(includeInactive: true).Say(ProductHelper.DescriptionKey(package));
        if (!Button.IsAlive()) return;
        Button.Product = EndSwipe;
        (Button.PopupName, Button.Level, Button.Nightmare) = ("OutOfMovesPopup", Game.instance!.CurrentLevel, Game.instance.IsNightmare);
        Button.Configure(external: true);
    }
}
