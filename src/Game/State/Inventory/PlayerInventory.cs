/*
 * Passes reads and additions on to State and turns the state's change reports into OnUpdated.
 * ConsumeItem checks the held amount here, then leaves the removal to the session.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>What the player owns, as screens and levels see it.</summary>
public sealed class PlayerInventory : IInventoryStateChangeListener
{
    public delegate void PlayerInventoryUpdatedCallback(ProductId productId);

    public delegate void PlayerInventoryItemConsumedCallback(ProductId productId);

    public static PlayerInventory? instance;

    private readonly ISession Session;
    private readonly IPlayerInventoryState State;

    public PlayerInventory(ISession session, IPlayerInventoryState state)
    {
        (Session, State) = (session, state);
        // The state keeps a single listener, so a second PlayerInventory on it would silence this
        // one.
        state.SetChangeListener(this);
    }

    public event PlayerInventoryUpdatedCallback? OnUpdated;

    /// <summary>An item is being used; the amount changes in a later frame.</summary>
    public event PlayerInventoryItemConsumedCallback? OnItemConsumed;

    public IEnumerable<InventoryItem> AllItems => State.AllItems;

    public void AddItem(Product product, int amount) => State.AddItem(product, amount);

    public int GetItemAmount(ProductId productId) => State.GetItemAmount(productId);

    public void ConsumeItem(ProductId productId, int amount, ConsumeItemCallback callback)
    {
        int held = GetItemAmount(productId);
        // Refused at once, without asking the server or raising OnItemConsumed.
        if (held < amount)
        {
            Logger.LogError($"Trying to remove {amount} of item {productId} but have only {held}");
            callback(ConsumeItemResult.NotEnoughItems);
            return;
        }
        // Raised before the answer, hence also for a request that then fails.
        OnItemConsumed?.Invoke(productId);
        // The amount isn't lowered here, even on success; any result but Finished is passed on as
        // Error.
        Session.RemoveItems(productId, amount, (_, result) =>
            callback(result == Result.Finished ? ConsumeItemResult.Success : ConsumeItemResult.Error));
    }

    public void OnInventoryStateChanged(ProductId productId) => OnUpdated?.Invoke(productId);
}
