/*
 * Enters butterfly and firework in the catalog as Solid; only the butterfly also carries
 * NoTileOnRemoval.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>What leaves by itself after some moves.</summary>
internal static class TimedKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Butterfly, _ => new Butterfly(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Firework, _ => new Firework(), Solid);
    }
}
