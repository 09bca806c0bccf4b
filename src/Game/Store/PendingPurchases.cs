using System.Collections;

namespace Noxa;

public sealed class PendingPurchases(IStore store, IRoutineHost routineHost) : IPendingPurchases
{
    /// <summary>The store is ready for the next one only after it has answered.</summary>
    private const float PauseSeconds = 0.5f;

    public static IPendingPurchases? instance;

    private readonly List<SettledPayment> settled = [];

    /// <summary>Who asks while payments are being settled waits for the same end: a second chain would find the store busy.</summary>
    private PendingPurchaseCallback? waiting;

    /// <summary>Somebody has come to a try that was under way, and may have found the server better than it did.</summary>
    private bool isAskedAgain;

    public event Action<GoldProductId>? OnSettled;

    public bool HasPending => store.Pending.Any();

    public SettledPayment? TakeSettled(GoldProductId? package = null)
    {
        // Map and board ask in each frame, so nothing may be left behind.
        foreach (var payment in settled)
        {
            if (package is not null && payment.Package != package) continue;
            settled.Remove(payment);
            return payment;
        }
        return null;
    }

    public void PurchasePending(PendingPurchaseCallback callback)
    {
        bool isSettling = waiting is not null;
        waiting += callback;
        isAskedAgain = isSettling;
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
            // Nobody will ever accept a payment that the server refuses. What waits behind it has nothing to do with that.
            if (result is Store.BuyResult.Success or Store.BuyResult.Rejected)
            {
                bool isRefused = result == Store.BuyResult.Rejected;
                settled.Add(new SettledPayment(package, isRefused));
                if (!isRefused) OnSettled?.Invoke(package);
                routineHost.HostRoutine(ScheduleNextPendingPurchase());
                return;
            }
            Logger.LogError("Pending Gold Product purchase request failed.");
            if (!isAskedAgain)
            {
                Finish(PendingPurchaseResult.Failed);
                return;
            }
            isAskedAgain = false;
            routineHost.HostRoutine(ScheduleNextPendingPurchase());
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
