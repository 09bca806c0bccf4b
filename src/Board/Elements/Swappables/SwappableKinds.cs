/*
 * Enters a factory and a set of traits in the catalog for each travelling element type. A factory
 * builds its element from the order: Facing gives the direction and Param the count that some
 * constructors take. Traits are flags joined with |, so a kind can add to Solid or name its own
 * set instead.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Elements that travel by trading places.</summary>
internal static class SwappableKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Pig, order => new Pig(order.Facing), Solid);
        // Passes Left as the fallback direction, where the other directed kinds hand over Facing
        // as it is.
        catalog.Add(ElementType.Snail, order => new Snail(order.FacingOr(Direction.Left)), Solid);
        catalog.Add(ElementType.Crab, order => new Crab(order.Facing), Solid);
        catalog.Add(ElementType.LunaMoth, order => new LunaMoth(order.Facing), Solid);
        catalog.Add(ElementType.Robot, order => new Robot(order.Facing, order.Param), Solid);
        catalog.Add(ElementType.Penguin, _ => new Penguin(), BlocksPosition | NoTileUnderneath);
        catalog.Add(ElementType.Sheep, _ => new Sheep(), BlocksPosition | NoTileUnderneath | NotCollectedByGold);
        catalog.Add(ElementType.StarOrb, _ => new StarOrb(), Solid);
        catalog.Add(ElementType.Goat, order => new Goat(order.Facing), Solid);

        // Takes no facing from the order, because the Rocket constructor itself passes
        // Direction.Up to Walker.
        catalog.Add(ElementType.Rocket, order => new Rocket(order.Param), Solid);
        catalog.Add(ElementType.Train2, order => new Train2(order.Facing, order.Param), Solid);
        catalog.Add(ElementType.Chameleon, order => new Chameleon(order.Facing, order.Param), Solid);
        catalog.Add(ElementType.Truck, order => new Truck(order.Facing, order.Param), Solid | BlocksTilesOnRemoval);
        // Needs no Param: unlike Truck, it keeps no count of its steps.
        catalog.Add(ElementType.MonsterTruck, order => new MonsterTruck(order.Facing), BlocksTiles | NoTileUnderneath);
        catalog.Add(ElementType.DuckBouy, order => new DuckBouy(order.Facing), Solid);
        // This constructor fills in ElementType.PaintTile as the trail.
        catalog.Add(ElementType.Paint, order => new Paint(order.Facing), Solid);
        catalog.Add(ElementType.SnowMachine, order => new SnowMachine(order.Facing), Solid);

        catalog.Add(ElementType.Cart, order => new Cart(order.Param), Solid | NotCollectedByGold);
        catalog.Add(ElementType.SpaceRover, order => new SpaceRover(order.Facing, order.Param), Solid);
    }
}
