/*
 * Turns a preset and its goals into the JSON text of a level file, the counterpart of
 * PresetReader. DumpToJson first sorts the preset's own lists in place, then builds one array per
 * kind of entry through List and a Write method for each kind. Most entries start with row and
 * column from At, and the rest of their layout has to match what the reader expects, position by
 * position. Goals are the exception: RequirementsParser reads those, by the length of the entry.
 */
namespace Noxa.Switcher;

public static partial class PresetParser
{
    /// <summary>
    /// Written as the step of a chain that has no head to take it from.
    /// </summary>
    private const int StepWithoutHead = 2;

    /// <summary>
    /// Sorts the lists of the preset and writes it as a level file keeps it. Colours are written as they are, not mapped back.
    /// </summary>
    /// <exception cref="FormatException">A cage or switcher has no number in level files.</exception>
    public static string DumpToJson(Preset preset, IEnumerable<Requirement>? requirements)
    {
        foreach (var list in new[] { preset.Elements, preset.Cages, preset.Milks, preset.Switchers, preset.Collectors, preset.Experiments })
            SortElementsInPreset(list);
        // Empty chains have to go before the sort, which compares chains by their first link and
        // would throw on an empty one.
        preset.Chains.RemoveAll(chain => chain.Count == 0);
        SortElementsInChainPreset(preset.Chains);

        var level = JsonNode.NewObject();
        level["colors"] = preset.Colors;
        level["cols"] = preset.Columns;
        level["rows"] = preset.Rows;
        level["tiles"] = List(preset.Tiles, WriteTile);
        level["entities"] = List(preset.Elements, WriteEntity);
        level["lockers"] = List(preset.Cages, WriteCage);
        level["milks"] = List(preset.Milks, milk => At(milk, milk.AdditionalParam));
        level["chains"] = List(preset.Chains, WriteChain);
        level["switchers"] = List(preset.Switchers, WriteSwitcher);
        level["collectors"] = List(preset.Collectors, WritePlain);
        level["experiments"] = List(preset.Experiments, WritePlain);
        level["bonuses"] = List(preset.Bonuses, WriteBonus);
        // A drop rate below 1 is left out of the file, as are goals with an amount below 1 in the
        // next line.
        level["drops"] = List(preset.Drops.Where(drop => drop.AdditionalParam >= 1), WriteDrop);
        level["gatherers"] = List((requirements ?? []).Where(goal => goal.Amount >= 1), WriteGoal);
        return level.ToString();
    }

    private static JsonNode List<T>(IEnumerable<T> entries, Func<T, JsonNode> write) => JsonNode.NewArray(entries.Select(write));

    /// <summary>
    /// Puts y before x, the order in which the reader's Place takes them, and appends the values
    /// behind them.
    /// </summary>
    private static JsonNode At(PresetElement entry, params ReadOnlySpan<JsonNode> values)
    {
        var item = JsonNode.NewArray(entry.Position.y, entry.Position.x);
        foreach (var value in values) item.Add(value);
        return item;
    }

    /// <summary>
    /// The reader tells the two forms apart by length: a track cell is an array of three numbers, a
    /// plain cell a bare number.
    /// </summary>
    private static JsonNode WriteTile(PresetTile tile) => tile is PresetChainTile track
        ? JsonNode.NewArray((int)track.CellState, (int)track.ChainType, (int)track.Layout)
        : (int)tile.CellState;

    private static JsonNode WritePlain(PresetElement entry) => At(entry, (int)entry.Type, (int)entry.Color, entry.AdditionalParam);

    private static JsonNode WriteEntity(PresetElement entry)
    {
        var item = At(entry, (int)entry.Color, (int)entry.Type);
        if (entry is PresetChain link && !LevelEditorMetadata.IsChainLayoutIgnored(entry.Type))
            item.Add(JsonNode.NewArray((int)link.Layout));
        bool hasDirection = !LevelEditorMetadata.IsDirectionIgnored(entry.Type)
            && entry.Direction is not (Direction.None or Direction.NotDefined);
        // With something to wait for, the parameter is written even when it is 0, because the
        // reader looks for the long array only in the sixth place.
        if (entry.DynamicElementType is not (0 or ElementType.None))
        {
            item.Add(entry.AdditionalParam);
            item.Add(WriteWanted(entry, hasDirection ? entry.Direction : Direction.NotDefined));
            return item;
        }
        // Here the direction array comes before the parameter: direction d and parameter 3 give
        // [y, x, colour, type, [d], 3], and without a direction the 3 moves up into the fifth
        // place.
        if (hasDirection) item.Add(JsonNode.NewArray((int)entry.Direction));
        if (entry.AdditionalParam != 0) item.Add(entry.AdditionalParam);
        return item;
    }

    /// <summary>The element that another one waits for; cages and switchers go by their own numbers.</summary>
    private static JsonNode WriteWanted(PresetElement entry, Direction direction)
    {
        var type = entry.DynamicElementType;

        // The egg's own number is the one that announces a cage.
        bool isCage = entry.IsCageInDynamic || type == ElementType.ColorEgg;
        // A cage or switcher leaves -1 in the type slot and puts its number in the fourth or fifth
        // slot. The reader takes -1 in both the type and the cage slot as the sign of a switcher.
        return JsonNode.NewArray(
            (int)direction,
            isCage || entry.IsSwitcherInDynamic ? NoNumber : (int)type,
            (int)entry.DynamicElementColor,
            isCage ? (int)LevelNumbers.LockerTypeToElementType.NumberOf(type, (LockerType)NoNumber) : NoNumber,
            entry.IsSwitcherInDynamic ? (int)LevelNumbers.SwitcherTypeToElementType.NumberOf(type, (SwitcherType)NoNumber) : NoNumber);
    }

    private static JsonNode WriteCage(PresetElement cage)
    {
        var item = At(cage, (int)ElementTypeToLockerType(cage.Type));
        // The fourth entry is a number for the parameter or an array for the direction, never
        // both: a parameter of 1 or more wins, and a negative one writes neither.
        if (cage.AdditionalParam >= 1) item.Add(cage.AdditionalParam);
        else if (cage.AdditionalParam == 0 && LevelEditorMetadata.HasDirection(cage.Type)) item.Add(JsonNode.NewArray((int)cage.Direction));
        return item;
    }

    private static JsonNode WriteChain(List<PresetElement> chain)
    {
        var item = JsonNode.NewObject();
        item["elements"] =
            List(chain.Cast<PresetChain>(), link => At(link, (int)link.Color, (int)link.Type, (int)link.Chain, (int)link.Layout));
        // Only the last head's parameter reaches the file, since the step is stored once per
        // chain; the reader then gives it to each link.
        item["step"] =
            chain.FindLast(link => link is PresetChain { Chain: ChainElement.ChainType.Head })?.AdditionalParam ?? StepWithoutHead;
        return item;
    }

    private static JsonNode WriteSwitcher(PresetElement switcher)
    {
        var item = At(switcher, (int)ElementTypeToSwitcherType(switcher.Type), (int)switcher.Color);
        if (switcher.AdditionalParam != 0) item.Add(switcher.AdditionalParam);
        return item;
    }

    private static JsonNode WriteBonus(PresetBonus bonus)
    {
        // A type without a bonus number doesn't throw here; it is written with the number of
        // StellarField.
        var number = LevelNumbers.BonusTypeToElementType.NumberOf(bonus.BonusType, BonusType.StellarField);
        var way = bonus.PositionDirection;
        // Across its axis a stellar field may point one way; the flags of that side tell it.
        (bool up, bool right, bool down, bool left) = bonus.Axis switch
        {
            BonusElement.BonusFullAxis.Vertical => (true, way.x > 0, true, way.x < 0),
            BonusElement.BonusFullAxis.Horizontal => (way.y < 0, true, way.y > 0, true),
            BonusElement.BonusFullAxis.None when IsStellar(bonus.BonusType) => (way.y < 0, false, way.y > 0, false),
            _ => (true, true, true, true),
        };
        // The flags run up, right, down, left. A vertical field with the step (1, 0) gives 1, 1,
        // 1, 0, which the reader turns back into Vertical and Right.
        return JsonNode.NewArray(bonus.Position.y, bonus.Position.x, up ? 1 : 0, right ? 1 : 0, down ? 1 : 0, left ? 1 : 0, (int)number);
    }

    /// <summary>
    /// Shared with the reader, which gives the four flags a meaning only for these types.
    /// </summary>
    internal static bool IsStellar(ElementType type) => type is ElementType.StellarField or ElementType.PermanentStellarField
        or ElementType.DoubleStellarField or ElementType.StrongStellarField;

    private static JsonNode WriteDrop(PresetDrop drop)
    {
        // The diamond has a short form of two entries; the reader chooses between the forms by
        // their length.
        if (drop.Type == ElementType.Diamond) return JsonNode.NewArray((int)LockerType.Diamond, drop.AdditionalParam);
        int cage = (int)LevelNumbers.LockerTypeToElementType.NumberOf(drop.Type, LockerType.None);
        // Type, cage and switcher have a slot each, and 0 marks a cage or switcher slot as unused,
        // since the reader accepts numbers from 1 up. The switcher is looked up only when no cage
        // was found, so at most one of the two is filled.
        int switcher = cage == 0 ? (int)LevelNumbers.SwitcherTypeToElementType.NumberOf(drop.Type, SwitcherType.None) : 0;
        var plain = cage == 0 && switcher == 0 ? drop.Type : ElementType.None;
        return JsonNode.NewArray(-1, (int)plain, (int)drop.Color, cage, switcher, drop.AdditionalParam);
    }

    private static JsonNode WriteGoal(Requirement goal)
    {
        if (goal.Type == ElementType.Pillow)
            return JsonNode.NewArray((int)GameBoard.CellState.GoldTile, 1, (int)goal.Color, 0, goal.Amount);
        // The -1 in the second place tells RequirementsParser to go by the floor in the first.
        if (IsTileType(goal.Type))
            return JsonNode.NewArray((int)LevelEditorMetadata.GetTileCellState(goal.Type), -1, 0, 0, goal.Amount);
        // A cage goal is known by a fourth entry other than 0, which is tested before the floor,
        // so the other goals of five entries keep 0 there.
        if (IsLockerType(goal.Type)) return JsonNode.NewArray(-1, -1, 0, (int)ElementTypeToLockerType(goal.Type), goal.Amount);
        // A switcher goal is the one form with six entries, and that length alone makes the parser
        // look for its number in the fifth place.
        return IsSwitcherType(goal.Type)
            ? JsonNode.NewArray(-1, -1, 0, 0, (int)ElementTypeToSwitcherType(goal.Type), goal.Amount)
            : JsonNode.NewArray(-1, (int)goal.Type, (int)goal.Color, 0, goal.Amount);
    }
}
