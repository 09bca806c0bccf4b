namespace Noxa;

/// <summary>Shows a thing of the shop that is no product, on the image of its own object.</summary>
public sealed class CustomItemIcon : Component
{
    public CustomItemId CustomItem;

    public void SetIcon(CustomItemId customItem)
    {
        CustomItem = customItem;
        UpdateIcon();
    }

    public void UpdateIcon()
    {
        if (GetComponent<Image>() is not { } icon || Ui.IconData.CustomItems.Get(CustomItem) is not { } item) return;
        if (Ui.IconData.CustomItemIcons.GetSpriteForCustomItem(item.Name) is not { } sprite) return;
        (icon.Sprite, icon.PreserveAspect) = (sprite, true);
    }
}
