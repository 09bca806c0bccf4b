using Noxa.Ui;

namespace Noxa;

/// <summary>How levels are numbered on the map; sizes are the world's.</summary>
internal static class PinNumbers
{
    public static readonly TextStyle Open = Lettering.OnBlue with { Size = 0.3f };
    public static readonly TextStyle Current = Open with { OutlineColor = Color.Parse("#9A3A12"), ShadowColor = Color.Parse("#9A3A12") };
}
