using System.Numerics;
using Noxa.Assets;

namespace Noxa.Ui;

/// <summary>The game's ways of writing. Give a size where the default doesn't fit: <c>Lettering.Label with { Size = 44 }</c>.</summary>
public static class Lettering
{
    private static readonly Font Font = Font.Load(Fonts.OpenSansSemiBold);

    /// <summary>On panels: names of things, numbers.</summary>
    public static readonly TextStyle Label = new(Font, 38, Palette.Ink);

    /// <summary>On panels: remarks beside or above things.</summary>
    public static readonly TextStyle Caption = new(Font, 28, Palette.Caption);

    /// <summary>On coloured ground that is dark and calm enough for letters without outline.</summary>
    public static readonly TextStyle Plain = new(Font, 30, Color.White);

    /// <summary>On panels: what the player has reached.</summary>
    public static readonly TextStyle Score = new(Font, 104, Palette.Score) { OutlineColor = Color.White };

    public static readonly TextStyle OnRibbon = Outlined(60, Palette.DeepPink);
    public static readonly TextStyle OnGreen = Outlined(40, Palette.DeepGreen);
    public static readonly TextStyle OnBlue = Outlined(34, Palette.DeepBlue);
    public static readonly TextStyle OnViolet = Outlined(84, Palette.DeepViolet);
    public static readonly TextStyle OnGold = Outlined(32, Palette.DeepGold);

    private static TextStyle Outlined(float size, Color outline) => new(Font, size, Color.White)
    {
        OutlineColor = outline,
        ShadowColor = outline,
        ShadowOffset = new Vector2(0, -0.06f),
    };
}
