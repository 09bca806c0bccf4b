/*
 * Enters these generators in the catalog, pairing each type with a factory that builds a new
 * object per order and with the traits that Element.Create copies onto it.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators whose products land on a certain cell: on their own one or right ahead.</summary>
internal static class FixedPositionGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        // LocksTile comes on top of Solid, so a gold tile under the tree outlasts the cash-in.
        catalog.Add(ElementType.BananaTree, _ => new BananaTree(), Solid | LocksTile);
        catalog.Add(ElementType.Cannon, _ => new Cannon(), Solid);
        catalog.Add(ElementType.Dart, _ => new Dart(), Solid);
        catalog.Add(ElementType.IceCreamMilk, _ => new IceCreamMilk(), Solid);
        catalog.Add(ElementType.JellyCake, _ => new JellyCake(), Solid);
        catalog.Add(ElementType.Slingshot, _ => new Slingshot(), Solid);

        catalog.Add(ElementType.IceCastle, _ => new IceCastle(), Solid);
        catalog.Add(ElementType.PinballMachine, _ => new PinballMachine(), Solid);
        // The raw number may be 0; Sheepfold raises it to at least 1.
        catalog.Add(ElementType.Sheepfold, order => new Sheepfold(order.Param), Solid);
        catalog.Add(ElementType.SpaceStation, order => new SpaceStation(order.Facing), Solid);
    }
}
