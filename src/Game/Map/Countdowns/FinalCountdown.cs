using System.Collections;

namespace Noxa;

/// <summary>Turns red once its time is up, and stays so.</summary>
public abstract class FinalCountdown : TimeCountdown
{
    private bool IsDone, hasRun;

    /// <summary>None while nobody knows.</summary>
    protected abstract int? SecondsToEnd { get; }

    public sealed override float GetTimeLeft() => Math.Max(0, SecondsToEnd ?? 0);

    public sealed override bool CanUpdate() => SecondsToEnd is not null;

    protected override void Start()
    {
        if (CanUpdate()) Refresh();
    }

    protected sealed override void Tick()
    {
        base.Tick();
        hasRun |= SecondsToEnd > 0;
        if (IsDone || SecondsToEnd is not < 1) return;
        IsDone = true;
        Colour(Red);
        if (hasRun) OnSeenEnd();
    }

    /// <summary>The time has run out before the player's eyes.</summary>
    protected virtual void OnSeenEnd()
    {
    }
}

public sealed class SpecialBoostersMachineCountdown : FinalCountdown
{
    protected override int? SecondsToEnd => SpecialBoosters.instance?.SecondsToEndOfBM;
}

public sealed class OrvioTeamWeeklyCountdown : FinalCountdown
{
    /// <summary>The server's clock need not be this one.</summary>
    private const float SecondsToResults = 2;

    protected override int? SecondsToEnd => OrvioTeamManager.instance?.WeekEndsInSeconds;

    protected override void OnSeenEnd() => StartRoutine(MakeWayForResults());

    /// <summary>They come as news, which the map shows once no popup is open.</summary>
    private IEnumerator MakeWayForResults()
    {
        yield return Wait.RealSeconds(SecondsToResults);
        if (Synchronization.instance is not { } synchronization) yield break;
        while (synchronization.IsPending()) yield return null;
        synchronization.Synchronize(allEvents: true, force: true);
        while (synchronization.IsPending()) yield return null;
        if (Events.instance?.HasEvent(EventId.OrvioTeam) == true) this.Actions().CloseThisPopup();
    }
}
