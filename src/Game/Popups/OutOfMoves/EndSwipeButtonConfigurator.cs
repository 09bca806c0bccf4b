using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa;

/// <summary>Offers a package of extra moves with all that comes with it.</summary>
public sealed class EndSwipeButtonConfigurator : Component
{
    private const int Coin = 5000, Clover = 5001;

    /// <summary>Places for what comes beside the moves.</summary>
    public Image[] Things = [];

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
        var things = new List<Sprite?>();
        foreach (var product in EndSwipeToProductsMap.Shipped.GetProductForEndSwipe(EndSwipe))
            things.Add(IconData.Products.GetSprite(Products.instance?.Get(product)?.Name));
        foreach (var item in EndSwipeToProductsMap.Shipped.GetCustomItemForEndSwipe(EndSwipe))
        {
            var shown = item.Id is Coin or Clover ? GetUpdatedCoinsCustomId() : item;
            if (IconData.CustomItems.Get(shown) is { } custom) things.Add(IconData.CustomItemIcons.GetSpriteForCustomItem(custom.Name));
        }
        Show(things);
        Title.Say(things.Count > 0 ? "popup.out_of_moves.moves_and_bonus" : "popup.out_of_moves.moves");
        if (!Button.IsAlive()) return;
        Button.Product = EndSwipe;
        (Button.PopupName, Button.Level, Button.Nightmare) = ("OutOfMovesPopup", Game.instance!.CurrentLevel, Game.instance.IsNightmare);
        Button.Configure(external: true);
    }

    private void Show(List<Sprite?> things)
    {
        // The more there is, the smaller it gets.
        float size = things.Count switch { < 2 => 84, 2 => 60, _ => 48 };
        for (int i = 0; i < Things.Length; i++)
        {
            Things[i].SceneObject.Active = i < things.Count;
            if (i >= things.Count) continue;
            (Things[i].Sprite, Things[i].RectTransform.SizeDelta) = (things[i], new System.Numerics.Vector2(size));
        }
    }
}
