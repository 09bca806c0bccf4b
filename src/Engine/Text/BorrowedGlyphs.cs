/*
 * Find takes a character from the machine's fonts to a finished glyph: MachineFonts gives the
 * typeface, DistanceField turns the outline into texels, and MakeRoom finds them a place on a
 * page. It remembers no characters, so asking twice would draw twice; the Font that owns it keeps
 * the answers. Pages are added as they fill up.
 */
using SkiaSharp;

namespace Noxa.Engine;

/// <summary>Makes glyphs of the machine's own fonts as they are needed, for names in scripts that the game's font doesn't hold.</summary>
internal sealed class BorrowedGlyphs(float pixelsPerEm, float inside, float outside)
{
    public static readonly Glyph Nothing = new(null, default, default, 0);

    private const int PageSize = 1024;
    private readonly List<(Texture Texture, ShelfPacker Room)> pages = [];

    /// <summary>None when no font of this machine knows the character.</summary>
    public Glyph? Find(int character)
    {
        if (IsInvisible(character)) return Nothing;
        if (MachineFonts.Find(character) is not { } typeface) return null;
        using var font = new SKFont(typeface, pixelsPerEm) { Hinting = SKFontHinting.None, Subpixel = true };
        ushort number = font.GetGlyph(character);
        float advance = font.GetGlyphWidths([number])[0] / pixelsPerEm;
        using var outline = font.GetGlyphPath(number);
        // A blank has no outline but still moves the pen. For anything else without one, null lets
        // the Font choose what stands in.
        if (outline is null || DistanceField.Of(outline, inside * pixelsPerEm, outside * pixelsPerEm) is not { } field)
            return char.IsWhiteSpace((char)character) ? new Glyph(null, default, default, advance) : null;
        // The spare column and row keep neighbours on the page apart.
        var (page, x, y) = MakeRoom(field.Width + 1, field.Height + 1);
        page.Write(x, y, field.Width, field.Height, field.Pixels);
        // The field counts rows downwards, the glyph's area upwards from the baseline. With Top
        // -30 and Height 40 the lower edge is 30 - 40 = -10, so the area reaches from -10 to 30.
        var area = new Rect(field.Left, -field.Top - field.Height, field.Width, field.Height);
        return new Glyph(page, Scale(new Rect(x, y, field.Width, field.Height), PageSize), Scale(area, pixelsPerEm), advance);
    }

    /// <summary>Joiners, direction marks and variation selectors change their neighbours and show nothing themselves.</summary>
    private static bool IsInvisible(int character) =>
        character is < 32 or 0xAD or (>= 0x200B and <= 0x200F) or (>= 0x202A and <= 0x202E) or (>= 0x2060 and <= 0x206F)
            or (>= 0xFE00 and <= 0xFE0F) or 0xFEFF or >= 0xE0000;

    private static Rect Scale(Rect area, float by) => new(area.X / by, area.Y / by, area.Width / by, area.Height / by);

    private (Texture Page, int X, int Y) MakeRoom(int width, int height)
    {
        // Only the newest page is tried; gaps left on older ones stay empty.
        if (pages.Count == 0 || !pages[^1].Room.TryAdd(width, height, out int x, out int y))
        {
            pages.Add((new Texture(PageSize, PageSize, TextureKind.Distances) { Content = new byte[PageSize * PageSize] },
                new ShelfPacker(PageSize, PageSize)));
            pages[^1].Room.TryAdd(width, height, out x, out y);
        }
        return (pages[^1].Texture, x, y);
    }
}
