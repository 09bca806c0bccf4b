/*
 * Differs from the base wrapper in asking for the player's agreement, in its log texts, and in
 * handling load outcomes and rewards at once instead of queueing them. Opening, closing and
 * failing to show still go through the base class's queue.
 */
namespace Noxa;

/// <summary>An ad with a reward that comes by itself, so the player must get the chance to refuse it.</summary>
public sealed class RewardedInterstitialAdWrapper(IAdNetwork network, string adUnitId, string placeId)
    : AdWrapper(network, adUnitId, placeId, AdType.RewardedInterstitial)
{
    public override bool NeedsConfirmation => true;

    protected override string Kind => "rewarded interstitial";

    protected override string OpenedText => "HandleRewardedInterstitialAdDidPresent event received";

    protected override string ClosedText => "HandleRewardedInterstitialAdDidDismiss event received";

    /// <summary>
    /// Runs within the network's answer, so IsLoading is false again, or the failure reported,
    /// before that answer returns.
    /// </summary>
    protected override void AfterLoad(Action handle) => handle();

    protected override void LogLoaded()
    {
        Logger.Log("HandleRewardedInterstitialAdLoadCallback loaded successfully for " + PlaceId);
        Logger.Log($"Loaded ad for {PlaceId} from network: {Network}");
    }

    protected override void LogLoadFailure(string error) =>
        Logger.LogError($"HandleRewardedInterstitialAdLoadCallback error for {PlaceId}: {error}");

    protected override string ShowFailureText(string? error) => "HandleRewardedInterstitialAdFailedToPresent event received";

    /// <summary>
    /// Reports without the queue, so ResultAction runs inside the network's own call;
    /// GoogleMobileAdDisplayer queues the result itself before it reaches the game.
    /// </summary>
    protected override void OnEarned(AdReward reward) => Report(
        FormattableString.Invariant($"HandleRewardedInterstitialUserEarnedRewardCallback received {reward.Amount} {reward.Type}"),
        AdResult.Successful);
}
