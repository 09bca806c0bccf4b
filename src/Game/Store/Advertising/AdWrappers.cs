/*
 * Binds an ad unit and a place to one type of ad. AdWrapperFactory picks the class for an AdType,
 * and each class hands its own fixed type to the base constructor, so that GetAdType agrees with
 * the class that was created.
 */
namespace Noxa;

/// <summary>One full-screen ad of an ad network.</summary>
public interface IAdWrapper
{
    string AdUnitId { get; }

    string PlaceId { get; }

    /// <summary>It can be loaded.</summary>
    bool IsAvailable { get; }

    AdType GetAdType();
}

/// <summary>No ad network serves desktop machines, so none of these can ever be loaded.</summary>
public abstract class AdWrapper(string adUnitId, string placeId, AdType type) : IAdWrapper
{
    public string AdUnitId { get; } = adUnitId;

    public string PlaceId { get; } = placeId;

    public bool IsAvailable => false;

    public AdType GetAdType() => type;
}

public sealed class RewardedAdWrapper(string adUnitId, string placeId) : AdWrapper(adUnitId, placeId, AdType.Rewarded);

public sealed class InterstitialAdWrapper(string adUnitId, string placeId) : AdWrapper(adUnitId, placeId, AdType.Interstitial);

public sealed class RewardedInterstitialAdWrapper(string adUnitId, string placeId)
    : AdWrapper(adUnitId, placeId, AdType.RewardedInterstitial);

public static class AdWrapperFactory
{
    /// <summary>
    /// A type without a case ends in a NotSupportedException and not in null, so a new AdType needs
    /// both a wrapper class and a case here.
    /// </summary>
    public static IAdWrapper Create(string adUnitId, string placeId, AdType adType) => adType switch
    {
        AdType.Rewarded => new RewardedAdWrapper(adUnitId, placeId),
        AdType.Interstitial => new InterstitialAdWrapper(adUnitId, placeId),
        AdType.RewardedInterstitial => new RewardedInterstitialAdWrapper(adUnitId, placeId),
        _ => throw new NotSupportedException("Unknown ad type!"),
    };
}
