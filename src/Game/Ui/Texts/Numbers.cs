using System.Globalization;

namespace Noxa;

/// <summary>How the player's language writes numbers.</summary>
public static class Numbers
{
    /// <summary>Where a comma is the decimal point.</summary>
    private static readonly NumberFormatInfo WithComma = new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "." };

    public static NumberFormatInfo Format => Language.instance?.CurrentLang is null or "en" ? NumberFormatInfo.InvariantInfo : WithComma;
}
