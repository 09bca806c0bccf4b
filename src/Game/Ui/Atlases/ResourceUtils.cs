/*
 * Estimates a texture's bytes from its kind, size and mipmaps, and turns a size in kilobytes into
 * text.
 */
using System.Globalization;

namespace Noxa;

/// <summary>How much memory textures take.</summary>
public static class ResourceUtils
{
    private const int KilobytesPerMegabyte = 1024;

    public static int GetBitsPerPixel(TextureKind format) => format == TextureKind.Picture ? 32 : 8;

    /// <summary>All smaller copies included.</summary>
    public static int CalculateTextureSizeBytes(Texture texture)
    {
        int size = 0;
        // Halving the longer side down to 1 takes as many levels as it has bits: 4 by 2 has 3. As
        // a Picture that is 32 + 8 + 4 = 44 bytes.
        int levels = texture.HasMipmaps ? BitLength(Math.Max(texture.Width, texture.Height)) : 1;
        for (int i = 0; i < levels; i++)
            size += GetBitsPerPixel(texture.Kind) * Math.Max(1, texture.Height >> i) * Math.Max(1, texture.Width >> i) / 8;
        return size;
    }

    /// <summary>
    /// 1023 gives "1023kb" and 1536 gives "1.50Mb", with a point in any culture.
    /// </summary>
    public static string FormatSizeString(int memSizeKB) => memSizeKB < KilobytesPerMegabyte
        ? memSizeKB + "kb"
        : ((float)memSizeKB / KilobytesPerMegabyte).ToString("0.00", CultureInfo.InvariantCulture) + "Mb";

    private static int BitLength(int n) => 32 - System.Numerics.BitOperations.LeadingZeroCount((uint)n);
}
