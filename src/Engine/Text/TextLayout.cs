using System.Numerics;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>A text set into an area: lines, places of its letters, size after shrinking. Setting the same again costs nothing.</summary>
public sealed class TextLayout
{
    private const float SmallestShrink = 0.25f;
    private const float ShrinkStep = 0.97f;
    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<TextLine> lines = [];
    private (string Text, TextStyle Style, Rect Area, Vector2 Alignment, bool Wraps, bool Shrinks) set;

    public TextStyle? Style { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>Of the letters; smaller than the style's when the text had to shrink.</summary>
    public float Size { get; private set; }

    public int LineCount => lines.Count;

    /// <summary>Width of the longest line, height of all lines.</summary>
    public Vector2 Extent { get; private set; }

    internal ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    private bool TearsWords => lines.Exists(line => line.TearsWord);

    /// <summary>A single paragraph whose last word stands alone.</summary>
    private bool EndsInOneWord => lines.Count > 1 && !Text.Contains('\n') && Text.IndexOf(' ', lines[^1].First) < 0;

    /// <summary>Sets a single line, or one for each line break.</summary>
    /// <param name="text">What to write.</param>
    /// <param name="style">How to write it.</param>
    /// <param name="area">An area without size is a point that the text is set around.</param>
    /// <param name="alignment">From (0, 0) lower left to (1, 1) upper right.</param>
    /// <param name="wraps">Breaks lines that are wider than the area.</param>
    /// <param name="shrinks">Makes the letters smaller until all fits.</param>
    public void Set(string text, TextStyle style, Rect area, Vector2 alignment, bool wraps = false, bool shrinks = false)
    {
        var wanted = (text, style, area, alignment, wraps, shrinks);
        if (wanted == set) return;
        set = wanted;
        (Text, Style, Size) = (text, style, style.Size);
        Measure(wraps ? area.Width : float.PositiveInfinity);
        while (shrinks && !Fits(area) && Size > style.Size * SmallestShrink)
        {
            Size *= ShrinkStep;
            Measure(wraps ? area.Width : float.PositiveInfinity);
        }
        if (wraps && (alignment.X == 0.5f || EndsInOneWord)) Balance(area.Width);
        // A name of nothing but emoji that can't be drawn must not look like none.
        bool isLost = Extent.X == 0 && !string.IsNullOrWhiteSpace(text);
        if (isLost)
        {
            lines[0] = lines[0] with { Width = style.Font.Unknown.Advance };
            Extent = Extent with { X = lines[0].Width * Size };
        }
        Place(area, alignment);
        if (isLost) glyphs[0] = glyphs[0] with { Glyph = style.Font.Unknown };
    }

    /// <summary>Where the cursor stands before a character, on the baseline.</summary>
    public Vector2 FindCursor(int index)
    {
        foreach (var glyph in glyphs)
            if (glyph.Index >= index) return glyph.Pen;
        return glyphs.Count > 0
            ? glyphs[^1].Pen + new Vector2(glyphs[^1].Glyph.Advance * Size, 0)
            : lines.Count > 0 ? lines[0].Start : default;
    }

    /// <summary>The character boundary of the first line that is nearest to a place.</summary>
    public int FindIndex(float x)
    {
        foreach (var glyph in glyphs)
            if (x < glyph.Pen.X + glyph.Glyph.Advance * Size / 2) return glyph.Index;
        return Text.Length;
    }

    /// <summary>From the first line's capitals to the last baseline, and without a word torn in two.</summary>
    private bool Fits(Rect area)
    {
        float height = Extent.Y - (Style!.Font.LineHeight - Style.Font.CapHeight) * Size;
        return Extent.X <= area.Width && height <= area.Height && !TearsWords;
    }

    /// <summary>
    /// Finds the narrowest width that takes no further line. Lines get about the same length by it; else the last one often holds a
    /// single word.
    /// </summary>
    private void Balance(float mostWidth)
    {
        int count = lines.Count;
        if (count == 1 || TearsWords) return;
        float step = Size / 8, tooNarrow = 0, enough = Math.Min(mostWidth, Extent.X + step);
        while (enough - tooNarrow > step)
        {
            float between = (enough + tooNarrow) / 2;
            Measure(between);
            if (lines.Count == count && !TearsWords) enough = between;
            else tooNarrow = between;
        }
        Measure(enough);
    }

    private void Measure(float mostWidth)
    {
        lines.Clear();
        float widest = 0;
        int start = 0;
        do
        {
            var line = TextLine.Measure(Text, start, Style!.Font, mostWidth / Size);
            lines.Add(line);
            widest = Math.Max(widest, line.Width);
            start = line.Next;
        }
        while (start <= Text.Length);
        Extent = new Vector2(widest, lines.Count * Style.Font.LineHeight) * Size;
    }

    private void Place(Rect area, Vector2 alignment)
    {
        glyphs.Clear();
        var font = Style!.Font;
        float top = area.Y + (area.Height - Extent.Y) * alignment.Y + Extent.Y;
        for (int i = 0; i < lines.Count; i++)
        {
            // Capital letters stand in the middle of their line.
            float baseline = top - ((i + 0.5f) * font.LineHeight + font.CapHeight / 2) * Size;
            var line = lines[i] = lines[i] with
            {
                Start = new Vector2(area.X + (area.Width - lines[i].Width * Size) * alignment.X, baseline),
            };
            float pen = 0;
            int before = 0, first = glyphs.Count;
            for (int at = line.First; at < line.End; at += char.IsSurrogatePair(Text, at) ? 2 : 1)
            {
                int character = TextLine.CharacterAt(Text, at);
                if (before != 0) pen += font.Kern(before, character);
                var glyph = TextLine.GlyphAt(Text, at, font);
                glyphs.Add(new PlacedGlyph(glyph, at, line.Start + new Vector2(pen * Size, 0)));
                pen += glyph.Advance;
                before = character;
            }
            TurnRightToLeft(first);
        }
    }

    /// <summary>Names in Hebrew or Arabic letters run the other way: their places are mirrored, blanks between them too.</summary>
    private void TurnRightToLeft(int at)
    {
        for (; at < glyphs.Count; at++)
        {
            if (!IsRightToLeft(glyphs[at])) continue;
            int past = glyphs.FindIndex(at, glyph => char.IsAsciiLetterOrDigit(Text[glyph.Index]));
            int last = glyphs.FindLastIndex((past < 0 ? glyphs.Count : past) - 1, IsRightToLeft);
            float ends = glyphs[at].Pen.X + glyphs[last].Pen.X + glyphs[last].Glyph.Advance * Size;
            for (int turned = at; turned <= last; turned++)
            {
                var (glyph, index, pen) = glyphs[turned];
                glyphs[turned] = new PlacedGlyph(glyph, index, pen with { X = ends - pen.X - glyph.Advance * Size });
            }
            at = last;
        }
    }

    private bool IsRightToLeft(PlacedGlyph glyph) =>
        Text[glyph.Index] is >= '\u0590' and < '\u0900' or >= '\uFB1D' and < '\uFE00' or >= '\uFE70' and < '\uFF00';
}
