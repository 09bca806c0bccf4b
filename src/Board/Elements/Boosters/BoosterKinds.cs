/*
 * Enters the boosters that stand on the board, one factory for each type. The factories ignore the
 * order and no traits are passed, so a new booster starts with just the values its class gives it.
 */
namespace Noxa.Switcher;

/// <summary>Boosters that stand on the board.</summary>
internal static class BoosterKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.BombBooster, _ => new BombBooster());
        catalog.Add(ElementType.DynamiteBooster, _ => new DynamiteBooster());
        catalog.Add(ElementType.MagicTornadoBooster, _ => new MagicTornadoBooster());
        catalog.Add(ElementType.StarBallBooster, _ => new StarBallBooster());
        catalog.Add(ElementType.GoldMixtureBooster, _ => new GoldMixtureBooster());
        catalog.Add(ElementType.WandBooster, _ => new WandBooster());
        catalog.Add(ElementType.TrippleWandBooster, _ => new TrippleWandBooster());
    }
}
