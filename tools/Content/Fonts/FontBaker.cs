/*
 * Draws the characters that the font has out of fixed ranges, turns their outlines into distance
 * fields, packs these on one page and gathers metrics and kerning. The arrays in Bake run in
 * parallel: index i means the same character in characters, drawn, fields, places and glyphs. A
 * character without a field, such as a blank, keeps its advance but takes no room on the page.
 * Pixels serve for drawing and packing; the glyph measures are stored in em.
 */
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Turns a font file into distance fields on one page.</summary>
internal sealed class FontBaker(string name, Stream file)
{
    /// <summary>
    /// Fixes the resolution of the fields: with it, Inside is 3.84 pixels and Outside 12.8.
    /// </summary>
    private const float PixelsPerEm = 64;
    private const int PageWidth = 2048;

    /// <summary>Room for the strokes within that sharpen, and for outlines and soft shadows around a letter.</summary>
    private const float Inside = .06f, Outside = .2f;

    /// <summary>Added between letters, in em: they are drawn fatter than the font has them.</summary>
    private const float Air = .02f;

    /// <summary>Latin with all accents, Greek, Cyrillic, punctuation, currencies and signs.</summary>
    private static readonly (int First, int Last)[] Ranges =
    [
        (0x20, 0x24F), (0x2B0, 0x2FF), (0x370, 0x52F), (0x1E00, 0x1EFF), (0x2000, 0x25FF),
    ];

    public FontData Bake()
    {
        using var data = SKData.Create(file);
        using var typeface = SKTypeface.FromData(data);
        using var font = new SKFont(typeface, PixelsPerEm) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        // All ranges end below 0x10000, so the cast to char loses nothing.
        var characters = Ranges.SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1))
            .Where(character => font.ContainsGlyph(character)).Select(character => (char)character).ToArray();
        var drawn = characters.Select(character => Draw(font, character)).ToArray();
        // Drawing uses the one shared font in sequence; only measuring is parallel, and AsOrdered
        // keeps each field at its character's index.
        var fields = drawn.AsParallel().AsOrdered().Select(glyph => Measure(glyph.Outline)).ToArray();
        var (places, height) = Arrange(fields);
        var page = new byte[PageWidth * height];
        var glyphs = new GlyphData[characters.Length];
        for (int i = 0; i < characters.Length; i++)
        {
            var (x, y) = places[i];
            if (fields[i] is { } field)
                for (int row = 0; row < field.Height; row++)
                    field.Pixels.AsSpan(row * field.Width, field.Width).CopyTo(page.AsSpan((y + row) * PageWidth + x));
            // Skia's y axis points down, so Top changes its sign: a field that starts 48 pixels
            // above the baseline gets .75 em.
            glyphs[i] = new GlyphData(characters[i], drawn[i].Advance, (ushort)x, (ushort)y,
                (ushort)(fields[i]?.Width ?? 0), (ushort)(fields[i]?.Height ?? 0))
            {
                Left = (fields[i]?.Left ?? 0) / PixelsPerEm,
                Top = -(fields[i]?.Top ?? 0) / PixelsPerEm,
            };
        }
        // Kerning compares inked letters only, and measures against the letter 'n': a font without
        // it fails there. The edge passed below is .2 / .26 * 255, about 196; pixels from that
        // value up count as ink.
        var inked = Enumerable.Range(0, characters.Length).Where(i => fields[i] is not null)
            .Select(i => (characters[i], fields[i]!, drawn[i].Advance));
        var metrics = font.Metrics;
        return new FontData
        {
            Name = name,
            Ascent = -metrics.Ascent / PixelsPerEm,
            Descent = metrics.Descent / PixelsPerEm,
            LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / PixelsPerEm,
            CapHeight = metrics.CapHeight / PixelsPerEm,
            PixelsPerEm = PixelsPerEm,
            Inside = Inside,
            Outside = Outside,
            Page = ImageData.Pack(PageWidth, height, 1, page),
            Glyphs = glyphs,
            Kerning = new OpticalKerning(PixelsPerEm, inked, Outside / (Inside + Outside) * 255).Find(),
        };
    }

    private static (SKPath? Outline, float Advance) Draw(SKFont font, char character)
    {
        ushort glyph = font.GetGlyph(character);
        // A width of 32 pixels becomes .5 + .02 = .52 em. Kerning starts from this advance, so it
        // sees the added air too.
        return (font.GetGlyphPath(glyph), font.GetGlyphWidths([glyph])[0] / PixelsPerEm + Air);
    }

    private static DistanceField? Measure(SKPath? outline) =>
        outline is null ? null : DistanceField.Of(outline, Inside * PixelsPerEm, Outside * PixelsPerEm);

    /// <summary>Places the fields in rows, the tallest first, a pixel apart.</summary>
    private static ((int X, int Y)[] Places, int Height) Arrange(DistanceField?[] fields)
    {
        var places = new (int X, int Y)[fields.Length];
        int x = 0, y = 0, rowHeight = 0;
        // With the tallest first, the first field of a row sets its height and little is wasted
        // below the others. Indices are sorted, not fields, so places stays in the order of the
        // characters.
        foreach (int i in Enumerable.Range(0, fields.Length).Where(i => fields[i] is not null).OrderByDescending(i => fields[i]!.Height))
        {
            var field = fields[i]!;
            // At x = 2000 a field 60 wide would end at 2060, beyond 2048, and opens a new row; one
            // 48 wide still fits.
            if (x + field.Width > PageWidth) (x, y, rowHeight) = (0, y + rowHeight, 0);
            places[i] = (x, y);
            x += field.Width + 1;
            rowHeight = Math.Max(rowHeight, field.Height + 1);
        }
        return (places, y + rowHeight);
    }
}
