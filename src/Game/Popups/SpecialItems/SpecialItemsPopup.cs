/*
 * Has EventPopup work on SpecialItems.instance, read anew at each access.
 */
namespace Noxa.StateFlow;

public sealed class SpecialItemsPopup : EventPopup
{
    protected override ICollecting? Event => SpecialItems.instance;
}
