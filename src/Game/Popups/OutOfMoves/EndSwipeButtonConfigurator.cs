using System.Numerics;
using Noxa.Design;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa;

/// <summary>Offers a package of extra moves with all that comes with it.</summary>
public sealed class EndSwipeButtonConfigurator : Component
{
    private const int Coin = 5000, Clover = 5001;
    private const float ThingSize = 72;

    /// <summary>Show what comes beside the moves: one frame for each number of things.</summary>
    public ProductIconHolderFrameConfigurator[] Things = [];

    /// <summary>Names what is on offer.</summary>
    public LocalizedText? Title;
    public BuyProductButton? Button;

    public Stack? Content;

    /// <summary>The moves, and beside them what comes along.</summary>
    public Stack? Goods;

    /// <summary>The package.</summary>
    public ProductId EndSwipe;

    /// <summary>The coins of the level may be clovers.</summary>
    public static CustomItemId GetUpdatedCoinsCustomId() => new(Game.instance?.CoinType == ElementType.Clover ? Clover : Coin);

    /// <summary>On a narrow card everything is smaller, and the things stand below the moves.</summary>
    public void Narrow(float share)
    {
        if (!Content.IsAlive() || !Goods.IsAlive()) return;
        Content.Height(Content.RectTransform.Size.Y + ThingSize).Transform.LocalScale = new Vector3(share);
        Goods.Height(Goods.RectTransform.Size.Y + ThingSize).IsColumn = true;
        foreach (var thing in Things.SelectMany(frame => frame.IconHolders))
            thing.Size(ThingSize, ThingSize).Icon.IconHolder!.Transform.Size(ThingSize, ThingSize);
    }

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
        Title.Say((products, others) switch
        {
            ([], []) => "popup.out_of_moves.moves",
            ([var star], []) when star == ProductId.StellarField => "popup.out_of_moves.moves_and_star",
            _ => "popup.out_of_moves.moves_and_bonus",
        });
        if (Products.instance?.Get(EndSwipe) is { } package && GetComponent<TooltipController>()?.TooltipObject is { } tip)
            tip.GetComponentInChildren<LocalizedText>(includeInactive: true).Say(ProductHelper.DescriptionKey(package));
        if (!Button.IsAlive()) return;
        Button.Product = EndSwipe;
        (Button.PopupName, Button.Level, Button.Nightmare) = ("OutOfMovesPopup", Game.instance!.CurrentLevel, Game.instance.IsNightmare);
        Button.Configure(external: true);
    }
}
