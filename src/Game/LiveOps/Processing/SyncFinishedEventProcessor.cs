/*
 * Waits, except on the web, for the synchronization service, and after its first success processes
 * the SyncFinished events at once, without waiting for an idle flow, then reports the shop.
 */
using System.Collections;

namespace Noxa;

/// <summary>Acts on what the server has told in the first synchronization of the run.</summary>
public sealed class SyncFinishedEventProcessor : MapEventProcessor
{
    protected override void OnEnable()
    {
        if (!Platform.IsWeb) StartRoutine(Listen());
    }

    private IEnumerator Listen()
    {
        while (Synchronization.instance is null) yield return null;
        var synchronization = Synchronization.instance;
        synchronization.OnSynchronized += OnSyncFinished;
        UntilDisabled(() => synchronization.OnSynchronized -= OnSyncFinished);
    }

    private void OnSyncFinished(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        // A count of 1 is the first success; failures and later successes end here.
        if (result != SynchronizationResult.Finished || successfulSyncCount != 1) return;
        Process(Events.When.SyncFinished, expireRunning: true);
        StateFlow.SwitchToMap.ReportShop();
    }
}
