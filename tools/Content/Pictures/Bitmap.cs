/*
 * Keeps a picture as rows of four bytes a pixel and carries it between Skia surfaces and plain
 * arrays. From copies a surface out, Bounds and Crop trim the result, and ToImage gives it back to
 * Skia. Join and Cover blend bitmaps of one size; Cover writes into its own array, so whoever
 * shares that array sees the change.
 */
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Premultiplied RGBA pixels.</summary>
internal sealed record Bitmap(int Width, int Height, byte[] Pixels)
{
    public byte Alpha(int x, int y) => Pixels[(y * Width + x) * 4 + 3];

    public static Bitmap From(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        return new Bitmap(pixels.Width, pixels.Height, pixels.GetPixelSpan().ToArray());
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Pixels);

    /// <summary>The smallest rectangle around all pixels with more than this alpha; empty when there are none.</summary>
    public SKRectI Bounds(int alpha = 0)
    {
        int left = Width, top = Height, right = 0, bottom = 0;
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                if (Alpha(x, y) > alpha)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), y + 1);
        // Right and bottom are exclusive: a lone pixel at (3, 5) gives 3, 5, 4, 6.
        return left < right ? new SKRectI(left, top, right, bottom) : SKRectI.Empty;
    }

    public Bitmap Crop(SKRectI area)
    {
        var pixels = new byte[area.Width * area.Height * 4];
        for (int y = 0; y < area.Height; y++)
            Pixels.AsSpan(((area.Top + y) * Width + area.Left) * 4, area.Width * 4).CopyTo(pixels.AsSpan(y * area.Width * 4));
        return new Bitmap(area.Width, area.Height, pixels);
    }

    /// <summary>Bitmaps of one size drawn over each other.</summary>
    public static Bitmap Join(IReadOnlyList<Bitmap> bitmaps)
    {
        if (bitmaps.Count == 1) return bitmaps[0];
        // The array is copied too, or Cover would overwrite the first bitmap's pixels.
        var result = bitmaps[0] with { Pixels = [.. bitmaps[0].Pixels] };
        foreach (var above in bitmaps.Skip(1)) result.Cover(above);
        return result;
    }

    /// <summary>Draws another bitmap of the same size over this one.</summary>
    public void Cover(Bitmap above)
    {
        var (from, to) = (above.Pixels, Pixels);
        for (int i = 0; i < to.Length; i += 4)
        {
            // Premultiplied, so only the lower colour is scaled: alpha 155 leaves 100 free, and a
            // 51 beneath adds (51 * 100 + 127) / 255 = 20.
            uint free = 255u - from[i + 3];
            if (free == 255) continue;
            for (int c = 0; c < 4; c++) to[i + c] = (byte)(from[i + c] + (to[i + c] * free + 127) / 255);
        }
    }
}
