namespace Noxa.StateFlow;

/// <summary>Offers something for money. In a game that takes none it ends at once.</summary>
public class PaidOfferPopup : InteractivePopup
{
    public override void Start()
    {
        if (Store.TakesMoney) base.Start();
        else State = ActionState.Ended;
    }
}
