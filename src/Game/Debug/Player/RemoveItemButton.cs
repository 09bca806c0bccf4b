namespace Noxa;

/// <summary>Takes away all that the player has of a product.</summary>
public sealed class RemoveItemButton : Component
{
    public ProductId Item;

    public void RemoveItem()
    {
        if (PlayerInventory.instance is { } inventory) inventory.ConsumeItem(Item, inventory.GetItemAmount(Item), static _ => { });
    }
}
