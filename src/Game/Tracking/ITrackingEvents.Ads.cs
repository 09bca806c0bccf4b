/*
 * Declares the reports about ads and what they earn, and forwards them in TrackingEvents through
 * Tell to each provider. A new report needs both halves: a declaration without its method leaves
 * TrackingEvents short of its interface, and a method without its declaration has nothing to call
 * on a provider. No state is held and no order is checked, so it is up to the caller that, say,
 * AdOpen comes before AdSeen.
 */
namespace Noxa.Backend;

/// <summary>What a place for ads still allows, for reports. −1 stands for what nobody knows.</summary>
/// <param name="AmountMax">Ads within an interval.</param>
/// <param name="AmountLeft">Of these.</param>
/// <param name="LimitMax">Seconds of an interval.</param>
/// <param name="LimitLeft">Until the next one begins.</param>
public readonly record struct AdLimits(int AmountMax, int AmountLeft, int LimitMax, long LimitLeft);

public partial interface ITrackingEvents
{
    void AdAvailable(string placement);

    void AdOffered(string placement);

    void AdClicked(string placement);

    /// <summary>
    /// The limits describe the placement at the time of the call. A default AdLimits holds four
    /// zeros, which reads as no ads left, so a caller who doesn't know a figure must pass −1
    /// explicitly.
    /// </summary>
    void AdOpen(string placement, AdLimits limits);

    void AdSeen(string placement, AdLimits limits);

    void AdSeenRewarded30GB(string placement, AdLimits limits);

    void AdClosed(string placement, AdLimits limits);

    /// <summary>An ad never told of its end.</summary>
    void AdHanging(string placement, AdLimits limits);

    void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId);

    void ExtraMovesObtained(int moves, RewardSource source, ProductId productId);
}

public sealed partial class TrackingEvents
{
    public void AdAvailable(string placement) => Tell(provider => provider.AdAvailable(placement));

    public void AdOffered(string placement) => Tell(provider => provider.AdOffered(placement));

    public void AdClicked(string placement) => Tell(provider => provider.AdClicked(placement));

    /// <summary>
    /// AdLimits is a readonly value type and the lambda holds its own copy, so all providers get
    /// the same figures.
    /// </summary>
    public void AdOpen(string placement, AdLimits limits) => Tell(provider => provider.AdOpen(placement, limits));

    public void AdSeen(string placement, AdLimits limits) => Tell(provider => provider.AdSeen(placement, limits));

    public void AdSeenRewarded30GB(string placement, AdLimits limits) => Tell(provider => provider.AdSeenRewarded30GB(placement, limits));

    public void AdClosed(string placement, AdLimits limits) => Tell(provider => provider.AdClosed(placement, limits));

    public void AdHanging(string placement, AdLimits limits) => Tell(provider => provider.AdHanging(placement, limits));

    public void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId) =>
        Tell(provider => provider.GoldObtainedAdInterstitial(amount, source, productId));

    public void ExtraMovesObtained(int moves, RewardSource source, ProductId productId) =>
        Tell(provider => provider.ExtraMovesObtained(moves, source, productId));
}
