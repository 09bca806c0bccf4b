namespace Noxa;

public enum AdType
{
    Unknown = -1,
    Rewarded = 0,
    Interstitial = 1,
    RewardedInterstitial = 2,
}

public enum AdResult
{
    Failure = 0,
    Closed = 1,
    Open = 2,

    /// <summary>The reward is earned; the ad may still be on the screen, and reports its end as well.</summary>
    Successful = 3,
}

/// <summary>Shows the ads of some places.</summary>
public interface IAdDisplayer
{
    event AdPlaceCallback? OnAdWatchCompleted;

    event AdPlaceCallback? OnAfterAdClosed;

    event AdPlaceCallback? OnAdLoadFailed;

    bool HasPlace(string place);

    bool CanPreload(string place);

    void PreloadAd(string place);

    bool IsReady(string place);

    /// <param name="place">Whose ad to show.</param>
    /// <param name="callback">Called for each thing that happens to the ad, on the main thread.</param>
    void PlayAd(string place, Action<AdResult> callback);

    /// <summary>
    /// Nobody waits any more for the ad that was to be played. One that has not begun shall not come over whatever the player does next.
    /// </summary>
    /// <returns>Whether it is gone unseen; never where that can't be told.</returns>
    bool Withdraw(string place) => false;

    AdType GetAdType(string place);

    /// <summary>The player has to agree before the ad starts.</summary>
    bool NeedsConfirmation(string place);

    /// <summary>Who serves the place's ad.</summary>
    string GetNetwork(string place);

    /// <summary>Who served the last ad.</summary>
    string? GetRecentAdapter();

    string? GetRecentPlace();
}
