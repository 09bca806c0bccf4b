/*
 * Enters the floor tiles in the catalog: each element type is paired with a factory and, where it
 * has any, its traits. The factories run only when they are called, so Enter itself builds no
 * tile. Grass, frozen grass, dirt and passing tiles are entered without traits.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>What lies on the floor.</summary>
internal static class TileKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Grass, _ => new GrassTile());
        catalog.Add(ElementType.FrozenGrass, _ => new FrozenGrass());
        catalog.Add(ElementType.WoodenTile, _ => new WoodenTile(), Solid);
        catalog.Add(ElementType.RubyTile, _ => new RubyTile(), NoTileUnderneath);
        catalog.Add(ElementType.ChemicalTile, _ => new ChemicalTile(), BlocksPosition | BlocksTiles);
        catalog.Add(ElementType.GlitterTile, _ => new GlitterTile(), Solid);
        catalog.Add(ElementType.PaperTile, _ => new PaperTile(), Solid);
        catalog.Add(ElementType.SnotTile, _ => new SnotTile(), NoTileUnderneath);
        // The only tile here whose factory reads the order: the direction goes into the
        // constructor.
        catalog.Add(ElementType.PaintTile, order => new PaintTile(order.Direction), NoTileUnderneath);
        catalog.Add(ElementType.MaroccanTile, _ => new MaroccanTile(), Solid);
        catalog.Add(ElementType.SnowTile, _ => new SnowTile(), Solid);
        catalog.Add(ElementType.DirtTile, _ => new DirtTile());
        catalog.Add(ElementType.PassingTile, _ => new PassingTile());
    }
}
