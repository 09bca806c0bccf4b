namespace Noxa;

/// <summary>The event in which levels hold things of the season.</summary>
public interface ISpecialItems : ICollecting
{
    SpecialItems.ItemIcon CurrentItemIcon { get; }

    /// <summary>Also without a network, unlike the event itself.</summary>
    bool IsProgressBarEnabled { get; }

    /// <summary>What a won level brings on top; 0 unless that is promised at the moment.</summary>
    int ExtraItemsPromoAmount { get; }
}

public interface ISpecialItemsState : ISpecialItems, ICollectingState
{
    void SetExtraItemsPromo(int timeLeftSeconds, int extraAmount);
}
