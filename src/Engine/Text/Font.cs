using System.Globalization;

namespace Noxa.Engine;

/// <summary>
/// Letters as distance fields, sharp at every size. Letters that the baked font lacks are borrowed from the machine's fonts when they
/// are first written.
/// </summary>
public sealed class Font
{
    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly Dictionary<(char Left, char Right), float> kerning;
    private readonly BorrowedGlyphs borrowed;
    private readonly float inside, outside;

    public Font(FontData data)
    {
        Name = data.Name;
        LineHeight = data.LineHeight;
        CapHeight = data.CapHeight;
        kerning = data.Kerning;
        (inside, outside) = (data.Inside, data.Outside);
        borrowed = new BorrowedGlyphs(data.PixelsPerEm, inside, outside);
        var page = new Texture(data.Page.Width, data.Page.Height, TextureKind.Distances) { Packed = data.Page };
        foreach (var glyph in data.Glyphs) glyphs[glyph.Character] = Place(glyph, page, data.PixelsPerEm);
    }

    public string Name { get; }

    /// <summary>From baseline to baseline, in em.</summary>
    public float LineHeight { get; }

    /// <summary>Of a capital letter, in em.</summary>
    public float CapHeight { get; }

    /// <summary>False for a name of nothing but emoji that can't be drawn.</summary>
    public bool CanWrite(string text)
    {
        for (int at = 0; at < text.Length; at += char.IsSurrogatePair(text, at) ? 2 : 1)
            if (text[at] != ' ' && this[TextLine.CharacterAt(text, at)].Advance > 0) return true;
        return string.IsNullOrWhiteSpace(text);
    }

    public static Font Load(string name) => new(FontData.Load(ContentFolder.Font(name)));

    internal Glyph this[int character]
    {
        get
        {
            if (glyphs.TryGetValue(character, out var known)) return known;
            return glyphs[character] = borrowed.Find(character) ?? (IsLetter(character) ? Unknown : BorrowedGlyphs.Nothing);
        }
    }

    /// <summary>Stands for what can't be drawn.</summary>
    internal Glyph Unknown => glyphs.GetValueOrDefault('?', BorrowedGlyphs.Nothing);

    internal float Kern(int left, int right) => kerning.GetValueOrDefault(((char)left, (char)right));

    /// <summary>The page value that lies so many em outside the letters' outlines, from 0 to 1.</summary>
    internal float Edge(float beyond) => Math.Clamp((outside - beyond) / (inside + outside), 0.01f, 0.99f);

    /// <summary>So many em on the scale of page values.</summary>
    internal float Span(float distance) => distance / (inside + outside);

    /// <summary>
    /// A name is better off without its emoji than with a row of question marks, but not without its letters, nor a price without its
    /// currency.
    /// </summary>
    private static bool IsLetter(int character) =>
        CharUnicodeInfo.GetUnicodeCategory(character) is <= UnicodeCategory.OtherLetter
            or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.CurrencySymbol;

    private static Glyph Place(GlyphData data, Texture page, float pixelsPerEm)
    {
        if (data.PageWidth == 0) return new Glyph(null, default, default, data.Advance);
        var texels = new Rect(data.PageX / (float)page.Width, data.PageY / (float)page.Height,
            data.PageWidth / (float)page.Width, data.PageHeight / (float)page.Height);
        float width = data.PageWidth / pixelsPerEm, height = data.PageHeight / pixelsPerEm;
        return new Glyph(page, texels, new Rect(data.Left, data.Top - height, width, height), data.Advance);
    }
}
