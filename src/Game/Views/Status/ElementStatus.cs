namespace Noxa.Switcher.View;

/// <summary>What a player has to know of an element beyond its kind.</summary>
public readonly record struct ElementStatus
{
    public ElementType Type { get; init; }

    public ElementColor Color { get; init; }

    /// <summary>Hits, bites or moves until something happens.</summary>
    public Tally Progress { get; init; }

    /// <summary>Written on it instead of what is left of its progress; 0 for no number at all.</summary>
    public int? Number { get; init; }

    /// <summary>Awake, lit or open; null for kinds that are always the same.</summary>
    public bool? IsOn { get; init; }

    /// <summary>What it wants, or the piece that it is made of.</summary>
    public ElementKey? Pictured { get; init; }

    public Direction Facing { get; init; }

    /// <summary>Of several things on a plate it is this one alone, counted from 1.</summary>
    public int Portion { get; init; }

    public static ElementStatus Of(Element element) => new()
    {
        Type = element.Type,
        Color = ColorOf(element),
        Progress = Tally.Of(element),
        Number = NumberOf(element),
        IsOn = IsSwitchedOn(element),
        Pictured = PicturedBy(element),
        Facing = FacingOf(element),
        Portion = element switch
        {
            PizzaSlice { IsOnPlate: false } slice => (int)slice.TriggerCount.Needed + 1 - slice.NextSlice,
            FrogPlate { IsOnPlate: false } sweet => sweet.WhichCandy + 1,
            _ => 0,
        },
    };

    /// <summary>The level chooses its way, or it turns in play; the others always go the same way, or along a track.</summary>
    public static bool NeedsSignpost(Element element) =>
        element is Walker and not (Penguin or Sheep or Rocket or StarOrb) or Paint or Foodtruck or DuckBouy or OilRobot or Telescope or Lighthouse;

    private static ElementColor ColorOf(Element element) => element switch
    {
        IColorChange changing => changing.GetCurrentColor(),
        ColorEgg { IsBroken: false, ElementInCage: { } piece } => piece.Color,
        ICollectedByGold worn => worn.GetColor(),
        _ => element.Color,
    };

    private static int? NumberOf(Element element) => element switch
    {
        ITileElement or PizzaMonster or Butterfly or Flowers or Battery => 0,
        SickPillow => Tally.Of(element).Left,
        Computer computer => computer.GetCollectingAmountLeft(),
        ChainElement { ChainRoot: { } root } link when link != EndThatGoes(root) => 0,
        IStateGenerator { Generation: { Hits.Needed: > 1, Made.Needed: > 1 and < float.PositiveInfinity } generation } => (int)generation.Made.Left(),
        _ => null,
    };

    internal static ChainElement? EndThatGoes(ChainRoot root) => root is TriggerableChainRoot { RemoveHead: true } ? root.GetHead() : root.GetTail();

    private static bool? IsSwitchedOn(Element element) => element switch
    {
        MetalHead head => !head.IsActive,
        Climber climber => climber.IsActive,
        ColorEgg egg => egg.IsBroken,
        Lantern lantern => lantern.IsLit,
        MagicScroll scroll => scroll.IsActive,
        RestingGenerator resting => resting.IsActive,
        Worm worm => worm.IsActive,
        GrainTile grain => grain.IsActive,
        IceCastle castle => castle.IsActive,
        Cannon cannon => cannon.IsEnabled,
        SpaceStation station => !station.Disabled,
        LaserSwitch button => !button.Destroyed,
        Computer computer => computer.ActivationsTriggerCount.IsCompleted(),
        MutualKeyLockerBase door when door.Type == ElementType.FuturisticDoor => door.IsUnlocked(),
        InvisibleBlocker arm => arm.Generator is OilRobot,
        _ => null,
    };

    private static ElementKey? PicturedBy(Element element) => element switch
    {
        Computer computer when !computer.ActivationsTriggerCount.IsCompleted() => null,
        TvSet screen => new ElementKey(screen.GetCollectingType(), screen.GetCollectingColor()),
        Cloud cloud => new ElementKey(ElementType.Pillow, cloud.PillowColor),
        SickPillow sick => new ElementKey(ElementType.Pillow, sick.SickColor),
        ColorPhoto or SleepingPillow => new ElementKey(ElementType.Pillow, element.Color),
        _ => null,
    };

    private static Direction FacingOf(Element element) => element switch
    {
        IElementOnTrack or DrivingCollector or YoyoBase or WoolBall => Direction.None,
        IDirection walker => walker.GetDirection(),
        RaySweeper sweeper => sweeper is Telescope ? sweeper.GetDirection() : sweeper.Direction,
        OilRobot robot => robot.Direction,
        InvisibleBlocker { Generator: OilRobot robot } => robot.Direction,
        Laser laser => laser.LaserDirection,
        VacuumVessel vessel => vessel.Direction,
        SpaceStation station => station.Direction,
        Lighthouse tower when tower.GetAllowedDirections() is { Count: > 0 } ways => ways[(tower.CurrentActivationCount + 1) % ways.Count],
        _ => Direction.None,
    };
}
