using Noxa.Ui;

namespace Noxa;

/// <summary>How levels are numbered on the map; sizes are the world's.</summary>
internal static class PinNumbers
{
    public static readonly TextStyle Open = Lettering.OnBlue with { Size = 0.3f };
    public static readonly TextStyle Current = Outlined("#9A3A12");
    public static readonly TextStyle Locked = Outlined("#4A4670");

    private static TextStyle Outlined(string color) => Open with { OutlineColor = Color.Parse(color), ShadowColor = Color.Parse(color) };
}
