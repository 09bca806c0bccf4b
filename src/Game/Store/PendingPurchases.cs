using System.Collections;

namespace Noxa;

public sealed class PendingPurchases(IStore store, IRoutineHost routineHost) : IPendingPurchases
{
    /// <summary>The store is ready for the next one only after it has answered.</summary>
    private const float PauseSeconds = 0.5f;

    public static IPendingPurchases? instance;

    public bool HasPending => store.Pending.Any();

    public void PurchasePending(PendingPurchaseCallback callback)
    {
        if (!HasPending)
        {
            callback(PendingPurchaseResult.Success);
            return;
        }
        store.RetryBuyGold(store.Pending.First(), result =>
        {
            if (result == Store.BuyResult.Success)
            {
                routineHost.HostRoutine(ScheduleNextPendingPurchase(callback));
                return;
            }
            Logger.LogError("Pending Gold Product purchase request failed.");
            callback(PendingPurchaseResult.Failed);
        });
    }

    private IEnumerator ScheduleNextPendingPurchase(PendingPurchaseCallback callback)
    {
        yield return Wait.RealSeconds(PauseSeconds);
        PurchasePending(callback);
    }
}
