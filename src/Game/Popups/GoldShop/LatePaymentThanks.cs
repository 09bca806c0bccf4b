using Noxa.StateFlow;

namespace Noxa;

/// <summary>Says what became of a payment that was settled long after its purchase, as soon as the map has nothing else to say.</summary>
public sealed class LatePaymentThanks : Component
{
    public StorePurchaseResultAction Thanks = null!, Refusal = null!;

    private static bool IsMapAtRest =>
        MapController.IsShown && !MapController.Instance!.IsBusy && MapController.MapTutorialController is not { IsActive: true };

    protected override void Update()
    {
        if (Flow.instance is not { IsBusy: false } flow || !IsMapAtRest) return;
        if (PendingPurchases.instance?.TakeSettled() is not { } payment) return;
        var news = DataAsset.Copy(payment.IsRefused ? Refusal : Thanks);
        news.GoldProductId = payment.Package;
        flow.QueueAction(news);
    }
}
