namespace Noxa;

/// <summary>Tells the player that the game is still on its way to the server. Without a network there is nothing to tell.</summary>
public sealed class MapMobileConnectionIndicator : Component
{
    public SceneObject Frame = null!;

    private ISynchronization? heard;

    public static bool StillConnecting() =>
        (Session.instance is not { PendingLogin: false, IsLoggedIn: true } || Synchronization.instance?.IsPending() == true)
        && Reachability.instance is { InternetReachable: true };

    public void CheckConnectionStatus()
    {
        Frame.Active = StillConnecting();
        if (!Frame.Active || heard is not null || Synchronization.instance is null) return;
        heard = Synchronization.instance;
        heard.OnSynchronized += OnSynchronized;
    }

    protected override void OnEnable() => CheckConnectionStatus();

    protected override void OnDisable() => StopListening();

    /// <summary>After a failure the game goes on trying.</summary>
    private void OnSynchronized(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        if (result != SynchronizationResult.Finished) return;
        Frame.Active = false;
        StopListening();
    }

    private void StopListening()
    {
        if (heard is not null) heard.OnSynchronized -= OnSynchronized;
        heard = null;
    }
}
