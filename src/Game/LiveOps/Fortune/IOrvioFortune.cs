namespace Noxa;

/// <summary>The wheel of fortune: a coloured one for free spins, and a golden one that comes with a package of gold.</summary>
public interface IOrvioFortune
{
    bool IsEnabled { get; }

    /// <summary>The player can turn it now without paying.</summary>
    bool HasFreeSpins { get; }

    /// <summary>The segments of the wheel that was laid out last, in their order.</summary>
    IReadOnlyList<RewardItem> GetRewards();
}

public interface IOrvioFortuneState : IOrvioFortune
{
    /// <summary>A turn was bought and not yet used.</summary>
    bool BoughtFreeSpin { get; set; }

    /// <summary>Gives one of the two wheels other rewards, for the rest of the run.</summary>
    void SetPool(bool gold, IReadOnlyList<RewardItem> pool);

    /// <summary>Lays out the rewards of one of the two wheels.</summary>
    void SetupRewards(bool gold);

    /// <summary>Draws one of the wheel's rewards and gives it to the player; null for an empty wheel.</summary>
    RewardItem? PickReward();
}
