/*
 * Enters the three track types with one shared PathTile factory and the vehicles as Solid; a car
 * takes its direction from the order, train pieces their layout from Param.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Tracks and what drives on them.</summary>
internal static class TrackKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add([ElementType.Rail, ElementType.Road, ElementType.MarsRoad], _ => new PathTile());
        catalog.Add(ElementType.Car, order => new Car { Direction = order.Direction }, Solid);
        catalog.Add([ElementType.Locomotive, ElementType.LocomotiveWagon], order => new LocomotiveChain(order.Param), Solid);
    }
}
