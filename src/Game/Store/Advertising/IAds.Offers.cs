namespace Noxa;

public delegate void AdPlaceCallback(string placeId);

public enum AdPlaceType
{
    Standard,
    RewardForAd30GB,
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
