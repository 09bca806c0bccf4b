using System.Collections;

namespace Noxa;

public sealed class PendingPurchases(IStore store, IRoutineHost routineHost) : IPendingPurchases
{
    /// <summary>The store is ready for the next one only after it has answered.</summary>
    private const float PauseSeconds = 0.5f;

    public static IPendingPurchases? instance;

    private readonly Queue<GoldProductId> settled = [];

    /// <summary>Who asks while payments are being settled waits for the same end: a second chain would find the store busy.</summary>
    private PendingPurchaseCallback? waiting;

    public event Action<GoldProductId>? OnSettled;

    public bool HasPending => store.Pending.Any();

    public bool TryTakeSettled(out GoldProductId package) => settled.TryDequeue(out package);

    public void PurchasePending(PendingPurchaseCallback callback)
    {
        bool isSettling = waiting is not null;
        waiting += callback;
        if (!isSettling) SettleNext();
    }

    private void SettleNext()
    {
        if (!HasPending)
        {
            Finish(PendingPurchaseResult.Success);
            return;
        }
        if (store.IsBusy)
        {
            // What is being bought is pending, too, until it is credited.
            routineHost.HostRoutine(ScheduleNextPendingPurchase());
            return;
        }
        var package = store.Pending.First();
        store.RetryBuyGold(package, result =>
        {
            if (result == Store.BuyResult.Success)
            {
                settled.Enqueue(package);
                OnSettled?.Invoke(package);
                routineHost.HostRoutine(ScheduleNextPendingPurchase());
                return;
            }
            Logger.LogError("Pending Gold Product purchase request failed.");
            Finish(PendingPurchaseResult.Failed);
        });
    }

    private IEnumerator ScheduleNextPendingPurchase()
    {
        yield return Wait.RealSeconds(PauseSeconds);
        SettleNext();
    }

    private void Finish(PendingPurchaseResult result)
    {
        var callbacks = waiting;
        waiting = null;
        callbacks?.Invoke(result);
    }
}
