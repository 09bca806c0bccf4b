using System.Collections;

namespace Noxa;

/// <summary>Tells the server what it has missed, shortly after the map has opened.</summary>
public sealed class MobileProgressSync : Component
{
    private const float SecondsAfterEntry = 2;

    protected override void Start() => StartRoutine(SyncProgress());

    private static IEnumerator SyncProgress()
    {
        yield return Wait.Seconds(SecondsAfterEntry);
        if (Platform.IsWeb || Synchronization.instance is not { } synchronization) yield break;
        while (Session.instance is { PendingLogin: true }) yield return null;
        synchronization.Synchronize(allEvents: false, force: false);
    }
}
