/*
 * Enters the keys and the mutual locks in the catalog, each with a factory and the traits that
 * rule its cell. Param carries the number of triggers for those that take one; the others have
 * their count fixed in the class.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Keys, and locks that are no covers.</summary>
internal static class LockKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Blackberry, _ => new Blackberry());
        catalog.Add(ElementType.Bottle, order => new Bottle(order.Param), BlocksPosition | NoTileUnderneath);
        catalog.Add(ElementType.LemonJuiceCup, order => new LemonJuiceCup(order.Param), BlocksPosition | NoTileUnderneath);
        catalog.Add(ElementType.FrozenStar, _ => new FrozenStar(), Solid);
        catalog.Add(ElementType.MagicKey, order => new MagicKey(order.Param), Solid);
        catalog.Add(ElementType.MiniGolfBall, _ => new MiniGolfBall(), Solid | BlocksTilesOnRemoval | NoTileOnRemoval);
        catalog.Add(ElementType.ChocolateTile, _ => new ChocolateTile());

        catalog.Add(ElementType.Compass, _ => new Compass(), Solid);
        catalog.Add(ElementType.FuturisticPanel, _ => new FuturisticPanel(), Solid | BlocksTilesOnRemoval);
        catalog.Add(ElementType.Firefly, _ => new Firefly(), BlocksPosition | NoTileUnderneath | NotCollectedByGold);
        // Carries no tile trait, because PizzaSlice answers for the tile under it itself and the
        // answer changes when the last slice is earned.
        catalog.Add(ElementType.PizzaSlice, _ => new PizzaSlice(), BlocksPosition);
        // Param is the number of candies; Seed is handed on to every copy.
        catalog.Add(ElementType.FrogPlate, order => new FrogPlate(order.Param, order.Seed), Solid);
    }
}
