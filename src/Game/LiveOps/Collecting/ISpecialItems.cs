namespace Noxa;

/// <summary>The event in which levels hold special items.</summary>
public partial interface ISpecialItems
{
    SpecialItems.ItemIcon CurrentItemIcon { get; }

    /// <summary>Collected since the event began; 0 when none runs.</summary>
    int TotalAmount { get; }

    bool IsActive(Level level, bool isNightmare);
}

public partial interface ISpecialItemsState : ISpecialItems;
