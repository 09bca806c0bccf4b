/*
 * Holds the editor's rules for each kind of element: whether it has a counter, which parameter and
 * direction it starts with, and how it turns. The sets carry the common rule, and the switches
 * name the exceptions ahead of them. A kind in none of the sets and arms starts with parameter 0,
 * no direction and no turn.
 */
using static Noxa.Switcher.ElementType;
using Direction = Noxa.Switcher.Direction;
using ElementType = Noxa.Switcher.ElementType;

namespace Noxa.LevelEditor;

/// <summary>What a designer can set on each kind, and how it stands when it is first put down.</summary>
internal static class EditorKinds
{
    /// <summary>
    /// Adding a kind here also makes it start with 3, unless FirstParameter names it.
    /// </summary>
    public static readonly HashSet<ElementType> ElementsWithCounters =
    [
        Bottle, Climber, Cart, WoolenSnake, Cloud, HoneyPot, OldRadio, Ladybug, FrogPlate, ToastMonster, LemonJuiceCup, Rocket, MagicCart,
        Ufo, MagicBox, MagicBowl, MetalHead, Bathtub, JellySnake, TvSet, AdjustTvSet, CandyMachine, CarrotChain, Sheepfold, Gingerbread,
        GingerLady, NutEater, Ice, BuenoChain, Robot, FallingStar, Basketball, Hen, SnowMan, Rock, Pigsty, BasketballBasket, Dragon,
        TennisMachine, TNTBarrel, VacuumVessel, HotAirBalloon, Dog, GingerHouse, Squirrel, AntHill, CoconutDrink, MetalCage, MagicKey,
        Truck, CanOfPaint, FlyingBus, MachineMonsterSafe, OrangeTree, Jukebox, PillowMonster, Shell, Chameleon, Computer, Wall, RubyBox,
        StrengthTester, Sandwich, CakeMonster, SpaceRover, Pinata, Sloth, Quartz, StoneTroll, Fox, UnicornOven, SandCastle, Squid, Grapes,
        SewingMachine, Reindeer, Telescope, DiscoMonster, VintageVacuum, CandyMonster, Ivy, Goblin, Siren, Scientist, Train2, ToiletPaper,
        TrojanHorse,
    ];

    /// <summary>They wait for a kind of the level's choice.</summary>
    public static readonly HashSet<ElementType> ElementsWithDynamicElements = [TvSet, AdjustTvSet, Computer];

    /// <summary>
    /// No kind is in both turning sets; Turned asks the sideways one first, so that one would win.
    /// </summary>
    private static readonly HashSet<ElementType> TurnFourWays =
        [Laser, Car, TennisMachine, Pig, Paint, OilRobot, VacuumVessel, SnowMachine, Crab, SpaceRover, LunaMoth, DuckBouy];

    private static readonly HashSet<ElementType> TurnSideways =
        [Snail, Goat, Robot, MonsterTruck, Truck, Chameleon, Foodtruck, SpaceStation, Telescope, Train2];

    /// <summary>
    /// SpaceStation turns sideways but starts without a direction, so its arm must stand before the
    /// test of the sets, which would give Right.
    /// </summary>
    public static Direction FirstDirection(ElementType type) => type switch
    {
        CoffeeStand => Direction.Up,
        SpaceStation => Direction.None,
        _ => TurnFourWays.Contains(type) || TurnSideways.Contains(type) ? Direction.Right : Direction.None,
    };

    /// <summary>
    /// The kinds named here have counters too, so their arms must precede the general 3. Ice gets
    /// 3, Rocket 5 and Laser 0.
    /// </summary>
    public static int FirstParameter(ElementType type) => type switch
    {
        ToiletPaper => 2,
        Bottle or Rocket => 5,
        OldRadio => 8,
        MachineMonsterSafe or UnicornOven => 9,
        SpaceRover or Cart or MagicCart => 20,
        _ => ElementsWithCounters.Contains(type) ? 3 : 0,
    };

    /// <summary>Null for a kind that doesn't turn.</summary>
    public static Direction? Turned(ElementType type, Direction direction)
    {
        // Switches between Up and Down only; any other direction becomes Up.
        if (type == CoffeeStand) return direction == Direction.Up ? Direction.Down : Direction.Up;
        // Whatever isn't Left becomes Left, so a SpaceStation goes from None to Left, then Right,
        // and never back to None.
        if (TurnSideways.Contains(type)) return direction == Direction.Left ? Direction.Right : Direction.Left;
        if (!TurnFourWays.Contains(type)) return null;
        // A quarter turn counterclockwise: from Right to Up, Left, Down and back to Right. None
        // stays None.
        return direction switch
        {
            Direction.Down => Direction.Right,
            Direction.Right => Direction.Up,
            Direction.Up => Direction.Left,
            Direction.Left => Direction.Down,
            _ => direction,
        };
    }
}
