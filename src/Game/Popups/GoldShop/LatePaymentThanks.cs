using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Says what became of a payment that was settled long after its purchase, as soon as the map, or the board that it stands beside, has
/// nothing else to say. Until then the next click on that package would only bring the thanks.
/// </summary>
public sealed class LatePaymentThanks : Component
{
    /// <summary>A board also rests between two quick moves.</summary>
    private const float SecondsOfRest = 1;

    private GameBoardController? board;
    private float rest;

    private static bool IsMapAtRest =>
        MapController.IsShown && !MapController.Instance!.IsBusy && MapController.MapTutorialController is not { IsActive: true };

    protected override void Start() => board = GetComponent<GameBoardController>();

    protected override void Update()
    {
        rest = board is { AwaitsPlayer: true } ? rest + Time.DeltaTime : 0;
        if (Flow.instance is not { IsBusy: false } flow || !(board is null ? IsMapAtRest : rest > SecondsOfRest)) return;
        if (PendingPurchases.instance?.TakeSettled() is not { } payment) return;
        var news = DataAsset.Copy(payment.IsRefused ? ActionTemplates.RefusePayment : ActionTemplates.ThankForPurchase);
        news.GoldProductId = payment.Package;
        flow.QueueAction(news);
    }
}
