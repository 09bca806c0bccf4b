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

/// <summary>
/// Tells the server what it has missed, and again when it was away and is back. One that stumbles is asked again, ever more seldom.
/// </summary>
public sealed class MobileProgressSync : MapSync
{
    private const int FirstPause = 15, LongestPause = 10 * TimePeriod.Minute;

    private bool wasAway;

    protected override void Start()
    {
        base.Start();
        StartRoutine(CatchUp());
    }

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

    private static IEnumerator CatchUp()
    {
        for (int pause = FirstPause, waited = 0; ;)
        {
            yield return Wait.Seconds(FirstPause);
            waited += FirstPause;
            if (Synchronization.instance is not { IsBehind: true } synchronization)
            {
                if (Synchronization.instance?.IsPending() == false) (pause, waited) = (FirstPause, 0);
            }
            else if (waited >= pause)
            {
                (pause, waited) = (Math.Min(2 * pause, LongestPause), 0);
                synchronization.CatchUp();
            }
        }
    }

    private void OnChecked(bool isReachable)
    {
        if (isReachable && wasAway) base.Start();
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
