namespace Noxa;

public delegate void AdPlaceCallback(string placeId);

public enum AdPlaceType
{
    Standard,
    RewardForAd30GB,
}

/// <summary>Shows the ads of some places.</summary>
public partial interface IAdDisplayer
{
    void PreloadAd(string place);

    bool IsReady(string place);
}

public partial interface IAds
{
    event AdPlaceCallback? OnAfterAdClosed;

    event AdPlaceCallback? OnAdLoadFailed;

    /// <summary>Who can show an ad of the place now; none when there is nobody or the player has seen enough.</summary>
    IAdDisplayer? GetAdDisplayer(string placeId, bool ignoreMaxOffers, bool ignoreMaxStarts);

    /// <summary>The player has not agreed to ads, but may be asked again.</summary>
    bool CanRetriggerCMP(string placeId);
}
