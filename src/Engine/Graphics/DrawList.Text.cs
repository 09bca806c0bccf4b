/*
 * Turns laid out letters into textured quads or triangles for the list. A text becomes up to three
 * runs of AddLetters, which differ in tint, edge and softness and pass through AddQuad and Finish
 * like sprites. The Light of a letter's corners carries edge, blur and softness, so Shade works
 * the look's grey and glow into the tint instead. Letters changed by an effect bring their own
 * corners and colours and get the same growth and softness, but no shadow or outline here.
 */
using System.Numerics;

namespace Noxa.Engine;

public sealed partial class DrawList
{
    /// <summary>In pixels of the display, to either side of a letter's edge.</summary>
    private const float LeastSoftness = 0.5f;

    /// <summary>Draws a text where its layout put it: first all shadows, then all outlines, then the letters.</summary>
    public void Draw(TextLayout text, in Matrix3x2 place, in Look look)
    {
        if (text.Style is not { } style || text.Glyphs.IsEmpty) return;
        var font = style.Font;
        float pixels = PixelsOf(text, place), growth = style.GrowthOn(pixels);
        // Reaches as far as the outermost visible shape, so that the shadow of an outlined text
        // spreads with its outline.
        float outer = style.OutlineColor.A > 0 ? style.OutlineWidth : growth;
        if (style.ShadowColor.A > 0)
        {
            // The shift comes before the place, so it turns and scales with the text. An offset of
            // 0.1 at size 20 moves the shadow by 2 units.
            var shift = Matrix3x2.CreateTranslation(style.ShadowOffset * text.Size) * place;
            AddLetters(text, shift, Shade(style.ShadowColor, look), font.Edge(outer), font.Span(style.ShadowBlur));
        }
        if (style.OutlineColor.A > 0) AddLetters(text, place, Shade(style.OutlineColor, look), font.Edge(style.OutlineWidth), 0);
        // Dividing by the pixels of an em turns display pixels into ems: at 40 pixels, 0.5 becomes
        // 0.0125. Small letters thus get a wider soft edge in proportion.
        AddLetters(text, place, Shade(style.Color, look), font.Edge(growth), 0, font.Span(LeastSoftness / pixels));
    }

    /// <summary>Draws letters that an effect has changed. They are grown like those of the text that they come from.</summary>
    internal void Draw(ReadOnlySpan<TextVertex> triangles, Texture page, TextLayout text, in Matrix3x2 place, in Look look)
    {
        if (triangles.IsEmpty) return;
        var toStage = place * view;
        // Triangles must come from a text that has a style; unlike the other Draw, this one does
        // not check.
        var style = text.Style!;
        float pixels = PixelsOf(text, place);
        uint light = Color.Pack(style.Font.Edge(style.GrowthOn(pixels)), 0, style.Font.Span(LeastSoftness / pixels), 0);
        int first = vertexCount;
        var corners = AddVertices(triangles.Length);
        var order = AddIndices(triangles.Length);
        for (int i = 0; i < triangles.Length; i++)
        {
            ref readonly var from = ref triangles[i];
            corners[i] = new Vertex
            {
                Place = Vector2.Transform(from.Position, toStage), Texel = from.Texel, Tint = Shade(from.Color, look), Light = light,
            };
            // Triangles share no corners here, so the indices just count up: after 100 vertices
            // come 100, 101, 102.
            order[i] = first + i;
        }
        Finish(page, first, triangles.Length, BoundsFrom(first));
    }

    /// <summary>Of the display, for an em.</summary>
    private float PixelsOf(TextLayout text, in Matrix3x2 place)
    {
        // Measures a vector one em tall and leaves out the translation. Size 20, doubled by the
        // view, at density 1.5 gives 60 pixels.
        var up = Vector2.TransformNormal(new Vector2(0, text.Size), place * view);
        return up.Length() * Screen.Density;
    }

    private void AddLetters(TextLayout text, in Matrix3x2 place, uint tint, float edge, float blur, float softness = 0)
    {
        var toStage = place * view;
        uint light = Color.Pack(edge, blur, softness, 0);
        Texture? page = null;
        int first = vertexCount, count = 0;
        foreach (ref readonly var letter in text.Glyphs)
        {
            var glyph = letter.Glyph;
            if (glyph.Page is null) continue;
            if (page != glyph.Page && count > 0)
            {
                // A command has one texture, so a new page ends the run. This must happen before
                // the next quad is added, as Finish counts all vertices from first on. The start
                // is then read anew, because Finish takes back the vertices of a run that can't be
                // seen.
                Finish(page!, first, count, BoundsFrom(first));
                (first, count) = (vertexCount, 0);
            }
            page = glyph.Page;
            var area = glyph.Area;
            var quad = new Rect(
                letter.Pen.X + area.X * text.Size, letter.Pen.Y + area.Y * text.Size, area.Width * text.Size, area.Height * text.Size);
            AddQuad(glyph.Texels, quad, in toStage, tint, light);
            count += 6;
        }
        if (count > 0) Finish(page!, first, count, BoundsFrom(first));
    }

    private static uint Shade(Color colour, in Look look)
    {
        var tinted = colour * look.Tint;
        float grey = 0.299f * tinted.R + 0.587f * tinted.G + 0.114f * tinted.B;
        var shown = Color.Lerp(tinted, new Color(grey, grey, grey, tinted.A), look.Grey);
        // Glow is added after the greying and so keeps its colour, but it is multiplied by the
        // opacity with the rest and fades along with the letter.
        return (shown with
        {
            R = shown.R + look.Glow.R * look.Glow.A,
            G = shown.G + look.Glow.G * look.Glow.A,
            B = shown.B + look.Glow.B * look.Glow.A,
        }).Premultiplied;
    }
}
