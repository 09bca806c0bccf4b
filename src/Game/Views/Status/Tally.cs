/*
 * Reduces the many counters of the rules to one pair: how much is left, and out of how many. Of
 * picks an arm by the element's type and hands collectors on to Fed, whose results it marks as
 * fed; the arithmetic lies in Hits, Counted and Down. Nothing is stored, so each call reads the
 * element afresh. An element that no arm takes gives a Left and a Whole of 0.
 */
namespace Noxa.Switcher.View;

/// <summary>How far an element has come. The rules count in many ways; all are read as so many left of so many.</summary>
/// <param name="Left">Still to come.</param>
/// <param name="Whole">0 where the rules only count down: then it is the most that was ever left.</param>
/// <param name="IsFed">It counts what flies to it, not hits.</param>
public readonly record struct Tally(int Left, int Whole, bool IsFed = false)
{
    /// <summary>
    /// The whole for elements that count player moves: after 1 move, 2 are left of 3.
    /// </summary>
    private const int MovesToHeal = 3;
    private const int HitsOfThree = 3;

    /// <summary>
    /// The first arm that fits wins, so their order matters. A Computer is counted by its
    /// activations until they are completed, and only then tried against the arms below. Of a chain
    /// with a triggered root, one end shows the count and the other links give the default. A state
    /// generator counts hits if it needs more than one, or if the need of Made is infinite and so
    /// fits no int; with 1 hit needed and 5 to be made, it counts Made.
    /// </summary>
    public static Tally Of(Element element) => element switch
    {
        Computer computer when !computer.ActivationsTriggerCount.IsCompleted() => Hits(computer.ActivationsTriggerCount),
        Switcher.ICollector collector => Fed(collector) with { IsFed = true },
        HitElement hit => Hits(hit.TriggerCount),
        HitSwitcher cover => Hits(cover.TriggerCount),
        Carrier carrier => Hits(carrier.TriggerCount),
        Hopper hopper => Hits(hopper.ActivationCount),
        MutualKey key => Hits(key.TriggerCount),
        TallGoldHitElement tall => Hits(tall.TriggerCount),
        ChainElement { ChainRoot: TriggeredChainRoot root } link => link == ElementStatus.EndThatGoes(root) ? Hits(root.TriggerCount) : default,
        Pigsty sty => Hits(sty.TriggerCount),
        TennisMachine machine => Counted(machine.Hits, machine.TriggerCount),
        DiscoMonster dancer => Counted(dancer.IsActivated ? 1 : 0, 2),
        SewingMachine machine => Counted(machine.ActivatedByGoldTile() ? 0 : 1, 2),
        IStateGenerator { Generation: var state } => Hits(state.Hits.Needed > 1 || float.IsInfinity(state.Made.Needed) ? state.Hits : state.Made),
        GingerHouse house => Hits(house.TriggerCount),
        Cheese cheese => Hits(cheese.TriggerCount),
        Igloo igloo => Hits(igloo.TriggerCount),
        Firefly firefly => Hits(firefly.TriggerCount),
        LaserSwitch button => Hits(button.TriggerCount),
        Rocket rocket => Hits(rocket.TriggerCount),
        Robot robot => Hits(robot.TriggerCounter),
        Train2 train => Hits(train.TriggerCount),
        Truck truck => Hits(truck.TriggerCount),
        Chameleon chameleon => Hits(chameleon.TriggerCount),
        FrogPlate { IsOnPlate: true } plate => Hits(plate.TriggerCount),
        PizzaSlice { IsOnPlate: true } pizza => Counted(pizza.NextSlice - 1, (int)pizza.TriggerCount.Needed),
        OldRadio radio => Counted(radio.TriggerCount, radio.NeededTriggerCount),
        MagicBowl bowl => Counted(bowl.CurrentTriggerCount, bowl.NeededTriggerCount),
        Bathtub tub => Counted(tub.CurrentTriggerCount, tub.NeededTriggerCount),
        FrozenStar star => Counted(star.TriggerCount, HitsOfThree),
        MaroccanTile tile => Counted(tile.ActivationsCount, HitsOfThree),
        SnowTile snow => Counted((int)snow.TriggerCount.Current, 2),
        SickPillow sick => Counted(sick.PlayerMoves, MovesToHeal),
        Trash trash => Counted(trash.PlayerMoves, MovesToHeal),
        Battery battery => Counted(battery.CanTrigger() ? 1 : 0, 1),
        Flowers flowers => Counted(flowers.IsGrown ? 1 : 0, 1),
        Cloud cloud => Down(cloud.TriggerCount),
        AdjustTvSet screen => Down(screen.AdjustTriggerCount),
        Butterfly butterfly => Down(butterfly.TriggerCount),
        HoneyPot pot => Down(pot.HoneyCount),
        _ => default,
    };

    /// <summary>
    /// Only the tail of a dragon carries the count of its root, so the number is not repeated on
    /// each link.
    /// </summary>
    private static Tally Fed(Switcher.ICollector collector) => collector switch
    {
        DrivingCollector cart => Counted(cart.Collected, cart.TotalCollection),
        ICountingCollector counting => Hits(counting.TriggerCount),
        EaterBase eater => Hits(eater.TriggerCount),
        CollectingSwitcher cover => Hits(cover.TriggerCount),
        TNTBarrel barrel => Hits(barrel.TriggerCount),
        UnicornOven oven => Hits(oven.CollectedCount),
        Grinder mill => Hits(mill.TriggerCount),
        SandCastle { TriggerCount: { } shots } => Hits(shots),
        Dragon { SnakeRoot: { } root } link when link == root.GetTail() => Hits(root.TriggerCount),
        IConverter converter => Counted(converter.Collected, converter.Ratio),
        BasketballBasket basket => Down(basket.TriggerCount),
        FireflyJar jar => Counted(jar.Collected, jar.Count),
        _ => default,
    };

    /// <summary>
    /// Rounds up, so a remainder of 2.5 is read as 3 and a last fraction still counts as 1 rather
    /// than as done.
    /// </summary>
    private static Tally Hits(ElementTriggerCount count) => new((int)MathF.Ceiling(count.Left()), (int)count.Needed);

    /// <summary>
    /// Work beyond the goal is cut off: 5 done of 3 leaves 0, not -2.
    /// </summary>
    private static Tally Counted(int done, int whole) => new(Math.Max(0, whole - done), whole);

    /// <summary>
    /// With a Whole of 0, StatusDisplay measures against the most it has seen left: 4 and then 3
    /// fills a quarter.
    /// </summary>
    private static Tally Down(int left) => new(Math.Max(0, left), 0);
}
