/*
 * Listens for received rewards while enabled and asks the base class for a pass over the waiting
 * events, after which it reports the shop.
 */
namespace Noxa;

/// <summary>Acts on what a reward code has brought.</summary>
public sealed class OnRewardReceivedEventProcessor : MapEventProcessor
{
    protected override void OnEnable()
    {
        Synchronization.OnRewardReceived += OnRewardReceived;
        UntilDisabled(() => Synchronization.OnRewardReceived -= OnRewardReceived);
    }

    protected override void OnProcessed() => StateFlow.SwitchToMap.ReportShop();

    private void OnRewardReceived(string reward) => ProcessWhenIdle();
}
