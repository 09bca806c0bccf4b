/*
 * Ties the event popup to Coins, with null while no instance exists.
 */
namespace Noxa.StateFlow;

public sealed class CoinsPopup : EventPopup
{
    protected override ICollecting? Event => Coins.instance;
}
