/*
 * Passes reports about adverts, their revenue and the player's privacy choices on to the tracking
 * providers. A method wraps its arguments in a lambda and gives it to Tell, which supplies the
 * provider; the lambda then makes the call of the same name with the same arguments. Nothing is
 * checked, counted or stored here, so the order of an advert's steps is entirely up to the caller.
 */
namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// Separate from GoldObtained although the arguments match: neither calls the other, so a
    /// caller that wants both reports must make both calls.
    /// </summary>
    public void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.GoldObtainedAdInterstitial(amount, source, productId));

    public void AdSeen(string placement, AdLimits limits) => Tell(provider => provider.AdSeen(placement, limits));

    public void AdSeenRewarded30GB(string placement, AdLimits limits) => Tell(provider => provider.AdSeenRewarded30GB(placement, limits));

    public void AdAvailable(string placement) => Tell(provider => provider.AdAvailable(placement));

    public void AdRequested(string placement) => Tell(provider => provider.AdRequested(placement));

    public void AdLoaded(string placement, string network) => Tell(provider => provider.AdLoaded(placement, network));

    public void AdOpen(string placement, AdLimits limits) => Tell(provider => provider.AdOpen(placement, limits));

    public void AdClosed(string placement, AdLimits limits) => Tell(provider => provider.AdClosed(placement, limits));

    public void AdHanging(string placement, AdLimits limits) => Tell(provider => provider.AdHanging(placement, limits));

    public void AdOffered(string placement) => Tell(provider => provider.AdOffered(placement));

    public void AdClicked(string placement) => Tell(provider => provider.AdClicked(placement));

    /// <summary>
    /// The dictionary is handed on by reference, not copied, so a provider sees the caller's own
    /// instance.
    /// </summary>
    public void AdVariant(IReadOnlyDictionary<string, object> parameters) => Tell(provider => provider.AdVariant(parameters));

    public void ATTDecision(ATTDecisionStatus status) => Tell(provider => provider.ATTDecision(status));

    /// <summary>
    /// Revenue goes out in the given currency without conversion, and the four text arguments can
    /// be swapped without a compile error.
    /// </summary>
    public void AdRevenue(
        string adPlace, string adNetwork, double revenue, string currency, string adUnit, IReadOnlyDictionary<string,
        string> additionalParameters) =>
        Tell(provider => provider.AdRevenue(adPlace, adNetwork, revenue, currency, adUnit, additionalParameters));

    /// <summary>
    /// A null status, text or choice is passed on as null, not replaced by a default.
    /// </summary>
    public void TechnicalCMPStatus(string? status1, string? status2, string? tcf, TCFChoice? choice) =>
        Tell(provider => provider.TechnicalCMPStatus(status1, status2, tcf, choice));

    public void TechnicalCMPPopup(CMPAction action, string status, string? tcf, TCFChoice? choice, string? placement) =>
        Tell(provider => provider.TechnicalCMPPopup(action, status, tcf, choice, placement));

    public void LimitDataSharing(bool limit) => Tell(provider => provider.LimitDataSharing(limit));
}
