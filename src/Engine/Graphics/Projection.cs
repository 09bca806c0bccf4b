using System.Numerics;

namespace Noxa.Engine;

/// <summary>How an area of the stage fills a window or an off-screen picture.</summary>
internal readonly record struct Projection(Rect Area, int PixelWidth, int PixelHeight, bool IsUpsideDown)
{
    /// <summary>Scale and shift from the stage to the card's −1…1.</summary>
    public Vector4 ToCard
    {
        get
        {
            var scale = new Vector2(2, IsUpsideDown ? -2 : 2) / Area.Size;
            return new Vector4(scale, -Area.Center.X * scale.X, -Area.Center.Y * scale.Y);
        }
    }

    public (int X, int Y, int Width, int Height) PixelsOf(Rect clip)
    {
        var card = ToCard;
        int left = Pixel(clip.X * card.X + card.Z, PixelWidth), right = Pixel(clip.Right * card.X + card.Z, PixelWidth);
        int low = Pixel(clip.Y * card.Y + card.W, PixelHeight), high = Pixel(clip.Top * card.Y + card.W, PixelHeight);
        return (left, Math.Min(low, high), Math.Max(0, right - left), Math.Abs(high - low));
    }

    private static int Pixel(float place, int size) => (int)MathF.Round((Math.Clamp(place, -1, 1) + 1) / 2 * size);
}
