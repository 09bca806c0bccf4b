namespace Noxa.StateFlow;

/// <summary>Shows an event for which the server is needed, but not for handing out what was won, nor for seeing out what is over.</summary>
public abstract class EventPopup : InteractivePopup
{
    /// <summary>Takes this popup's place without a connection or without an event.</summary>
    public Action? OnNoInternet;

    protected abstract ICollecting? Event { get; }

    private bool CanBeShown => Event is { HasCurrentEvent: true } round
        && (Reachability.instance?.InternetReachable == true || round.IsExpired || round.PendingRewards.Any());

    public override void Start()
    {
        if (CanBeShown) base.Start();
        else if (OnNoInternet is not null) Flow.StartAction(Copy(OnNoInternet), Flow.StartBehavior.ReplaceCurrent);
        else State = ActionState.Ended;
    }
}
