namespace Noxa.Switcher;

public static partial class PresetParser
{
    /// <summary>Sorts the lists of the preset and writes it as a level file keeps it.</summary>
    public static string DumpToJson(Preset preset, IEnumerable<Requirement>? requirements) => throw new NotImplementedException();
}
