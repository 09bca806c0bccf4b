namespace Noxa;

/// <summary>The wheel of fortune.</summary>
public interface IOrvioFortune
{
    bool IsEnabled { get; }

    /// <summary>The player can turn it now without paying.</summary>
    bool HasFreeSpins { get; }
}

public interface IOrvioFortuneState : IOrvioFortune
{
    /// <summary>A turn was bought and not yet used.</summary>
    bool BoughtFreeSpin { get; set; }

    /// <summary>Lays out the rewards of one of the two wheels.</summary>
    void SetupRewards(bool gold);

    /// <summary>Draws one of the wheel's rewards and gives it to the player; null for an empty wheel.</summary>
    RewardItem? PickReward();
}

/// <summary>Holds the wheel of the run.</summary>
public sealed partial class OrvioFortune
{
    public static IOrvioFortuneState? instance;
}
