namespace Noxa.StateFlow;

public sealed class CoinsPopup : EventPopup
{
    protected override bool HasEvent => Coins.instance?.HasCurrentEvent == true;
}
