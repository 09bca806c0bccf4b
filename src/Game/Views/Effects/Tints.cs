namespace Noxa.Switcher.View;

/// <summary>What light and fire on the board are coloured with.</summary>
internal static class Tints
{
    public static readonly Color Gold = Color.Parse("#FFC531");
    public static readonly Color Amber = Color.Parse("#FF8A1F");
    public static readonly Color Ember = Color.Parse("#FF4B2B");
    public static readonly Color Sky = Color.Parse("#7FD4FF");

    /// <summary>The light that a piece of this colour gives off.</summary>
    public static Color Of(ElementColor color) => color switch
    {
        ElementColor.Blue => Color.Parse("#4FA8FF"),
        ElementColor.Pink => Color.Parse("#FF8CC8"),
        ElementColor.Green => Color.Parse("#6FDC4A"),
        ElementColor.Red => Color.Parse("#FF5A5A"),
        ElementColor.Orange => Color.Parse("#FFAA33"),
        ElementColor.Purple => Color.Parse("#B07BFF"),
        _ => Color.White,
    };
}
