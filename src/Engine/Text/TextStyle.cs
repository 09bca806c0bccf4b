using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// How a text looks. Widths are shares of the text's size. The letters are softened by growing them a little, an outline lies under all
/// letters, and a shadow of both under the outline.
/// </summary>
public sealed record TextStyle(Font Font, float Size, Color Color)
{
    /// <summary>Between an i and its round dot before they grow: in em, and the pixels of it that must stay free.</summary>
    private const float DotGap = 0.094f, FreePixels = 1.25f;

    /// <summary>Without any, the thin strokes of small letters are pale.</summary>
    private const float LeastGrowth = 0.008f;

    /// <summary>By how much the letters grow and round off.</summary>
    public float Growth { get; init; } = 0.034f;

    public Color OutlineColor { get; init; } = Color.Clear;

    /// <summary>How far the outline reaches beyond the letters' edge before they grew.</summary>
    public float OutlineWidth { get; init; } = 0.1f;

    public Color ShadowColor { get; init; } = Color.Clear;

    public Vector2 ShadowOffset { get; init; } = new(0, -0.05f);

    /// <summary>How soft the shadow's edge is.</summary>
    public float ShadowBlur { get; init; }

    /// <summary>Small letters grow less, or an i would look like an l.</summary>
    /// <param name="pixels">Of the display, for an em.</param>
    internal float GrowthOn(float pixels) => Math.Min(Math.Max((DotGap - FreePixels / pixels) / 2, LeastGrowth), Growth);
}
