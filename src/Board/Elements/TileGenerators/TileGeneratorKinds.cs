/*
 * Enters the tile generators in the catalog. Param is the amount of tiles for DiscoMonster, but
 * the gold needed for Pigsty.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators that make floor tiles.</summary>
internal static class TileGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.DiscoMonster, order => new DiscoMonster(order.Param), Solid);
        // A Param below 1 becomes 3 in the Goblin constructor.
        catalog.Add(ElementType.Goblin, order => new Goblin(order.Param), Solid);
        catalog.Add(ElementType.SnotGenerator, _ => new SnotGenerator(), Solid);
        catalog.Add(ElementType.TestTube, _ => new TestTube(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Pigsty, order => new Pigsty(order.Param), Solid);
    }
}
