namespace Noxa;

/// <summary>An ad between two screens, which gives nothing.</summary>
public sealed class InterstitialAdWrapper(IAdNetwork network, string adUnitId, string placeId)
    : AdWrapper(network, adUnitId, placeId, AdType.Interstitial)
{
    protected override string Kind => "interstitial";
}
