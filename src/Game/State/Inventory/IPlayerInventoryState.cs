namespace Noxa;

public interface IPlayerInventoryState
{
    IEnumerable<InventoryItem> AllItems { get; }

    /// <param name="product">Kept only when it is a booster or a one-time item.</param>
    /// <param name="customAmount">How many; 0 for as many as one purchase gives, negative to take some away.</param>
    void AddItem(Product? product, int customAmount);

    int GetItemAmount(ProductId productId);

    /// <summary>Sets the amount as it is, beyond the limit of boosters too.</summary>
    void SetItemAmount(ProductId productId, int amount);

    void SetChangeListener(IInventoryStateChangeListener listener);
}
