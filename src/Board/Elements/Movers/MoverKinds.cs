/*
 * Registers the self-moving elements in the catalog. Each entry joins a type to a factory and to
 * the traits that say how the element affects its cell and the gold tiles. The factories build a
 * new object for each order, because the elements keep their own state. Those that need a count
 * take it from order.Param.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Elements that move by themselves.</summary>
internal static class MoverKinds
{
    /// <summary>
    /// Shared by the movers that occupy their cell and keep gold out of it; entries add further
    /// flags with a bitwise or, so a change here reaches every entry that names it.
    /// </summary>
    private const ElementTraits StandsAndStopsGold = BlocksPosition | BlocksTiles;

    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Armadillo, _ => new Armadillo(), Solid);
        catalog.Add(ElementType.Parrot, _ => new Parrot(), StandsAndStopsGold);
        catalog.Add(ElementType.Scarab, _ => new Scarab(), StandsAndStopsGold);
        catalog.Add(ElementType.Bat, _ => new Bat(), BlocksPosition | NoTileUnderneath);
        catalog.Add(ElementType.Bow, _ => new Bow(), StandsAndStopsGold);
        catalog.Add(ElementType.HangGlider, _ => new HangGlider(), Solid | BlocksTilesOnRemoval | NoTileOnRemoval);
        // Unlike most entries here it names no BlocksPosition, and neither does FlyingBus; both
        // carry BlocksTiles and NoTileUnderneath instead.
        catalog.Add(
            ElementType.HotAirBalloon, order => new HotAirBalloon(order.Param), BlocksTiles | BlocksTilesOnRemoval | NoTileUnderneath);
        catalog.Add(ElementType.Basketball, order => new Basketball(order.Param), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Boomerang, _ => new Boomerang(), StandsAndStopsGold);
        catalog.Add(ElementType.Mouse, _ => new Mouse(), StandsAndStopsGold);

        catalog.Add(ElementType.Ant, _ => new Ant(), StandsAndStopsGold | BlocksTilesOnRemoval | DestroysGoldTile);
        // Both types build a Bee, so a change to that class or to these traits affects the
        // dragonfly too.
        catalog.Add([ElementType.Bee, ElementType.DragonFly], _ => new Bee(), StandsAndStopsGold | NoTileOnRemoval);
        catalog.Add(ElementType.NightmareGhost, _ => new NightmareGhost(), StandsAndStopsGold | NoTileOnRemoval);
        catalog.Add(ElementType.Ladybug, order => new Ladybug(order.Param), StandsAndStopsGold);
        catalog.Add(ElementType.Frog, _ => new Frog(), StandsAndStopsGold);
        catalog.Add(ElementType.GingerHouse, order => new GingerHouse(order.Param), StandsAndStopsGold);

        catalog.Add(ElementType.Gorilla, _ => new Gorilla(), StandsAndStopsGold);
        catalog.Add(ElementType.Ufo, order => new Ufo(order.Param), StandsAndStopsGold);
        catalog.Add(ElementType.FlyingBus, order => new FlyingBus(order.Param), BlocksTiles | NoTileUnderneath);
    }
}
