/*
 * Enters the one-cell generators in the catalog with their factories and traits. Most are Solid
 * and stand still; a few carry lighter traits or none, which leaves them free to move as far as
 * traits decide. Element.Create looks the entry up, runs the factory and then applies the traits
 * and any fixed colour.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators of one cell that put their products on random pieces.</summary>
internal static class GeneratorKinds
{
    /// <summary>
    /// Solid without BlocksPosition: lines of gold tiles still stop at it and none is laid under
    /// it, but the trait that forbids falling and swapping is missing.
    /// </summary>
    private const ElementTraits KeepsGoldAway = BlocksTiles | NoTileUnderneath;

    public static void Enter(ElementCatalog catalog)
    {
        // Factories that read order.Param hand on the level's number unchanged; where the order is
        // discarded, that number has no effect.
        catalog.Add(ElementType.AntHill, order => new AntHill(order.Param), Solid);
        catalog.Add(ElementType.BeachStand, _ => new BeachStand(), Solid);
        catalog.Add(ElementType.BeeNest, _ => new BeeNest(), Solid);
        catalog.Add(ElementType.CoffeeSack, _ => new CoffeeSack(), Solid);
        // This and the next entry share one class and differ in the type passed in: a DustBall is
        // given DustBunny, a DustBunny is given DustBunnyLocker. Neither has traits, so gold tiles
        // may lie under them by default.
        catalog.Add(ElementType.DustBunny, _ => new DustBunny(ElementType.DustBunnyLocker));
        catalog.Add(ElementType.DustBall, _ => new DustBunny(ElementType.DustBunny));
        catalog.Add(ElementType.FallingStarGenerator, _ => new FallingStarGenerator(), Solid);
        catalog.Add(ElementType.FireworksBox, _ => new FireworksBox(), Solid);
        catalog.Add(ElementType.Flower, _ => new Flower(), Solid);
        catalog.Add(ElementType.Ghost, _ => new Ghost(), KeepsGoldAway);
        catalog.Add(ElementType.GreenLeaves, _ => new GreenLeaves(), Solid);
        catalog.Add(ElementType.Hen, order => new Hen(order.Param), KeepsGoldAway);
        catalog.Add(ElementType.MagicHat, _ => new MagicHat(), Solid);
        catalog.Add(ElementType.MagicScroll, _ => new MagicScroll(), Solid);
        catalog.Add(ElementType.ParrotCage, _ => new ParrotCage(), Solid);
        catalog.Add(ElementType.Pinata, order => new Pinata(order.Param), Solid);
        catalog.Add(ElementType.Polaroid, _ => new Polaroid(), Solid);
        // Create sets purple after the factory has run, whatever colour the level asked for.
        catalog.Add(ElementType.PuppetGenerator, _ => new PuppetGenerator(), Solid | LocksTile, fixedColor: ElementColor.Purple);
        catalog.Add(ElementType.Shell, order => new Shell(order.Param), KeepsGoldAway);
        catalog.Add(ElementType.Toaster, _ => new Toaster(), Solid);
        catalog.Add(ElementType.ToiletPaper, order => new ToiletPaper(order.Param));
        catalog.Add(ElementType.Toolbox, _ => new Toolbox(), Solid);
        catalog.Add(ElementType.Tower, _ => new Tower(), Solid);
        catalog.Add(ElementType.Volcano, _ => new Volcano(), Solid);
        catalog.Add(ElementType.Walkman, _ => new Walkman(), Solid);
        catalog.Add(ElementType.Watermelon, _ => new Watermelon(), KeepsGoldAway);
    }
}
