/*
 * Registers the roaming and covering generators with their factories and traits. Vehicles take
 * order.Facing, and others read a count from order.Param, which each class interprets for itself.
 * Most entries are Solid.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators that walk, drive or fly about, or cover a piece.</summary>
internal static class RoamingGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Foodtruck, order => new Foodtruck(order.Facing), Solid);
        // Turns between up and down at the end of the map, so it needs a vertical facing, as the
        // food truck needs a horizontal one.
        catalog.Add(ElementType.CoffeeStand, order => new CoffeeStand(order.Facing), Solid);
        catalog.Add(ElementType.Fox, order => new Fox(order.Param), Solid);
        // A Param of 0 gives a squirrel, like a fox, that brings nothing and cannot be removed.
        catalog.Add(ElementType.Squirrel, order => new Squirrel(order.Param), Solid);
        catalog.Add(ElementType.Reindeer, order => new Reindeer(order.Param), Solid);
        catalog.Add(ElementType.Racoon, _ => new Racoon(), Solid);
        // A Param below 1 becomes 3 in the constructor, whereas the reindeer raises its own to at
        // least 1.
        catalog.Add(ElementType.Sloth, order => new Sloth(order.Param), Solid);
        catalog.Add(ElementType.Hammock, _ => new Hammock(), Solid);

        catalog.Add(ElementType.AirShip, _ => new AirShip(), Solid);
        catalog.Add(ElementType.Fossil, _ => new Fossil(), Solid);
        catalog.Add(ElementType.Goose, _ => new Goose(), Solid);
        // Param is the number of drops; with 0 the pot is removable from the start.
        catalog.Add(ElementType.HoneyPot, order => new HoneyPot(order.Param), Solid | NotCollectedByGold);
        catalog.Add(ElementType.Ink, _ => new Ink());
        catalog.Add(ElementType.Moskito, _ => new Moskito(), BlocksTiles | NoTileOnRemoval);
        catalog.Add(ElementType.Sparkle, _ => new Sparkle(), Solid);
    }
}
