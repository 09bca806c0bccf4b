namespace Noxa.Switcher;

/// <summary>Reads the goals of a level. Only some cages, switchers and floors can be goals.</summary>
public static class RequirementsParser
{
    /// <summary>The type of a goal that names a floor which can't be collected: nothing ever counts for it.</summary>
    public const ElementType Uncountable = (ElementType)(-999);

    private const int ByFloor = -1;

    private static readonly HashSet<LockerType> Cages =
    [
        LockerType.Egg, LockerType.Bee, LockerType.Ladybug, LockerType.Frog, LockerType.Butterfly, LockerType.Moskito, LockerType.Ant,
        LockerType.Bubble, LockerType.Diamond, LockerType.CoffeeBean, LockerType.HamsterCandy, LockerType.TennisBall, LockerType.Box,
        LockerType.GingerHouse, LockerType.DuckBouy, LockerType.Mask, LockerType.DivingMask, LockerType.Maracas, LockerType.FurHat,
        LockerType.DustBunnyLocker, LockerType.Peanut, LockerType.Scarf, LockerType.FairyWings, LockerType.DragonFly,
        LockerType.CosmonautHelmet, LockerType.MushroomPileus, LockerType.Mummy, LockerType.Shield,
    ];

    private static readonly HashSet<GameBoard.CellState> Floors =
    [
        GameBoard.CellState.Grass, GameBoard.CellState.PaintTile, GameBoard.CellState.ChemicalTile, GameBoard.CellState.SnowTile,
        GameBoard.CellState.SnotTile, GameBoard.CellState.MaroccanTile, GameBoard.CellState.GlitterTile, GameBoard.CellState.PaperTile,
    ];

    /// <summary>Null when the text names no goals at all.</summary>
    /// <exception cref="FormatException">A goal names a cage or switcher that can't be one.</exception>
    public static Requirement[]? Parse(string data, int seed, bool randomizeColors) => Read(JsonNode.Parse(data), seed, randomizeColors);

    /// <inheritdoc cref="Parse"/>
    public static Requirement[]? Read(JsonNode level, int seed, bool randomizeColors)
    {
        if (!level.Has("gatherers")) return null;
        var colors = randomizeColors ? PresetParser.GenerateRandomColorMapping(seed) : PresetParser.GenerateDefaultColorMapping();
        return [.. level["gatherers"].Items.Select(goal => Read(goal, colors))];
    }

    /// <summary>Level files have no words for most cages, switchers and floors as goals.</summary>
    public static bool CanBeGoal(ElementType type) =>
        PresetParser.IsTileType(type) ? Floors.Any(floor => LevelNumbers.Floors[floor] == type)
        : PresetParser.IsLockerType(type) ? Cages.Contains(PresetParser.ElementTypeToLockerType(type))
        : !PresetParser.IsSwitcherType(type) || type is ElementType.Climber or ElementType.MetalHead;

    /// <summary>The length of an entry tells what it holds.</summary>
    private static Requirement Read(JsonNode goal, ElementColor[] colors) => goal.Count switch
    {
        5 when goal[3].AsInt != 0 => new Requirement(Cage((LockerType)goal[3].AsInt), colors[0], goal[4].AsInt),
        5 when goal[1].AsInt == ByFloor => new Requirement(Floor((GameBoard.CellState)goal[0].AsInt), colors[0], goal[4].AsInt),
        5 => new Requirement((ElementType)goal[1].AsInt, Color(goal[2], colors), goal[4].AsInt),
        6 => new Requirement(Switcher(goal[4]), colors[0], goal[5].AsInt),
        _ => new Requirement((ElementType)goal[1].AsInt, Color(goal[2], colors), goal[3].AsInt),
    };

    private static ElementColor Color(JsonNode number, ElementColor[] colors) => number.AsInt is >= 0 and var index && index < colors.Length
        ? colors[index]
        : throw new FormatException($"Color:{number.AsText} is not implemented!");

    private static ElementType Cage(LockerType number) =>
        Cages.Contains(number)
            ? LevelNumbers.LockerTypeToElementType[number]
            : throw new FormatException($"Element:{number} is not implemented!");

    private static ElementType Floor(GameBoard.CellState number) => Floors.Contains(number) ? LevelNumbers.Floors[number] : Uncountable;

    private static ElementType Switcher(JsonNode number) => (SwitcherType)number.AsInt switch
    {
        SwitcherType.Climber => ElementType.Climber,
        SwitcherType.MetalHead => ElementType.MetalHead,
        _ => throw new FormatException($"Switcher id:{number.AsText} is not implemented!"),
    };
}
