/*
 * Registers the elements that lay a chain. The laser alone takes its direction from the order; the
 * others start with one set in their class.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Yoyos, lasers and their like, which lay strings and beams.</summary>
internal static class ProceduralChainKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Yoyo, _ => new Yoyo(), Solid);
        catalog.Add(ElementType.Anchor, _ => new Anchor(), Solid);
        catalog.Add(ElementType.Lantern, _ => new Lantern(), Solid);
        catalog.Add(ElementType.WoolBall, _ => new WoolBall(), Solid);
        catalog.Add(ElementType.Laser, order => new Laser(order.Direction), Solid);
    }
}
