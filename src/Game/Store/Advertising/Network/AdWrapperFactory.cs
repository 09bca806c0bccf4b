/*
 * Picks the wrapper class for an ad's format; a format without one, such as AdType.Unknown, throws
 * NotSupportedException, so callers never get null.
 */
namespace Noxa;

public static class AdWrapperFactory
{
    public static IAdWrapper Create(IAdNetwork network, string adUnitId, string placeId, AdType adType) => adType switch
    {
        AdType.Rewarded => new RewardedAdWrapper(network, adUnitId, placeId),
        AdType.Interstitial => new InterstitialAdWrapper(network, adUnitId, placeId),
        AdType.RewardedInterstitial => new RewardedInterstitialAdWrapper(network, adUnitId, placeId),
        _ => throw new NotSupportedException("Unknown ad type!"),
    };
}
