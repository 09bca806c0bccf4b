/*
 * Makes a font in memory whose sizes are round numbers, so that tests can work out by hand where
 * letters must lie. Make describes the glyphs, which share the one block that DrawBlock paints as
 * a distance field. The constants count pixels of that page, and dividing by Em turns them into
 * em.
 */
using Noxa.Engine;

namespace Noxa.Tests;

/// <summary>A font whose letters are all the same block, 0.5 em wide and as high as a capital, with 0.6 em from pen to pen.</summary>
public static class BlockFont
{
    public const float Advance = 0.6f;
    private const int Em = 40, Width = 20, Height = 28, Reach = 8;

    public static Font Make() => new(new FontData
    {
        Name = "Blocks",
        Ascent = 1,
        Descent = 0.3f,
        LineHeight = 1.2f,
        CapHeight = Height / (float)Em,
        PixelsPerEm = Em,
        Inside = Reach / (float)Em,
        Outside = Reach / (float)Em,
        Page = DrawBlock(),
        Glyphs =
        [
            new GlyphData(' ', Advance, 0, 0, 0, 0),
            .. Enumerable.Range('!', 'z' - '!')
                .Select(character => new GlyphData((char)character, Advance, 0, 0, Width + 2 * Reach, Height + 2 * Reach)
            {
                Left = -Reach / (float)Em,
                Top = (Height + Reach) / (float)Em,
            }),
        ],
        Kerning = new() { [('A', 'V')] = -0.1f },
    });

    private static ImageData DrawBlock()
    {
        int width = Width + 2 * Reach, height = Height + 2 * Reach;
        var pixels = new byte[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // Distance to the block's edge in pixels, negative outside. It is mapped from
                // -8..8 to 0..255, so the edge itself lies at half: the pixels beside it get 119
                // and 135.
                float inside = Math.Min(Math.Min(x, width - 1 - x), Math.Min(y, height - 1 - y)) + 0.5f - Reach;
                pixels[y * width + x] = (byte)(Math.Clamp((inside + Reach) / (2 * Reach), 0, 1) * 255);
            }
        return ImageData.Pack(width, height, 1, pixels);
    }
}
