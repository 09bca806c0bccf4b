namespace Noxa;

/// <summary>Things that the player collects in levels while an event runs.</summary>
public interface IEventAmount
{
    /// <summary>Collected, but not yet reported to the server.</summary>
    int LocalAmount { get; }

    /// <summary>Rewards have reached the inventory.</summary>
    bool InventoryHandled { get; set; }

    /// <summary>Counts only while the event runs.</summary>
    void AddLocal(int amount);

    void ClearLocal();

    void UpdateServerAmount(int amount);
}

public partial interface ICoinsState : IEventAmount;

public partial interface ISpecialItemsState : IEventAmount;
