/*
 * Checks how text is shortened to a width or to a number of letters, and how an outline multiplies
 * the vertices of a text. The width test needs a canvas that has been entered; the others call the
 * code directly.
 */
using System.Numerics;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests;

public class TextEffectTests
{
    [Theory]
    [InlineData("Anna", "Anna")]
    [InlineData("Maximiliane von Hohenstein", "Maximili")]
    [InlineData("W", "")]
    public void ALongNameEndsInDotsAsSoonAsItFits(string name, string kept)
    {
        using var stage = new ScreenStage();
        // The single letter gets a width of 5, too narrow even for itself, so only the dots
        // remain.
        var text = Write("", Lettering.Label).Size(name.Length == 1 ? 5 : 200, 50);
        var shortener = text.SceneObject.Add<TextShortener>();
        Group("Root", Canvas("Canvas", text)).Enter();

        shortener.SetShortText(name);

        Assert.StartsWith(kept, text.Value);
        if (kept == name)
        {
            Assert.Equal(name, text.Value);
            return;
        }
        Assert.EndsWith("...", text.Value);
        if (kept.Length == 0) return;
        // The value includes three dots: if it has 11 characters, 8 letters were kept and
        // name[..9] tries one more.
        Assert.True(text.PreferredWidth < 200);
        // One more letter would have been too many.
        text.Value = name[..(text.Value.Length - 2)] + "...";
        Assert.True(text.PreferredWidth >= 200);
    }

    /// <summary>
    /// The limit counts UTF-16 units without the dots. The fox takes units 5 and 6, so a limit of 5
    /// drops it whole and 6 keeps it.
    /// </summary>
    [Theory]
    [InlineData("Ann 👩‍👩‍👧‍👦 Lee", 8, "Ann ...")]
    [InlineData("Zoë 🦊 Fox", 5, "Zoë ...")]
    [InlineData("Zoë 🦊 Fox", 6, "Zoë 🦊...")]
    public void NoSignIsCutInTwo(string name, int letters, string shown) => Assert.Equal(shown, StringUtil.Shorten3Dots(name, letters));

    [Fact]
    public void AnOutlineLiesUnderLettersThatGlintAtOneCorner()
    {
        var letter = Enumerable.Range(0, 12).Select(i => new TextVertex(new Vector2(i, 0), default, Color.White)).ToList();
        new FontOutline { EffectColor = Color.Black, GlintEffect = true, GlintVertex = -4, GlintColor = Palette.Gold }.ModifyMesh(letter);

        // Eight outline copies come first and the letters last, so that these are drawn on top: 9
        // times 12 vertices.
        Assert.Equal(9 * 12, letter.Count);
        Assert.All(letter[..(8 * 12)], corner => Assert.Equal(Color.Black, corner.Color));
        // A letter has six vertices here, so -4 means index 2, and 8 in the second letter.
        Assert.Equal([2, 8], letter[(8 * 12)..].Index().Where(corner => corner.Item.Color == Palette.Gold).Select(corner => corner.Index));
        Assert.Equal(new Vector2(3, 3), letter[0].Position);
    }
}
