using Noxa.StateFlow;

namespace Noxa;

/// <summary>Thanks for a payment that was credited long after its purchase, as soon as the map has nothing else to say.</summary>
public sealed class LatePaymentThanks : Component
{
    public StorePurchaseResultAction Thanks = null!;

    private static bool IsMapAtRest =>
        MapController.IsShown && !MapController.Instance!.IsBusy && MapController.MapTutorialController is not { IsActive: true };

    protected override void Update()
    {
        if (Flow.instance is not { IsBusy: false } flow || !IsMapAtRest) return;
        if (PendingPurchases.instance is not { } payments || !payments.TryTakeSettled(out var package)) return;
        var thanks = DataAsset.Copy(Thanks);
        thanks.GoldProductId = package;
        flow.QueueAction(thanks);
    }
}
