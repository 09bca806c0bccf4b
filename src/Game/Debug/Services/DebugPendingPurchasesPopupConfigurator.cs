/*
 * Lists the purchases that are still pending, each with a button to retry it. Furnish only places
 * ListRoot; Configure fills it anew from the store.
 */
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugPendingPurchasesPopupConfigurator : PopupConfigurator, IDebugSection
{
    private readonly Stack ListRoot = Column(10);

    /// <summary>
    /// Configure and its rows use both services without a null check and rely on this.
    /// </summary>
    protected override bool CanConfigure => GoldProducts.instance is not null && Store.instance is not null;

    public Node[] Furnish() => [ListRoot, Deed("Deliver again", () => Need(Store.instance).DebugRestorePayments())];

    protected override void Configure(object? action) =>
        ListRoot.Refill(Store.instance!.Pending.Select(PurchaseRow).DefaultIfEmpty(Note("None.")));

    private static Component PurchaseRow(GoldProductId product)
    {
        var row = Row(10, Note(GoldProducts.instance!.Get(product)?.Name ?? $"{product}"));
        return row.Containing(Deed("Retry", () => Store.instance!.RetryBuyGold(product, OnRetried)).Width(150));

        void OnRetried(Store.BuyResult result)
        {
            Logger.Log($"Retry result: {result}");
            Report($"Retry result: {result}");
            // The answer may come when the row is already gone. After any other result the row
            // stays for another try.
            if (result == Store.BuyResult.Success && row.IsAlive()) row.SceneObject.Destroy();
        }
    }
}
