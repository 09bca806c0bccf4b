namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId) { }

    void AdSeen(string placement, AdLimits limits) { }

    void AdSeenRewarded30GB(string placement, AdLimits limits) { }

    void AdAvailable(string placement) { }

    /// <summary>An ad was requested.</summary>
    void AdRequested(string placement) { }

    /// <summary>An ad was loaded.</summary>
    void AdLoaded(string placement, string network) { }

    void AdOpen(string placement, AdLimits limits) { }

    void AdClosed(string placement, AdLimits limits) { }

    /// <summary>An ad never told of its end.</summary>
    void AdHanging(string placement, AdLimits limits) { }

    void AdOffered(string placement) { }

    void AdClicked(string placement) { }

    /// <summary>The ad variant of the player.</summary>
    void AdVariant(IReadOnlyDictionary<string, object> parameters) { }

    /// <summary>The player's answer to the app tracking permission.</summary>
    void ATTDecision(ATTDecisionStatus status) { }

    /// <summary>The revenue of one ad impression.</summary>
    void AdRevenue(
        string adPlace, string adNetwork, double revenue, string currency, string adUnit, IReadOnlyDictionary<string,
        string> additionalParameters)
    { }

    /// <summary>The state of the consent management.</summary>
    void TechnicalCMPStatus(string? status1, string? status2, string? tcf, TCFChoice? choice) { }

    /// <summary>An action on the consent popup.</summary>
    void TechnicalCMPPopup(CMPAction action, string status, string? tcf, TCFChoice? choice, string? placement) { }

    /// <summary>Whether data sharing with the attribution service is limited.</summary>
    void LimitDataSharing(bool limit) { }
}
