/*
 * Enters generators of several cells in the catalog, each with a factory that builds a new element
 * per order. Where a factory reads Param, its meaning depends on the class: hits needed for
 * Jukebox, the amount for SewingMachine, a limit for OrangeTree.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators of several cells that put their products on random pieces.</summary>
internal static class BigGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.CactusMonster, _ => new CactusMonster(), Solid);
        catalog.Add(ElementType.CandyBarMachine, _ => new CandyBarMachine(), Solid);
        // Seed fixes the order of candy colours, so equal seeds give the same sequence; Param is
        // the number of hits needed.
        catalog.Add(ElementType.CandyMachine, order => new CandyMachine(order.Seed, order.Param), Solid | LocksTile);
        catalog.Add(ElementType.CandyMonster, order => new CandyMonster(order.Param), Solid);
        catalog.Add(ElementType.Jukebox, order => new Jukebox(order.Param), Solid);
        catalog.Add(ElementType.OrangeTree, order => new OrangeTree(order.Param), Solid);
        catalog.Add(ElementType.Pump, _ => new Pump(), Solid);
        catalog.Add(ElementType.SewingMachine, order => new SewingMachine(order.Param), Solid);
        catalog.Add(ElementType.Squid, order => new Squid(order.Param), Solid);
        catalog.Add(ElementType.Toad, _ => new Toad(), Solid);
        catalog.Add(ElementType.Totem, _ => new Totem(), Solid);
        catalog.Add(ElementType.TrojanHorse, order => new TrojanHorse(order.Param), Solid);
    }
}
