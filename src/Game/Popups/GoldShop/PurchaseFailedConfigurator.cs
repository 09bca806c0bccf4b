/*
 * Plays the animation through its base class, then makes the close buttons lead on to
 * GoldBuyLatestAction. Configure notes whether that action runs at once or is queued, and OnClose
 * goes by the note.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>After a purchase that went wrong the shop comes back.</summary>
public sealed class PurchaseFailedConfigurator : StorePurchaseResultConfigurator
{
    public GoldBuyLatest? GoldBuyLatestAction;

    private bool runInsteadOfQueue;

    public void OnClose()
    {
        if (runInsteadOfQueue) Actions.CloseThisPopupAndRunAction(GoldBuyLatestAction);
        else Actions.CloseThisPopupAndQueueAction(GoldBuyLatestAction);
    }

    protected override void Configure(object? action)
    {
        base.Configure(action);
        runInsteadOfQueue = action is StorePurchaseResultAction { RunInsteadOfQueue: true };
        ConfigureCloseButtons(OnClose, includeInactive: false);
    }
}
