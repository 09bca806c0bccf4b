namespace Noxa.StateFlow;

/// <summary>Shows an event for which the server is needed.</summary>
public abstract class EventPopup : InteractivePopup
{
    /// <summary>Takes this popup's place without a connection or without an event.</summary>
    public Action? OnNoInternet;

    protected abstract bool HasEvent { get; }

    public override void Start()
    {
        if (Reachability.instance?.InternetReachable == true && HasEvent) base.Start();
        else if (OnNoInternet is not null) Flow.StartAction(Copy(OnNoInternet), Flow.StartBehavior.ReplaceCurrent);
        else State = ActionState.Ended;
    }
}
