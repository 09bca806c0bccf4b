/*
 * Walks the JSON tree of a level and fills the lists of the preset it was given. Read takes the
 * sizes and then passes each named array through ReadAll, which calls one reading method per
 * entry. Cage, switcher and bonus numbers become element types through Find, and most colours go
 * through the preset's mapping, so ColorMapping has to be set before Read is called. Numbers
 * without a meaning in those tables end in a FormatException.
 */
using System.Globalization;

namespace Noxa.Switcher;

/// <summary>Fills a preset from the tree of a level's board. Places in the file are written row first.</summary>
internal sealed class PresetReader(JsonNode level, Preset preset)
{
    /// <summary>
    /// Stands in the type slot of a wanted element when its kind is given by a cage or switcher
    /// number instead.
    /// </summary>
    private const int CageOrSwitcher = -1;
    private const int NoNumber = -1;

    /// <summary>
    /// Appends to the preset's lists without clearing them, so a second call on the same preset
    /// would double the entries.
    /// </summary>
    public void Read()
    {
        preset.Colors = level["colors"].AsInt;
        preset.Columns = level["cols"].AsInt;
        preset.Rows = level["rows"].AsInt;
        ReadAll("tiles", preset.Tiles, ReadTile);
        ReadAll("entities", preset.Elements, ReadEntity);
        ReadAll("experiments", preset.Experiments, ReadPlain);
        ReadAll("collectors", preset.Collectors, ReadPlain);
        ReadAll("milks", preset.Milks, item => new PresetElement(Place(item), ElementType.Bottle, ElementColor.None, item[2].AsInt));
        ReadAll("chains", preset.Chains, ReadChain);
        ReadAll("lockers", preset.Cages, ReadCage);
        ReadAll("switchers", preset.Switchers, ReadSwitcher);
        ReadAll("drops", preset.Drops, ReadDrop);
        ReadAll("bonuses", preset.Bonuses, ReadBonus);
    }

    /// <summary>
    /// Swaps the order of the file: [3, 5, …] becomes x = 5, y = 3.
    /// </summary>
    private static Position Place(JsonNode item) => new(item[1].AsInt, item[0].AsInt);

    private static PresetTile ReadTile(JsonNode item) => item.Count > 1
        ? new PresetChainTile(
            (GameBoard.CellState)item[0].AsInt, (ChainElement.ChainType)item[1].AsInt, (ChainElement.ChainLayout)item[2].AsInt)
        : new PresetTile((GameBoard.CellState)item.AsInt);

    private static List<PresetElement> ReadChain(JsonNode chain)
    {
        // The step belongs to the whole chain and is stored as the parameter of each link.
        int step = chain["step"].AsInt;
        return [.. chain["elements"].Items.Select(link => new PresetChain(
            (ChainElement.ChainLayout)link[5].AsInt,
            (ChainElement.ChainType)link[4].AsInt,
            Place(link),
            (ElementType)link[3].AsInt,
            (ElementColor)link[2].AsInt,
            step))];
    }

    private static PresetElement ReadCage(JsonNode item)
    {
        var type = Find(LevelNumbers.LockerTypeToElementType, item[2], "Locker");
        // A fourth entry counts only when there are exactly four. As a number it is the parameter
        // and the direction is Right; as an array it holds the direction and the parameter is 0.
        var extra = item.Count == 4 ? item[3] : 0;
        return new PresetElement(
            Place(item),
            type,
            ElementColor.None,
            extra.IsArray ? 0 : extra.AsInt,
            extra.IsArray ? (Direction)extra[0].AsInt : Direction.Right,
            lockerType: (LockerType)item[2].AsInt);
    }

    private static PresetBonus ReadBonus(JsonNode item)
    {
        var type = Find(LevelNumbers.BonusTypeToElementType, item[6], "Bonus");
        bool up = item[2].AsInt == 1, right = item[3].AsInt == 1, down = item[4].AsInt == 1, left = item[5].AsInt == 1;
        // The order of the cases matters: all four flags would also fit the vertical case, so Full
        // comes first. Up and down together make a vertical axis, and a single side flag then
        // gives the direction; 1, 1, 0, 1 falls through to the last case and gives Horizontal and
        // Up.
        var (axis, direction) = (up, right, down, left) switch
        {
            _ when !PresetParser.IsStellar(type) => (BonusElement.BonusFullAxis.None, Direction.None),
            (true, true, true, true) => (BonusElement.BonusFullAxis.Full, Direction.None),
            (true, _, true, _) => (BonusElement.BonusFullAxis.Vertical, right ? Direction.Right : left ? Direction.Left : Direction.None),
            _ => (right && left ? BonusElement.BonusFullAxis.Horizontal : BonusElement.BonusFullAxis.None,
                up ? Direction.Up : down ? Direction.Down : Direction.None),
        };
        return new PresetBonus(Place(item), type, axis, direction);
    }

    /// <summary>
    /// Looks the number up as a key of the table, and names the kind and the number in the
    /// exception when it is missing.
    /// </summary>
    private static ElementType Find<TNumber>(IReadOnlyDictionary<TNumber, ElementType> numbers, JsonNode number, string what)
        where TNumber : struct, Enum =>
        numbers.TryGetValue((TNumber)Enum.ToObject(typeof(TNumber), number.AsInt), out var type)
            ? type
            : throw new FormatException($"{what}: {number.AsInt.ToString(CultureInfo.InvariantCulture)} is not implemented");

    private void ReadAll<T>(string key, List<T> into, Func<JsonNode, T?> read) where T : class
    {
        // A null from the reading method skips the entry, as ReadDrop does for lengths other than
        // 2 and 6.
        foreach (var item in level[key].Items)
            if (read(item) is { } entry) into.Add(entry);
    }

    /// <summary>
    /// Accepts only indexes inside the mapping, 0 to 6 for the generated ones; a negative number
    /// throws here too.
    /// </summary>
    private ElementColor Mapped(JsonNode number) => number.AsInt is >= 0 and var index && index < preset.ColorMapping.Length
        ? preset.ColorMapping[index]
        : throw new FormatException($"Color: {number.AsInt.ToString(CultureInfo.InvariantCulture)} is not implemented");

    /// <summary>Negative numbers, such as the one for a random colour, stay as they are.</summary>
    private ElementColor MappedOrKept(JsonNode number) => number.AsInt < 0 ? (ElementColor)number.AsInt : Mapped(number);

    /// <summary>
    /// Type comes before colour here, while entities have the colour first.
    /// </summary>
    private PresetElement ReadPlain(JsonNode item) => new(Place(item), (ElementType)item[2].AsInt, Mapped(item[3]), item[4].AsInt);

    /// <summary>
    /// Keeps the file's switcher number beside the element type found for it.
    /// </summary>
    private PresetElement ReadSwitcher(JsonNode item) => new(
        Place(item),
        Find(LevelNumbers.SwitcherTypeToElementType, item[2], "Switcher"),
        Mapped(item[3]),
        item[4].AsInt,
        switcherType: (SwitcherType)item[2].AsInt);

    /// <summary>
    /// In the long form a switcher number of 1 or more wins over a cage number, and that over the
    /// plain type: [-1, t, c, 0, 3, 10] is the switcher 3, Ice, with a rate of 10.
    /// </summary>
    private PresetDrop? ReadDrop(JsonNode item) => item.Count switch
    {
        2 => new PresetDrop(Find(LevelNumbers.LockerTypeToElementType, item[0], "Locker"), ElementColor.None, item[1].AsInt),
        6 => new PresetDrop(
            item[4].AsInt >= 1 ? Find(LevelNumbers.SwitcherTypeToElementType, item[4], "Switcher")
            : item[3].AsInt >= 1 ? Find(LevelNumbers.LockerTypeToElementType, item[3], "Locker")
            : (ElementType)item[1].AsInt,
            MappedOrKept(item[2]),
            item[5].AsInt),
        _ => null,
    };

    /// <summary>
    /// [y, x, colour, type, parameter, [direction, what it waits for …]], where the array may also stand before the parameter.
    /// </summary>
    private PresetElement ReadEntity(JsonNode item)
    {
        var type = (ElementType)item[3].AsInt;
        // Handled before the rest because the array in the fifth place holds the layout of the
        // track here, which the code below would take for a direction.
        if (type is ElementType.Locomotive or ElementType.LocomotiveWagon)
        {
            var part = type == ElementType.Locomotive ? ChainElement.ChainType.Head : ChainElement.ChainType.Body;
            return new PresetChain((ChainElement.ChainLayout)item[4][0].AsInt, part, Place(item), type, ElementColor.None, 0);
        }

        int param = item[4].IsArray ? item[5].AsInt : item[4].AsInt;
        var direction = (Direction)(item[5].IsArray ? item[5][0] : item[4][0]).AsInt;
        // An array of one entry is only a direction; a longer one in the sixth place also names
        // what is waited for.
        var wanted = item[5].Count > 1 ? item[5] : JsonNode.Null;
        var wantedType = wanted.IsArray ? (ElementType)wanted[1].AsInt : ElementType.None;
        var wantedColor = wanted[2].AsInt < 0 ? ElementColor.Randomized : Mapped(wanted[2]);
        // With -1 as the type, the cage slot decides: -1 there means the switcher in the fifth
        // slot, and another value is the cage number itself.
        bool isSwitcher = (int)wantedType == CageOrSwitcher && wanted[3].AsInt == NoNumber;
        bool isCage = (int)wantedType == CageOrSwitcher && !isSwitcher;
        if (isSwitcher) wantedType = Find(LevelNumbers.SwitcherTypeToElementType, wanted[4], "Switcher");
        if (isCage) wantedType = Find(LevelNumbers.LockerTypeToElementType, wanted[3], "Locker");

        var color = MappedOrKept(item[2]);
        // These overrides come after the lookups, so the wanted type stays resolved while the
        // flags that tell where it came from are cleared.
        if (type == ElementType.PuppetGenerator) (color, param, isCage, isSwitcher) = (ElementColor.Purple, 0, false, false);
        if (type == ElementType.MagicKey) (isCage, isSwitcher) = (false, false);
        return new PresetElement(Place(item), type, color, param, direction, wantedType, wantedColor, isCage, isSwitcher);
    }
}
