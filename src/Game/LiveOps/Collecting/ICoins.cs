namespace Noxa;

/// <summary>The event in which levels hold coins.</summary>
public interface ICoins : ICollecting
{
    Coins.CoinIcon CurrentCoinIcon { get; }

    /// <summary>The pictures of the gifts, one for each requirement.</summary>
    IReadOnlyList<string> GiftIcons { get; }

    /// <summary>Each won level brings these on top.</summary>
    int ExtraCoinsPromoAmount { get; }

    /// <summary>How long it does so.</summary>
    SimpleTimer ExtraCoinsTimer { get; }

    /// <summary>The last coins of a round that the server has ended were seen flying already.</summary>
    bool AnimationPlayed { get; }
}

public interface ICoinsState : ICoins, ICollectingState
{
    void SetExtraCoinsPromo(float timeLeftSeconds, int extraAmount);

    void SetCollectingEndedOnCoinsEnd(bool state);
}
