namespace Noxa;

/// <summary>The event in which levels hold coins.</summary>
public partial interface ICoins
{
    Coins.CoinIcon CurrentCoinIcon { get; }

    /// <summary>Collected since the event began; 0 when none runs.</summary>
    int TotalAmount { get; }

    /// <summary>Each won level brings these on top.</summary>
    int ExtraCoinsPromoAmount { get; }

    bool IsActive(Level level, bool isNightmare);

    /// <param name="index">Of the rewards that the event gives.</param>
    bool CollectingForReward(int index);
}

public partial interface ICoinsState : ICoins;
