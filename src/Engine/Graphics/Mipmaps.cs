using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// The smaller copies of a texture. They are made here for just the pixels that were written: the driver would make them for the whole
/// texture, which takes a software renderer several frames' time.
/// </summary>
internal static class Mipmaps
{
    public const int Levels = 2;

    /// <summary>So many pixels of a row become one in the smallest copy.</summary>
    public const int Block = 1 << Levels;

    /// <summary>Left alone, the card takes the nearest copy even when it has to enlarge it, which blurs.</summary>
    public const float Sharpening = -0.45f;

    public static int InBlocks(int length) => (length + Block - 1) / Block * Block;

    /// <summary>Mixes each four pixels to one; the target may be the source itself.</summary>
    public static void Halve(ReadOnlySpan<byte> source, int width, int height, Span<byte> target)
    {
        const uint EveryOther = 0x00FF00FF, Rounding = 0x00020002;
        var from = MemoryMarshal.Cast<byte, uint>(source);
        var to = MemoryMarshal.Cast<byte, uint>(target);
        int next = 0;
        for (int y = 0; y < height; y += 2)
            for (int at = y * width, end = at + width; at < end; at += 2)
            {
                uint a = from[at], b = from[at + 1], c = from[at + width], d = from[at + width + 1];
                uint even = (a & EveryOther) + (b & EveryOther) + (c & EveryOther) + (d & EveryOther) + Rounding;
                uint odd = (a >> 8 & EveryOther) + (b >> 8 & EveryOther) + (c >> 8 & EveryOther) + (d >> 8 & EveryOther) + Rounding;
                to[next++] = even >> 2 & EveryOther | (odd >> 2 & EveryOther) << 8;
            }
    }
}
