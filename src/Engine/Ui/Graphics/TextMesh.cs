/*
 * Turns placed letters into triangles, lets the text's effects change them and hands them to the
 * draw list. Text.Draw calls this only when the object has a TextEffect. Letters are taken in runs
 * that share a font page, and one list is refilled for each run.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>The letters of a text as triangles, for the effects on its object.</summary>
internal sealed class TextMesh(Text text)
{
    private readonly List<TextVertex> triangles = [];

    public void Draw(DrawList list, TextLayout letters, in Look look)
    {
        var glyphs = letters.Glyphs;
        for (int first = 0; first < glyphs.Length;)
        {
            // Letters that the font lacks come from other pages.
            var page = glyphs[first].Glyph.Page;
            triangles.Clear();
            // A letter without a page is skipped and doesn't end the run; the first page found
            // becomes the run's. Pages A, none, A, B give a run of two letters and a run of one.
            for (; first < glyphs.Length && (glyphs[first].Glyph.Page is not { } own || own == (page ??= own)); first++)
                if (glyphs[first].Glyph.Page is not null) Add(glyphs[first], letters);
            if (page is null) return;
            // Effects work in component order, each on what the one before left, and once per run
            // rather than once per text.
            foreach (var component in text.SceneObject.ComponentSpan)
                if (component is TextEffect { IsRunning: true } effect) effect.ModifyMesh(triangles);
            list.Draw(CollectionsMarshal.AsSpan(triangles), page, letters, text.RectTransform.WorldMatrix, look);
        }
    }

    private void Add(in PlacedGlyph letter, TextLayout letters)
    {
        var (area, texels, size) = (letter.Glyph.Area, letter.Glyph.Texels, letters.Size);
        float left = letter.Pen.X + area.X * size, right = letter.Pen.X + area.Right * size;
        float bottom = letter.Pen.Y + area.Y * size, top = letter.Pen.Y + area.Top * size;
        var color = letters.Style!.Color;
        // Texels count y the other way, so the lower edge takes texels.Top.
        var lowerLeft = new TextVertex(new Vector2(left, bottom), new Vector2(texels.X, texels.Top), color);
        var upperRight = new TextVertex(new Vector2(right, top), new Vector2(texels.Right, texels.Y), color);
        triangles.Add(lowerLeft);
        triangles.Add(new TextVertex(new Vector2(left, top), new Vector2(texels.X, texels.Y), color));
        triangles.Add(upperRight);
        triangles.Add(upperRight);
        triangles.Add(new TextVertex(new Vector2(right, bottom), new Vector2(texels.Right, texels.Top), color));
        triangles.Add(lowerLeft);
    }
}
