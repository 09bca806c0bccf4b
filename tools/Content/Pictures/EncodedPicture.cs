using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Large pictures that the game fetches one at a time are ordinary image files.</summary>
internal static class EncodedPicture
{
    private const int Quality = 90;

    public static byte[] Encode(this DrawingData drawing, SKEncodedImageFormat format)
    {
        var image = drawing.Whole.Image();
        using var pixels = new Bitmap(image.Width, image.Height, image.Unpack()).ToImage();
        using var data = pixels.Encode(format, Quality);
        return data.ToArray();
    }
}
