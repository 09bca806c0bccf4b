namespace Noxa.Switcher;

/// <summary>Reads and writes the levels' boards.</summary>
public static partial class PresetParser
{
    private const int NoNumber = -1;

    /// <exception cref="FormatException">The text is no JSON or uses a number that stands for nothing.</exception>
    public static Preset Parse(string data, int seed, bool randomizeColors) => Read(JsonNode.Parse(data), seed, randomizeColors);

    /// <summary>For many games of one level, whose text is parsed once.</summary>
    public static Preset Read(JsonNode level, int seed, bool randomizeColors)
    {
        var preset = new Preset
        {
            ColorMapping = randomizeColors ? GenerateRandomColorMapping(seed) : GenerateDefaultColorMapping(),
            Seed = seed,
        };
        new PresetReader(level, preset).Read();
        return preset;
    }

    public static LockerType ElementTypeToLockerType(ElementType type) =>
        IsLockerType(type)
            ? LevelNumbers.LockerTypeToElementType.NumberOf(type, default)
            : throw new FormatException($"Element: {type} does not map to a locker.");

    public static bool IsLockerType(ElementType type) =>
        LevelNumbers.LockerTypeToElementType.NumberOf(type, (LockerType)NoNumber) != (LockerType)NoNumber;

    public static SwitcherType ElementTypeToSwitcherType(ElementType type) =>
        IsSwitcherType(type)
            ? LevelNumbers.SwitcherTypeToElementType.NumberOf(type, default)
            : throw new FormatException($"Element: {type} does not map to a switcher.");

    public static bool IsSwitcherType(ElementType type) =>
        LevelNumbers.SwitcherTypeToElementType.NumberOf(type, (SwitcherType)NoNumber) != (SwitcherType)NoNumber;

    public static bool IsTileType(ElementType type) => LevelEditorMetadata.GetTileCellState(type) != GameBoard.CellState.NotDefined;

    /// <summary>What shares a cell keeps its order: the later one stands over the earlier.</summary>
    public static void SortElementsInPreset(List<PresetElement> elements) =>
        elements.InsertionSort((a, b) => InReadingOrder(a.Position, b.Position));

    public static void SortElementsInChainPreset(List<List<PresetElement>> chains) =>
        chains.InsertionSort((a, b) => InReadingOrder(a[0].Position, b[0].Position));

    private static int InReadingOrder(Position a, Position b) => a.y != b.y ? a.y.CompareTo(b.y) : a.x.CompareTo(b.x);
}
