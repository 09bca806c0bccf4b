/*
 * Looks scores up by element type in fixed sets, with no state that changes.
 * GetScoreForSpecialElement gives the basic value, and the collector and removal methods check
 * their own exceptions first and fall back on it. One type can therefore have a different score in
 * each method, so whoever moves a type between sets should check all three results.
 */
using System.Collections.Frozen;

namespace Noxa.Switcher;

/// <summary>What elements that are no plain pieces are worth: by themselves, in a collector, and when nobody asked for them.</summary>
public static class ElementScores
{
    /// <summary>
    /// Also the fallback: a type that stands in no set scores this much, so a new element is worth
    /// 1000 until it is listed somewhere.
    /// </summary>
    private const int Special = 1000;
    private const int Blocker = 500;
    private const int Small = 100;
    private const int TileDestroyScore = 50;

    /// <summary>
    /// Membership does two things: it sets the basic score of 500 and makes ShouldGiveBlockerScore
    /// true.
    /// </summary>
    private static readonly FrozenSet<ElementType> Blockers = Set(
        ElementType.Moon, ElementType.SilverMoon, ElementType.Button, ElementType.SleepingPillow, ElementType.Toast, ElementType.Apple,
        ElementType.BuenoPiece, ElementType.SockClean, ElementType.Basketball, ElementType.Turtle, ElementType.Firework,
        ElementType.WatermelonHalf, ElementType.GooseFeather, ElementType.WoodenHorse, ElementType.IceCream, ElementType.Chestnut,
        ElementType.Armadillo, ElementType.Popcorn, ElementType.Hammer, ElementType.Pearl, ElementType.Octopus, ElementType.Hamburger);

    /// <summary>
    /// Worth 0 by themselves, and through the fallback also in a collector and on removal, as none
    /// of these types has an exception there.
    /// </summary>
    private static readonly FrozenSet<ElementType> Worthless = Set(
        ElementType.NotCollectableSandwich, ElementType.NotCollectable, ElementType.Gift, ElementType.MagicKeyLocker, ElementType.GrainTile,
        ElementType.PizzaSlice, ElementType.PlateOnly, ElementType.GreenLeaves, ElementType.ColorFeathers, ElementType.StellarField,
        ElementType.ColorFeathersActivated, ElementType.MagicBox, ElementType.AdjustTvSet, ElementType.Sheepfold, ElementType.SickPillow,
        ElementType.Laser, ElementType.LaserBeam, ElementType.BuenoChain, ElementType.SockDirty, ElementType.FallingStarGenerator,
        ElementType.TurtleHidden, ElementType.Hen, ElementType.Pick, ElementType.BananaTree, ElementType.Boomerang, ElementType.OilRobot,
        ElementType.TNTBarrel, ElementType.InvisibleBlocker, ElementType.Squirrel, ElementType.Watermelon, ElementType.Coconut,
        ElementType.IceCreamMilkDrop, ElementType.IceCreamMilk, ElementType.TestTube, ElementType.BackpackEmpty, ElementType.BackpackFull,
        ElementType.CartoonBoxMascot, ElementType.ParrotCage, ElementType.FuturisticDoor, ElementType.FuturisticPanel,
        ElementType.MachineMonsterSafe, ElementType.OrangeTree, ElementType.ChristmassBauble, ElementType.Log, ElementType.Hatchet,
        ElementType.DoubleStellarField, ElementType.StrongStellarField, ElementType.StellarCircle, ElementType.Ball, ElementType.Blackberry,
        ElementType.RubyBox, ElementType.Igloo, ElementType.BurnedPillow, ElementType.Sparkle, ElementType.CakeJellyBall,
        ElementType.JellyCake, ElementType.Pinata, ElementType.DragonFruit, ElementType.Seal, ElementType.SealWithBall, ElementType.Bow,
        ElementType.Shrimp, ElementType.ShrimpsCoctail, ElementType.PinballMachine, ElementType.Sloth, ElementType.Fox, ElementType.Fossil,
        ElementType.DustBunny, ElementType.DustBall, ElementType.CannonBall, ElementType.Cannon, ElementType.SandCastle,
        ElementType.InkedPillow, ElementType.Peanut, ElementType.PeanutButter, ElementType.Reindeer, ElementType.DinoBone,
        ElementType.DragonFly, ElementType.Tent, ElementType.Compass, ElementType.Trash, ElementType.DartCollectible, ElementType.Dart,
        ElementType.Pruner, ElementType.Ivy, ElementType.Goblin, ElementType.PuzzlePiece, ElementType.PumpkinChain,
        ElementType.TrojanHorse);

    /// <summary>
    /// Overrides the basic score only in a collector. Toast and Pearl are blockers worth 500
    /// elsewhere but 0 here, and Balloon falls from 1000 to 0.
    /// </summary>
    private static readonly FrozenSet<ElementType> WorthlessInCollector = Set(
        ElementType.Balloon, ElementType.Bottle, ElementType.Toast, ElementType.Nut, ElementType.SnowTile, ElementType.PaintTile,
        ElementType.MiniGolfBall, ElementType.Books, ElementType.Scarab, ElementType.Pearl, ElementType.SealBall);

    /// <summary>
    /// Overrides the basic score only on removal: Grass is worth 1000 by itself but 50 there.
    /// SnowTile and PaintTile are also listed for the collector, so they have three scores: 1000, 0
    /// and 50.
    /// </summary>
    private static readonly FrozenSet<ElementType> DestroyedTiles = Set(
        ElementType.Grass, ElementType.FrozenGrass, ElementType.ChocolateTile, ElementType.SnowTile, ElementType.PaintTile,
        ElementType.ChemicalTile);

    /// <summary>
    /// Worth 0 on removal only. By themselves or in a collector these types still get the fallback
    /// of 1000, which is why they must not move to Worthless.
    /// </summary>
    private static readonly FrozenSet<ElementType> WorthlessUnasked = Set(
        ElementType.FlourSack, ElementType.Banana, ElementType.Paint, ElementType.SnotTile, ElementType.OilBarrel, ElementType.WoodenTile,
        ElementType.AntHill, ElementType.Toolbox, ElementType.SnowMachine, ElementType.RubyTile, ElementType.Squid,
        ElementType.MaroccanTile,
        ElementType.Hammock, ElementType.GlitterTile, ElementType.PaperTile);

    /// <summary>These kinds score a little more when they count for a goal.</summary>
    public static bool ShouldGiveBlockerScore(ElementType type) => Blockers.Contains(type);

    /// <summary>
    /// Blockers and Worthless share no type, and neither holds ColorEgg or Bee, so the order of the
    /// checks does not matter now. A type added to both would count as a blocker.
    /// </summary>
    public static int GetScoreForSpecialElement(ElementType type) =>
        Blockers.Contains(type) ? Blocker
        : type is ElementType.ColorEgg or ElementType.Bee ? Small
        : Worthless.Contains(type) ? 0
        : Special;

    /// <summary>
    /// Basketball is a blocker worth 500 by itself but 1000 here, so it has to be caught before the
    /// fallback.
    /// </summary>
    public static int GetScoreForSpecialElementCollectedToCollector(ElementType type) =>
        type == ElementType.Basketball ? Special : WorthlessInCollector.Contains(type) ? 0 : GetScoreForSpecialElement(type);

    /// <summary>
    /// A type in neither removal set keeps its basic score: Moon gives 500, Bee 100, Gift 0.
    /// </summary>
    public static int GetScoreForSpecialElementRemoval(ElementType type) =>
        DestroyedTiles.Contains(type) ? TileDestroyScore : WorthlessUnasked.Contains(type) ? 0 : GetScoreForSpecialElement(type);

    /// <summary>
    /// Builds each set once, when the class is initialised; a type listed twice in one call counts
    /// once.
    /// </summary>
    private static FrozenSet<ElementType> Set(params ElementType[] types) => types.ToFrozenSet();
}
