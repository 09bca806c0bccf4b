namespace Noxa;

/// <summary>Tells the player that the game is still on its way to the server. Without a network there is nothing to tell.</summary>
public sealed class MapMobileConnectionIndicator : Component
{
    public SceneObject Frame = null!;

    public static bool StillConnecting() =>
        (Session.instance is not { PendingLogin: false, IsLoggedIn: true } || Synchronization.instance?.IsPending() == true)
        && Reachability.instance is { InternetReachable: true };

    public void CheckConnectionStatus() => Frame.Active = StillConnecting();

    protected override void OnEnable()
    {
        var synchronization = Synchronization.instance;
        synchronization?.OnSynchronized += OnSynchronized;
        UntilDisabled(() => synchronization?.OnSynchronized -= OnSynchronized);
        CheckConnectionStatus();
    }

    /// <summary>After a failure the game goes on trying.</summary>
    private void OnSynchronized(SynchronizationResult result, ErrorCause errorCause, int successfulSyncCount)
    {
        if (result == SynchronizationResult.Finished || errorCause == ErrorCause.NotNeeded) Frame.Active = false;
    }
}
