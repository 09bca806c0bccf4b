using System.Numerics;

namespace Noxa.Engine;

/// <summary>A picture cut from a texture. Transparent edges may be trimmed: it still counts with its full size.</summary>
public sealed class Sprite
{
    public const float PixelsPerUnit = 100;

    // Held so that the picture keeps its place on a shared texture.
    private readonly PagedPicture? picture;
    private Rect? filledArea;
    private SpriteSlices? slices;

    public Sprite(Texture texture) : this(texture, new Rect(0, 0, texture.Width, texture.Height))
    {
    }

    /// <param name="texture">May hold other sprites too.</param>
    /// <param name="area">In pixels, y counted down from the texture's upper edge.</param>
    public Sprite(Texture texture, Rect area)
    {
        Texture = texture;
        Texels = new Rect(area.X / texture.Width, area.Y / texture.Height, area.Width / texture.Width, area.Height / texture.Height);
        Size = area.Size / PixelsPerUnit;
    }

    internal Sprite(PagedPicture picture) : this(picture.Texture, picture.Area) => this.picture = picture;

    public string Name { get; init; } = "";

    /// <summary>Stays known while the sprite is in use: else whoever asks for it next would put it on the card a second time.</summary>
    internal Drawing? Source { get; init; }

    public Texture Texture { get; }

    /// <summary>Full size in units of the world.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Where the sprite's own origin lies in its full area, from (0, 0) lower left to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>The part of the full area that holds pixels, from 0 to 1.</summary>
    public Rect Filled { get; init; } = new(0, 0, 1, 1);

    /// <summary>Edges that keep their size when the sprite is stretched, in units: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Full area around the pivot.</summary>
    public Rect Area => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>What of the area holds pixels. Asked for in each frame, so it is kept.</summary>
    internal Rect FilledArea => filledArea ??= Area.Part(Filled);

    /// <summary>The sprite cut at its border.</summary>
    internal SpriteSlices Slices => slices ??= new SpriteSlices(this);

    /// <summary>The part of the texture from 0 to 1, y counted down.</summary>
    internal Rect Texels { get; }

    /// <summary>
    /// What is seen of a part that is given from (0, 0) lower left to (1, 1): where it lies on the texture, and what of the part it
    /// fills. Nothing where all is transparent.
    /// </summary>
    internal (Rect Texels, Rect Filled)? Cut(Rect part)
    {
        var shown = part.Intersect(Filled);
        if (shown.IsEmpty) return null;
        var texels = new Rect(
            Texels.X + (shown.X - Filled.X) / Filled.Width * Texels.Width,
            Texels.Y + (Filled.Top - shown.Top) / Filled.Height * Texels.Height,
            shown.Width / Filled.Width * Texels.Width, shown.Height / Filled.Height * Texels.Height);
        var filled = new Rect(
            (shown.X - part.X) / part.Width, (shown.Y - part.Y) / part.Height, shown.Width / part.Width, shown.Height / part.Height);
        return (texels, filled);
    }
}
