namespace Noxa.StateFlow;

/// <summary>Offers something for money. In a game that takes none it ends at once.</summary>
public class PaidOfferPopup : InteractivePopup
{
    /// <summary>The event that the offer stands on, if any. It may be sold out or withdrawn while the popup waits in the queue.</summary>
    public EventId? Needs;

    protected virtual bool IsStillOffered => Needs is not { } id || Events.instance?.RunningEvents.GetEvent(id) is not null;

    public override void Start()
    {
        if (Store.TakesMoney && IsStillOffered) base.Start();
        else State = ActionState.Ended;
    }
}
