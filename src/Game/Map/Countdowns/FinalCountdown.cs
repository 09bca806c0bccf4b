namespace Noxa;

/// <summary>Turns red once its time is up, and stays so.</summary>
public abstract class FinalCountdown : TimeCountdown
{
    private bool IsDone;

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
        if (IsDone || SecondsToEnd is not < 1) return;
        IsDone = true;
        Colour(Red);
    }
}

public sealed class SpecialBoostersMachineCountdown : FinalCountdown
{
    protected override int? SecondsToEnd => SpecialBoosters.instance?.SecondsToEndOfBM;
}

public sealed class OrvioTeamWeeklyCountdown : FinalCountdown
{
    protected override int? SecondsToEnd => OrvioTeamManager.instance?.WeekEndsInSeconds;
}
