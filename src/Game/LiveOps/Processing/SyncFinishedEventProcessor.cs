using System.Collections;

namespace Noxa;

/// <summary>Acts on what the server has told in the first synchronization of the run.</summary>
public sealed class SyncFinishedEventProcessor : MapEventProcessor
{
    private ISynchronization? heard;

    protected override void OnEnable()
    {
        if (!Platform.IsWeb) StartRoutine(Listen());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (heard is not null) heard.OnSynchronized -= OnSyncFinished;
        heard = null;
    }

    private IEnumerator Listen()
    {
        while (Synchronization.instance is null) yield return null;
        heard = Synchronization.instance;
        heard.OnSynchronized += OnSyncFinished;
    }

    private void OnSyncFinished(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        if (result != SynchronizationResult.Finished || successfulSyncCount != 1) return;
        Process(Events.When.SyncFinished, expireRunning: true);
        StateFlow.SwitchToMap.ReportShop();
    }
}
