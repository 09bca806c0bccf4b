using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public class TextLayoutTests
{
    private const float Letter = 10 * BlockFont.Advance;
    private static readonly Font Font = BlockFont.Make();
    private static readonly TextStyle Style = new(Font, 10, Color.White);

    [Theory]
    [InlineData("aaa bbb c d", 7, 2, 7)] // "aaa bbb" hangs its blank over the edge
    [InlineData("aaa bbb cc", 6.9f, 2, 6)]
    [InlineData("aaa\n\nb", 7, 3, 3)]
    [InlineData("aaaaaaa", 3, 3, 3)] // too long for a line: torn
    [InlineData("aa-bb", 4, 2, 3)]
    [InlineData("漢字漢字", 3.5f, 2, 3)] // two lines whether or not this machine has a font for them
    [InlineData("", 3, 1, 0)]
    public void LinesBreakBetweenWords(string text, float room, int lines, float widest)
    {
        var layout = new TextLayout();
        layout.Set(text, Style, new Rect(0, 0, room * Letter + 0.01f, 100), Vector2.Zero, wraps: true);
        Assert.Equal(lines, layout.LineCount);
        if (text.All(char.IsAscii)) Assert.Equal(widest * Letter, layout.Extent.X, 0.01f);
    }

    [Theory]
    [InlineData("aaaaaaaaaa", 30, 20, false, 1)]
    [InlineData("aaaa bbbb cccc", 40, 20, true, 2)]
    [InlineData("aaaaaaaaaa bb", 30, 100, true, 2)] // no word is torn while shrinking helps
    [InlineData("a", 30, 20, false, 1)]
    public void ATextShrinksUntilItFits(string text, float width, float height, bool wraps, int mostLines)
    {
        var layout = new TextLayout();
        layout.Set(text, Style, new Rect(0, 0, width, height), Vector2.Zero, wraps, shrinks: true);
        Assert.InRange(layout.Extent.X, 0, width);
        Assert.InRange(layout.LineCount, 1, mostLines);
        Assert.Equal(text.Length == 1, layout.Size == Style.Size);
    }

    [Theory]
    [InlineData("aaa bbb ccc d", 11, 0.5f, 2, 7)] // "aaa bbb" and "ccc d", where only "d" would stand below
    [InlineData("aaa bbb ccc d", 11, 0, 2, 7)]
    [InlineData("aaa bbb ccc d e", 11, 0, 2, 11)] // at the margin, only a lonely word is helped
    [InlineData("aaaaaaa bb c", 10, 0.5f, 2, 7)] // never narrower than a word
    [InlineData("aaa bbb\nccc", 8, 0.5f, 2, 7)]
    [InlineData("aaaaaaa aaa", 5, 0.5f, 3, 5)] // torn anyway
    public void NoLineIsLeftWithASingleWord(string text, float room, float alignment, int lines, float widest)
    {
        var layout = new TextLayout();
        layout.Set(text, Style, new Rect(0, 0, room * Letter + 0.01f, 100), new Vector2(alignment, 0), wraps: true);
        Assert.Equal((lines, widest), (layout.LineCount, MathF.Round(layout.Extent.X / Letter, 2)));
    }

    [Fact]
    public void NamesInOtherScriptsRunTheirOwnWay()
    {
        var layout = new TextLayout();
        layout.Set("a אב ג b", Style, default, Vector2.Zero);
        float[] places = [.. Enumerable.Range(0, 8).Select(index => layout.FindCursor(index).X)];
        Assert.Equal([0, 1, 5, 4, 3, 2, 6, 7], places.Order().Select(place => Array.IndexOf(places, place)));
    }

    /// <summary>No font holds the sign: it is kept free for the emoji of coming years.</summary>
    [Theory]
    [InlineData("ab \U0001FC00\U0001FC00", 2)]
    [InlineData("a\U0001FC00b", 2)]
    [InlineData("\U0001FC00 ab", 2)]
    [InlineData("a \U0001FC00 b", 3)] // with one blank
    [InlineData("\U0001FC00\U0001FC00", 1)] // a mark shows that there is a name
    public void SignsThatCannotBeDrawnAreLeftOut(string text, int letters)
    {
        var layout = new TextLayout();
        layout.Set(text, Style, default, new Vector2(0.5f, 0));
        Assert.Equal((letters * Letter, -letters * Letter / 2), (layout.Extent.X, layout.FindCursor(0).X));
    }

    [Fact]
    public void LettersStandWhereTheyAreAligned()
    {
        var layout = new TextLayout();
        var area = new Rect(100, 50, 200, 80);
        layout.Set("AVA", Style, area, new Vector2(1, 0.5f));

        // "AV" stands a tenth of an em closer; capitals have their middle in the middle of the area.
        float start = area.Right - (3 * Letter - 1), baseline = area.Center.Y - Font.CapHeight * 10 / 2;
        AssertNear(new Vector2(start, baseline), layout.FindCursor(0));
        AssertNear(new Vector2(start + Letter - 1, baseline), layout.FindCursor(1));
        AssertNear(new Vector2(area.Right, baseline), layout.FindCursor(3));
        Assert.Equal((0, 1, 3), (layout.FindIndex(start), layout.FindIndex(start + Letter), layout.FindIndex(1000)));

        static void AssertNear(Vector2 expected, Vector2 found) => Assert.InRange(Vector2.Distance(expected, found), 0, 0.01f);
    }
}
