/*
 * Translates the enum values that stand for contents, covers, bonuses and floors into the
 * ElementType that the rest of the game works with. Each kind has its own read-only table, filled
 * once when the class is initialised. Reading goes straight through a table by its key; the way
 * back goes through NumberOf, which searches whichever table it is called on. So a new value needs
 * just one entry in its table to work both ways. Floors is the exception: it is drawn from the
 * mapping in GameBoard, without Passable, and changes along with that.
 */
namespace Noxa.Switcher;

/// <summary>What the numbers of cages, switchers, bonuses and floors in level files stand for.</summary>
public static class LevelNumbers
{
    /// <summary>
    /// The names on both sides don't always agree, so neither a cast nor a match by name can
    /// replace the table: Egg leads to ColorEgg, and GoldCoin to SpecialItem, while Coin stays
    /// Coin. The indexer throws for a value that is missing here, so a new LockerType needs its
    /// line before a level uses it. A key written twice raises no error; the later line silently
    /// wins.
    /// </summary>
    public static readonly IReadOnlyDictionary<LockerType, ElementType> LockerTypeToElementType = new Dictionary<LockerType, ElementType>
    {
        [LockerType.None] = ElementType.None,
        [LockerType.Egg] = ElementType.ColorEgg,
        [LockerType.Bee] = ElementType.Bee,
        [LockerType.Ladybug] = ElementType.Ladybug,
        [LockerType.Diamond] = ElementType.Diamond,
        [LockerType.Box] = ElementType.Box,
        [LockerType.Aquarium] = ElementType.Aquarium,
        [LockerType.Donut] = ElementType.Donut,
        [LockerType.Bubble] = ElementType.Bubble,
        [LockerType.Frog] = ElementType.Frog,
        [LockerType.Bathtub] = ElementType.Bathtub,
        [LockerType.CoffeeBean] = ElementType.CoffeeBean,
        [LockerType.Butterfly] = ElementType.Butterfly,
        [LockerType.HamsterCandy] = ElementType.HamsterCandy,
        [LockerType.LaserBeam] = ElementType.LaserBeam,
        [LockerType.Moskito] = ElementType.Moskito,
        [LockerType.TennisBall] = ElementType.TennisBall,
        [LockerType.Cheese] = ElementType.Cheese,
        [LockerType.GingerHouse] = ElementType.GingerHouse,
        [LockerType.DuckBouy] = ElementType.DuckBouy,
        [LockerType.Goose] = ElementType.Goose,
        [LockerType.Ant] = ElementType.Ant,
        [LockerType.NightmareGhost] = ElementType.NightmareGhost,
        [LockerType.Spider] = ElementType.Spider,
        [LockerType.AirShip] = ElementType.AirShip,
        [LockerType.PopcornBean] = ElementType.PopcornBean,
        [LockerType.Coin] = ElementType.Coin,
        [LockerType.Clover] = ElementType.Clover,
        [LockerType.GoldCoin] = ElementType.SpecialItem,
        [LockerType.Mask] = ElementType.Mask,
        [LockerType.DivingMask] = ElementType.DivingMask,
        [LockerType.Sparkle] = ElementType.Sparkle,
        [LockerType.Maracas] = ElementType.Maracas,
        [LockerType.WandBooster] = ElementType.WandBooster,
        [LockerType.TrippleWandBooster] = ElementType.TrippleWandBooster,
        [LockerType.FurHat] = ElementType.FurHat,
        [LockerType.DustBunnyLocker] = ElementType.DustBunnyLocker,
        [LockerType.Peanut] = ElementType.Peanut,
        [LockerType.Scarf] = ElementType.Scarf,
        [LockerType.FairyWings] = ElementType.FairyWings,
        [LockerType.DragonFly] = ElementType.DragonFly,
        [LockerType.CosmonautHelmet] = ElementType.CosmonautHelmet,
        [LockerType.Trash] = ElementType.Trash,
        [LockerType.Teleporter] = ElementType.Teleporter,
        [LockerType.MapleLeaf] = ElementType.MapleLeaf,
        [LockerType.MushroomPileus] = ElementType.MushroomPileus,
        [LockerType.Mummy] = ElementType.Mummy,
        [LockerType.Shield] = ElementType.Shield,
    };

    /// <summary>
    /// Here too some names differ: FrozenStarLock leads to FrozenStarLocker and MagicKeyLock to
    /// MagicKeyLocker. None has an entry of its own, so looking it up gives ElementType.None
    /// instead of throwing, as it does in the table for lockers; the one for bonuses has no such
    /// entry.
    /// </summary>
    public static readonly IReadOnlyDictionary<SwitcherType, ElementType> SwitcherTypeToElementType =
        new Dictionary<SwitcherType, ElementType>
        {
            [SwitcherType.None] = ElementType.None,
            [SwitcherType.Climber] = ElementType.Climber,
            [SwitcherType.Gift] = ElementType.Gift,
            [SwitcherType.FrozenStarLock] = ElementType.FrozenStarLocker,
            [SwitcherType.MagicKeyLock] = ElementType.MagicKeyLocker,
            [SwitcherType.Ice] = ElementType.Ice,
            [SwitcherType.WoodenCage] = ElementType.WoodenCage,
            [SwitcherType.MetalHead] = ElementType.MetalHead,
            [SwitcherType.Rock] = ElementType.Rock,
            [SwitcherType.TNTBarrel] = ElementType.TNTBarrel,
            [SwitcherType.Suitcase] = ElementType.Suitcase,
            [SwitcherType.MetalCage] = ElementType.MetalCage,
            [SwitcherType.CartoonBoxMascot] = ElementType.CartoonBoxMascot,
            [SwitcherType.FuturisticDoor] = ElementType.FuturisticDoor,
            [SwitcherType.Wall] = ElementType.Wall,
            [SwitcherType.RubyBox] = ElementType.RubyBox,
            [SwitcherType.Lychee] = ElementType.Lychee,
            [SwitcherType.JellyCake] = ElementType.JellyCake,
            [SwitcherType.Fossil] = ElementType.Fossil,
            [SwitcherType.Tent] = ElementType.Tent,
            [SwitcherType.Ivy] = ElementType.Ivy,
        };

    /// <summary>The feathers that a player brings along have a number, but no level places them.</summary>
    public static readonly IReadOnlyDictionary<BonusType, ElementType> BonusTypeToElementType = new Dictionary<BonusType, ElementType>
    {
        [BonusType.StellarField] = ElementType.StellarField,
        [BonusType.ColorFeathers] = ElementType.ColorFeathers,
        [BonusType.StellarFieldInfinite] = ElementType.PermanentStellarField,
        [BonusType.DoubleStellarField] = ElementType.DoubleStellarField,
        [BonusType.StrongStellarField] = ElementType.StrongStellarField,
        [BonusType.StellarCircle] = ElementType.StellarCircle,
        [BonusType.MeteorCircle] = ElementType.MeteorCircle,
    };

    /// <summary>The floors that a level editor lays and a goal may name.</summary>
    public static readonly IReadOnlyDictionary<GameBoard.CellState, ElementType> Floors = new Dictionary<GameBoard.CellState, ElementType>(
        GameBoard.CellStateToElementTypeMapping.Where(entry => entry.Key != GameBoard.CellState.Passable));

    /// <summary>The first number that stands for the type, or <paramref name="none"/>.</summary>
    public static TNumber NumberOf<TNumber>(this IReadOnlyDictionary<TNumber, ElementType> numbers, ElementType type, TNumber none)
        where TNumber : struct, Enum
    {
        // The tables are keyed by number, so the way back has to try the entries one after
        // another. ColorEgg asked of the locker table passes None and stops at LockerType.Egg.
        // Should two numbers ever share a type, the one that the dictionary lists first is
        // returned, and the other can't be reached this way.
        foreach (var (number, candidate) in numbers)
            if (candidate == type) return number;
        // A type without a number is no error: Climber asked of the locker table ends here. If the
        // caller passes a value that is in the table itself, such as LockerType.None, it can't
        // tell this result from a real match for ElementType.None.
        return none;
    }
}
