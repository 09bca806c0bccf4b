/*
 * Fills the catalog with one-cell blockers: each entry ties one or more element types to a factory
 * and to the traits that say how the cell and its gold tile behave. Enter runs three groups, split
 * by what hits the element. The factories read from the order only what the class needs, such as
 * Param, Direction or Color, and build a new element on every call. Where no traits are given, the
 * default of Add applies.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Blockers and collectibles of one cell.</summary>
internal static class BlockerKinds
{
    /// <summary>
    /// Two traits that often go together; an entry adds more with |, as Coconut does with
    /// NoTileOnRemoval.
    /// </summary>
    private const ElementTraits KeepsGoldAway = BlocksTiles | NoTileUnderneath;

    /// <summary>
    /// Each type stands in one group only, so a new one belongs in just one of them.
    /// </summary>
    public static void Enter(ElementCatalog catalog)
    {
        EnterHitByGold(catalog);
        EnterHitByMatches(catalog);
        EnterOthers(catalog);
    }

    private static void EnterHitByGold(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Acorn, _ => new Acorn(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Balloon, _ => new Balloon(), Solid | NoTileOnRemoval);
        // Has BlocksTiles but not NoTileUnderneath, so KeepsGoldAway would change its behaviour.
        catalog.Add(ElementType.ChristmasSock, _ => new ChristmasSock(), BlocksTiles | BlocksTilesOnRemoval);
        catalog.Add(ElementType.Coconut, _ => new Coconut(), KeepsGoldAway | NoTileOnRemoval);
        catalog.Add(ElementType.FallingHeart, _ => new FallingHeart(), KeepsGoldAway | NoTileOnRemoval);
        // Param is the number of hits; FallingStar reads 0 as 3.
        catalog.Add(ElementType.FallingStar, order => new FallingStar(order.Param), KeepsGoldAway | NoTileOnRemoval);
        catalog.Add(ElementType.Koala, _ => new Koala());
        catalog.Add(ElementType.MagicCard, _ => new MagicCard(), KeepsGoldAway | NoTileOnRemoval);
        catalog.Add(ElementType.MapleSyrup, _ => new MapleSyrup(), NoTileUnderneath);
        catalog.Add(ElementType.PerfumeBottle, _ => new PerfumeBottle(), KeepsGoldAway | BlocksTilesOnRemoval);
        catalog.Add(ElementType.PinkDragon, _ => new PinkDragon());
        catalog.Add(ElementType.Pruner, _ => new Pruner());
        catalog.Add(ElementType.PumpkinChainCollectible, _ => new PumpkinChainCollectible(), KeepsGoldAway);
        catalog.Add(ElementType.SmallGhost, _ => new SmallGhost(), KeepsGoldAway | BlocksTilesOnRemoval | NoTileOnRemoval);
        catalog.Add(ElementType.TakeawayCoffee, _ => new TakeawayCoffee(), NoTileUnderneath);
        catalog.Add(ElementType.VacuumVessel, order => new VacuumVessel(order.Direction, order.Param), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.TurtleHidden, _ => new TurtleHidden(), Solid);
        // Gold charges a Battery instead of wearing it down: its CanBeRemoved stays false.
        catalog.Add(ElementType.Battery, _ => new Battery(), Solid);
    }

    private static void EnterHitByMatches(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Apple, _ => new Apple(), DestroysGoldTile);
        // Param is cast straight to a ChainLayout, and C# doesn't check such a cast, so the order
        // must carry the number of a defined layout.
        catalog.Add(ElementType.BuenoPiece, order => new BuenoPiece((ChainElement.ChainLayout)order.Param), Solid);
        // Both types become a Button, so code that has to tell them apart can't go by the class.
        catalog.Add([ElementType.Button, ElementType.Shrimp], _ => new Button(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.CandyBar, _ => new CandyBar(), KeepsGoldAway);
        catalog.Add(ElementType.Cassette, _ => new Cassette());
        catalog.Add(ElementType.Chestnut, _ => new Chestnut(), Solid);
        catalog.Add(ElementType.Chicken, _ => new Chicken(), Solid);
        catalog.Add(ElementType.ChristmassBauble, _ => new ChristmassBauble(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.Clock, _ => new Clock(), Solid);
        catalog.Add(ElementType.DogBone, _ => new DogBone(), KeepsGoldAway);
        catalog.Add(ElementType.DragonCracker, _ => new DragonCracker(), Solid | NoTileOnRemoval | LocksTile);
        catalog.Add(ElementType.DragonFruit, _ => new DragonFruit(), Solid);
        catalog.Add(ElementType.GooseFeather, _ => new GooseFeather(), KeepsGoldAway);
        catalog.Add(ElementType.Hamburger, _ => new Hamburger());
        catalog.Add(ElementType.Hammer, _ => new Hammer(), Solid);
        catalog.Add(ElementType.Hatchet, _ => new Hatchet(), Solid);
        catalog.Add(ElementType.IceCream, _ => new IceCream(), KeepsGoldAway);
        catalog.Add(ElementType.LogCutted, _ => new LogCutted());
        catalog.Add(ElementType.Mammoth, _ => new Mammoth(), NoTileUnderneath | NotCollectedByGold);
        // Moon and Pumpkin share one class, while SilverMoon has its own but the same trait.
        catalog.Add([ElementType.Moon, ElementType.Pumpkin], _ => new Moon(), BlocksPosition);
        catalog.Add(ElementType.SilverMoon, _ => new SilverMoon(), BlocksPosition);
        catalog.Add(ElementType.Nut, _ => new Nut(), KeepsGoldAway);
        catalog.Add(ElementType.Octopus, _ => new Octopus(), Solid);
        catalog.Add(ElementType.Orange, _ => new Orange(), KeepsGoldAway);
        catalog.Add(ElementType.Pick, _ => new Pick(), Solid);
        catalog.Add(ElementType.PinappleSlice, _ => new PinappleSlice());
        catalog.Add(ElementType.PinataCandy, _ => new PinataCandy());
        catalog.Add(ElementType.Popcorn, _ => new Popcorn(), NoTileUnderneath);
        catalog.Add(ElementType.SleepingPillow, _ => new SleepingPillow(), NotCollectedByGold);
        catalog.Add(ElementType.SockClean, _ => new SockClean(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.SockDirty, _ => new SockDirty(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.SwirlCandy, _ => new SwirlCandy(), KeepsGoldAway);
        catalog.Add(ElementType.Toast, _ => new Toast());
        catalog.Add(ElementType.Turtle, _ => new Turtle(), Solid);
        catalog.Add(ElementType.UnicornCupcake, _ => new UnicornCupcake());
        catalog.Add(ElementType.Vinyl, _ => new Vinyl(), KeepsGoldAway);
        catalog.Add(ElementType.WatermelonHalf, _ => new WatermelonHalf(), KeepsGoldAway);
        catalog.Add(ElementType.WoodenHorse, _ => new WoodenHorse(), KeepsGoldAway);
        catalog.Add(ElementType.Worm, _ => new Worm(), Solid);

        // Bell, DinoBone, Pearl and PuzzlePiece are told of matches once per collection step, with
        // a count. Bell needs 2, so two matched neighbours in one step are enough; PuzzlePiece
        // counts combinations instead, so two neighbours in one combination give it only 1.
        catalog.Add(ElementType.Bell, _ => new Bell());
        catalog.Add(ElementType.DinoBone, _ => new DinoBone(), Solid);
        // A picked Flowers stays: its CanBeRemoved is false, and it asks to be cloned instead.
        catalog.Add(ElementType.Flowers, _ => new Flowers(), Solid);
        catalog.Add(ElementType.LaserSwitch, _ => new LaserSwitch(), Solid);
        catalog.Add(ElementType.Pearl, _ => new Pearl(), KeepsGoldAway);
        catalog.Add(ElementType.PuzzlePiece, _ => new PuzzlePiece());
    }

    private static void EnterOthers(ElementCatalog catalog)
    {
        // ColorPhoto belongs here because it takes part in matches itself instead of waiting for
        // one beside it.
        catalog.Add(ElementType.ColorPhoto, _ => new ColorPhoto(), NotCollectedByGold);
        // The three pillow types down to InkedPillow share SickPillow and take the order's colour.
        // The first two also fix None as colour in the catalog; InkedPillow has no fixed colour,
        // and Squid asks for it with ElementColor.Randomized.
        catalog.Add(ElementType.SickPillow, order => new SickPillow(order.Color), DestroysGoldTile, fixedColor: ElementColor.None);
        catalog.Add(ElementType.BurnedPillow, order => new SickPillow(order.Color), DestroysGoldTile, fixedColor: ElementColor.None);
        catalog.Add(ElementType.InkedPillow, order => new SickPillow(order.Color), DestroysGoldTile);
        // Helicopter and OilBarrel leave only after another element has triggered them.
        catalog.Add(ElementType.Helicopter, _ => new Helicopter(), Solid);
        catalog.Add(ElementType.OilBarrel, _ => new OilBarrel(), Solid);
        // Of the four landing places, only Cookies become removable when something lands on them.
        catalog.Add(ElementType.Cookies, _ => new Cookies(), Solid);
        catalog.Add(ElementType.PileOfBooks, _ => new PileOfBooks(), Solid);
        catalog.Add(ElementType.Cow, _ => new Cow(), Solid);
        catalog.Add(ElementType.Planet, _ => new Planet(), Solid);
        catalog.Add(ElementType.Satellite, _ => new Satellite(), FallsStraight);
        catalog.Add(ElementType.Honey, _ => new Honey(), NotCollectedByGold | FallsStraight);
        // Without an attached generator it is not removable; with one, it follows the generator's
        // CanBeRemoved.
        catalog.Add(ElementType.InvisibleBlocker, _ => new InvisibleBlocker(), Solid);
        catalog.Add(ElementType.YoyoString, _ => new YoyoString(), Solid);
    }
}
