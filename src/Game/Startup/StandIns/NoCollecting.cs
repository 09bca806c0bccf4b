namespace Noxa;

/// <summary>No event runs, so there is nothing to collect.</summary>
internal sealed class NoCollecting : ICoinsState, ISpecialItemsState
{
    public int LocalAmount => 0;

    public bool InventoryHandled { get; set; }

    public void AddLocal(int amount)
    {
    }

    public void ClearLocal()
    {
    }

    public void UpdateServerAmount(int amount)
    {
    }
}
