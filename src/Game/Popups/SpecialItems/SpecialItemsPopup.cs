namespace Noxa.StateFlow;

public sealed class SpecialItemsPopup : EventPopup
{
    protected override bool HasEvent => SpecialItems.instance?.HasCurrentEvent == true;
}
