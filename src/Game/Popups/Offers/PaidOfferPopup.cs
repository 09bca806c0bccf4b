using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>Offers something for money. In a game that takes none it ends at once.</summary>
public class PaidOfferPopup : InteractivePopup
{
    /// <summary>The event that the offer stands on, if any. It may be sold out or withdrawn while the popup waits in the queue.</summary>
    public EventId? Needs;

    private LongEvent? offer;

    protected virtual bool IsStillOffered => Needs is null || offer is not null;

    public override void Start()
    {
        if (Needs is { } id) offer = Events.instance?.RunningEvents.GetEvent(id)?.Event as LongEvent;
        if (Store.TakesMoney && IsStillOffered) base.Start();
        else State = ActionState.Ended;
    }

    /// <summary>What is over while the player looks at it can't be had any more.</summary>
    public override void Update()
    {
        if (offer is { Expired: true }) Close();
        base.Update();
    }
}
