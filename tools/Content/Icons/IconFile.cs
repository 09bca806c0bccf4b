/*
 * Builds an .ico file in memory. Write encodes the pictures first, because the list that stands
 * ahead of them must give the length and the offset of each PNG.
 */
using SkiaSharp;

namespace Noxa.Content;

/// <summary>The format of .ico files: a list, then each picture as a PNG.</summary>
internal static class IconFile
{
    private const int ListLength = 6, EntryLength = 16;

    public static byte[] Write(IEnumerable<Bitmap> pictures)
    {
        var files = pictures.Select(picture => (picture.Width, picture.Height, Png: Encode(picture))).ToArray();
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write([0, 0, 1, 0]);
        writer.Write((short)files.Length);
        // Offset of the first PNG, right behind the list: 6 + 16 * 9 = 150 for nine pictures. Each
        // entry moves it on by its own length, so the pictures must follow in the same order.
        int place = ListLength + EntryLength * files.Length;
        foreach (var (width, height, png) in files)
        {
            // 256 is written as 0.
            writer.Write([(byte)width, (byte)height, 0, 0, 1, 0, 32, 0]);
            writer.Write(png.Length);
            writer.Write(place);
            place += png.Length;
        }
        foreach (var file in files) writer.Write(file.Png);
        return bytes.ToArray();
    }

    private static byte[] Encode(Bitmap picture)
    {
        using var image = picture.ToImage();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
