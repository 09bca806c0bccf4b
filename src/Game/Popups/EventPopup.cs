namespace Noxa.StateFlow;

/// <summary>Shows an event for which the server is needed, but not for handing out what was won, nor for seeing out what is over.</summary>
public abstract class EventPopup : InteractivePopup
{
    /// <summary>Takes this popup's place without a connection. An event that is over by now has nothing more to say.</summary>
    public Action? OnNoInternet;

    /// <summary>The map's counters wait for each reward.</summary>
    public override bool IsOwed => Event is { HasCurrentEvent: true } round && round.PendingRewards.Any();

    protected abstract ICollecting? Event { get; }

    private static bool IsOnline => Reachability.instance?.InternetReachable == true;

    private bool CanBeShown => Event is { HasCurrentEvent: true } round && (IsOnline || round.IsExpired || round.PendingRewards.Any());

    public override void Start()
    {
        if (CanBeShown) base.Start();
        else if (OnNoInternet is not null && !IsOnline) Flow.StartAction(Copy(OnNoInternet), Flow.StartBehavior.ReplaceCurrent);
        else State = ActionState.Ended;
    }
}
