namespace Noxa;

/// <summary>An ad that the player asks for, to get something.</summary>
public sealed class RewardedAdWrapper(IAdNetwork network, string adUnitId, string placeId)
    : AdWrapper(network, adUnitId, placeId, AdType.Rewarded)
{
    protected override string Kind => "rewarded";
}
