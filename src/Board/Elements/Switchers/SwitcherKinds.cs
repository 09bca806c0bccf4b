/*
 * Enters the factories of the covers in the catalog, with their traits where they have fixed ones.
 * Param becomes the number of hits or of collected items that a cover needs, and kinds that ignore
 * the order have that number, or their key type, settled in code.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Switchers, and the other covers that a level lays over its cells.</summary>
internal static class SwitcherKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        // No traits are passed for this kind and the next: GroupSwitcher answers from IsActive
        // whether it blocks tiles, so the answer changes during play.
        catalog.Add(ElementType.Climber, _ => new Climber());
        catalog.Add(ElementType.MetalHead, _ => new MetalHead());
        catalog.Add(ElementType.CartoonBoxMascot, _ => new CartoonBoxMascot(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Gift, _ => new Gift(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Ice, order => new Ice(order.Param), Solid | NoTileOnRemoval);
        // Spells out its traits instead of using Solid. The class also returns false from
        // IsBlockingPosition, so check both when changing either.
        catalog.Add(ElementType.Lychee, _ => new Lychee(), BlocksTiles | BlocksTilesOnRemoval | NoTileUnderneath | NoTileOnRemoval);
        // A Param above 3 is cut to 3 by the constructor.
        catalog.Add(ElementType.MetalCage, order => new MetalCage(order.Param), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Suitcase, _ => new Suitcase(), Solid | BlocksTilesOnRemoval | NoTileOnRemoval);
        catalog.Add(ElementType.WoodenCage, _ => new WoodenCage(), Solid | NoTileOnRemoval);

        catalog.Add(ElementType.Ivy, order => new Ivy(order.Param), Solid);
        catalog.Add(ElementType.Rock, order => new Rock(order.Param), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.RubyBox, order => new RubyBox(order.Param), Solid);
        catalog.Add(ElementType.Wall, order => new Wall(order.Param), Solid);
        catalog.Add(ElementType.TNTBarrel, order => new TNTBarrel(order.Param), Solid);

        catalog.Add(ElementType.FrozenStarLocker, _ => new FrozenStarLocker(), Solid);
        catalog.Add(ElementType.MagicKeyLocker, _ => new MagicKeyLocker(), Solid);
        // One class serves this type and Tent; only the key type differs.
        catalog.Add(ElementType.FuturisticDoor, _ => new MutualKeyLockerBase(ElementType.FuturisticPanel), Solid);
        catalog.Add(ElementType.Tent, _ => new MutualKeyLockerBase(ElementType.Compass), Solid);
    }
}
