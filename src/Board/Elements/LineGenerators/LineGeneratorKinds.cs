/*
 * Enters the line generators and their relatives in the catalog, all of them with the Solid trait.
 * Each factory takes from its order only what the constructor needs.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators that fill lines, lay trails, infect their neighbours or jump.</summary>
internal static class LineGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.MusicBox, _ => new MusicBox(), Solid);
        // Facing becomes the home direction and Param the number of hits needed for one ray.
        catalog.Add(ElementType.Telescope, order => new Telescope(order.Facing, order.Param), Solid);
        catalog.Add(ElementType.TennisMachine, order => new TennisMachine(order.Facing, order.Param), Solid);
        catalog.Add(ElementType.OilRobot, order => new OilRobot(order.Facing), Solid);
        catalog.Add(ElementType.Toadstool, _ => new Toadstool(), Solid);
        catalog.Add(ElementType.DjinnLamp, _ => new DjinnLamp(), Solid);
        catalog.Add(ElementType.Hedgehog, _ => new Hedgehog(), Solid);
    }
}
