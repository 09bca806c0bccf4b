using System.Globalization;

namespace Noxa;

public sealed class GoldModifiedValue : ModifiedIntValue
{
    private static readonly NumberFormatInfo Grouped = new() { NumberGroupSeparator = " " };

    public override int GetBaseValue() => Player.instance?.Gold ?? 0;

    public override string StringFromValue(int value) => value.ToString("N0", Grouped);
}
