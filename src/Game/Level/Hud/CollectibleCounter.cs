namespace Noxa;

/// <summary>How many coins and items of the running events were collected in this level.</summary>
public sealed class CollectibleCounter : Component
{
    public Image CoinImage = null!;
    public Text CoinCounter = null!;
    public Image SpecialItemImage = null!;
    public Text SpecialItemCounter = null!;

    /// <summary>Shows what the level holds, and hides the rest.</summary>
    public void Configure(bool hasCoins, bool hasSpecialItems, SpecialItems.ItemIcon specialItemIcon)
    {
        if (hasSpecialItems) SpecialItemImage.Sprite = InGameIcons.Shipped.GetIcon(specialItemIcon);
        CoinImage.Sprite = InGameIcons.Shipped.GetIcon(
            Game.instance?.CoinType == Switcher.ElementType.Clover ? SpecialItems.ItemIcon.Clover2 : SpecialItems.ItemIcon.SilverCoin);
        SpecialItemImage.Transform.Parent!.SceneObject.Active = hasSpecialItems;
        CoinImage.Transform.Parent!.SceneObject.Active = hasCoins;
        SpecialItemCounter.Value = CoinCounter.Value = "x0";
    }
}
