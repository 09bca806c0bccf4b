using System.Numerics;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>Letters are drawn fatter than their font has them, and soft enough to be read when they are small.</summary>
public class LetteringTests
{
    /// <summary>A small window writes its smallest texts with so few pixels, a big one its usual texts with so many.</summary>
    private const int SmallestSize = 8, LargestSize = 40;

    private const float LeastGap = 0.3f, LeastInk = 0.4f;

    /// <summary>In em, above the baseline: between these lies the gap.</summary>
    private const float MiddleOfDot = 0.75f, MiddleOfStem = 0.5f;

    /// <summary>In em, from the pen: a plus has nothing but its bar there.</summary>
    private const float LeftOfPlus = 0.14f;

    [DrawingFact]
    public void TheDotOfAnIStaysApartFromItsStem() =>
        AssertEverywhere("i", LeastGap, (shown, size, pen) =>
            RowsOf(size, pen, MiddleOfDot, MiddleOfStem).Max(y => Enumerable.Range((int)pen.X, size / 2).Min(x => shown[x, y].R)));

    [DrawingFact]
    public void TheBarOfAPlusIsNeverLost() =>
        AssertEverywhere("+", LeastInk, (shown, size, pen) =>
            RowsOf(size, pen, MiddleOfDot, 0).Max(y => 1 - shown[(int)(pen.X + LeftOfPlus * size), y].R));

    /// <summary>In every size, and however the baseline lies between two rows of pixels.</summary>
    private static void AssertEverywhere(string letter, float least, Func<Picture, int, Vector2, float> measure)
    {
        using var window = Window.InMemory(Screen.Width, Screen.Height);
        using var device = new GraphicsDevice(Window.FindFunction);
        var list = new DrawList();
        foreach (var (size, pen) in Places()) list.Draw(Write(letter, size, pen), Matrix3x2.Identity, Look.Plain);
        device.Draw(list, Color.White);
        var shown = device.ReadWindow();

        var faults = Places().Where(place => measure(shown, place.Size, place.Pen) < least);
        Assert.Equal("", string.Join(", ", faults.Select(place => $"{place.Size} pixels at {place.Pen.Y % 2}")));
    }

    /// <summary>The card looks at two rows at once, so that it matters which of them a letter begins in.</summary>
    private static IEnumerable<(int Size, Vector2 Pen)> Places()
    {
        for (int size = SmallestSize; size <= LargestSize; size++)
            for (int part = 0; part < 16; part++)
                yield return (size, new Vector2(42 * (part + 1), 37 * (size - SmallestSize) + 10 + part / 8f));
    }

    private static TextLayout Write(string letter, int size, Vector2 pen)
    {
        var text = new TextLayout();
        text.Set(letter, Lettering.Label with { Size = size, Color = Color.Black }, new Rect(pen.X, pen.Y, 0, 0), Vector2.Zero);
        return text;
    }

    /// <summary>Between two heights above the baseline, in em.</summary>
    private static IEnumerable<int> RowsOf(int size, Vector2 pen, float top, float bottom)
    {
        float baseline = Screen.Height - Write("i", size, pen).FindCursor(0).Y;
        return Enumerable.Range((int)(baseline - top * size), (int)((top - bottom) * size) + 1);
    }
}
