namespace Noxa.StateFlow;

/// <summary>Announces the time in which each win brings more coins, unless that is over by now.</summary>
public sealed class ExtraCoinsPopup : InteractivePopup
{
    public override void Start()
    {
        if (Coins.instance?.ExtraCoinsPromoAmount > 0) base.Start();
        else State = ActionState.Ended;
    }
}
