using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Large pictures that the game fetches one at a time are ordinary image files.</summary>
internal static class EncodedPicture
{
    private const int Quality = 90;

    /// <summary>That share of the drawing's height, around its middle.</summary>
    public static byte[] Encode(this DrawingData drawing, SKEncodedImageFormat format, float share = 1)
    {
        var image = drawing.Whole.Image();
        int height = (int)(image.Height * share), row = image.Width * 4, first = (image.Height - height) / 2;
        using var pixels = new Bitmap(image.Width, height, image.Unpack()[(first * row)..((first + height) * row)]).ToImage();
        using var data = pixels.Encode(format, Quality);
        return data.ToArray();
    }
}
