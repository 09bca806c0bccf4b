namespace Noxa;

/// <summary>The event in which levels hold things of the season.</summary>
public interface ISpecialItems : ICollecting
{
    SpecialItems.ItemIcon CurrentItemIcon { get; }

    /// <summary>Also without a network, unlike the event itself.</summary>
    bool IsProgressBarEnabled { get; }
}

public interface ISpecialItemsState : ISpecialItems, ICollectingState;
