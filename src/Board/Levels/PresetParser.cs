namespace Noxa.Switcher;

/// <summary>Reads and writes the levels' boards.</summary>
public static partial class PresetParser
{
    public static Preset Parse(string data, int seed, bool randomizeColors) => throw new NotImplementedException();

    public static LockerType ElementTypeToLockerType(ElementType type) => throw new NotImplementedException();

    public static bool IsLockerType(ElementType type) => throw new NotImplementedException();

    public static SwitcherType ElementTypeToSwitcherType(ElementType type) => throw new NotImplementedException();

    public static bool IsSwitcherType(ElementType type) => throw new NotImplementedException();

    public static bool IsTileType(ElementType type) => throw new NotImplementedException();

    public static void SortElementsInPreset(List<PresetElement> elements) => throw new NotImplementedException();

    public static void SortElementsInChainPreset(List<List<PresetElement>> chains) => throw new NotImplementedException();
}
