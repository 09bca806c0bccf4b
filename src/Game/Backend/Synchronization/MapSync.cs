using System.Collections;

namespace Noxa;

/// <summary>Has a word with the server shortly after the map has opened, when no login is in the way.</summary>
public abstract class MapSync : Component
{
    private const float SecondsAfterEntry = 2;

    protected override void Start() => StartRoutine(WaitAndSync());

    protected abstract void Sync();

    private IEnumerator WaitAndSync()
    {
        yield return Wait.Seconds(SecondsAfterEntry);
        while (Session.instance is { PendingLogin: true }) yield return null;
        Sync();
    }
}

/// <summary>Tells the server what it has missed, and again when it was away and is back.</summary>
public sealed class MobileProgressSync : MapSync
{
    private bool wasAway;

    protected override void OnEnable()
    {
        wasAway = Reachability.instance is { InternetReachable: false };
        Reachability.instance?.OnInternetReachable += OnChecked;
    }

    protected override void OnDisable() => Reachability.instance?.OnInternetReachable -= OnChecked;

    protected override void Sync()
    {
        if (!Platform.IsWeb) Synchronization.instance?.Synchronize(allEvents: false, force: false);
    }

    private void OnChecked(bool isReachable)
    {
        if (isReachable && wasAway) Start();
        wasAway = !isReachable;
    }
}

/// <summary>Asks what the team's members wish for.</summary>
public sealed class RequestCenterSync : MapSync
{
    protected override void Start()
    {
        if (OrvioTeamManager.instance is not { } team) return;
        if (team.SkipSyncOnMap) team.SkipSyncOnMap = false;
        else if (team.IsUnlocked()) base.Start();
    }

    protected override void Sync()
    {
        if (MyProfile.Instance?.IsSetup() == true) Session.instance?.RequestCenter(get: false, ProductId.Invalid, 0, null);
    }
}
