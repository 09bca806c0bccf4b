using System.Numerics;
using Noxa.Ui;

namespace Noxa.Tests;

/// <summary>Letters are drawn fatter than their font has them.</summary>
public class LetteringTests
{
    /// <summary>A small window writes its smallest texts with so few pixels, a big one its usual texts with so many.</summary>
    private const int SmallestSize = 16, LargestSize = 40;

    private const float LeastGap = 0.3f;

    /// <summary>In em, above the baseline: between these lies the gap.</summary>
    private const float MiddleOfDot = 0.75f, MiddleOfStem = 0.5f;

    /// <summary>However its baseline lies between two rows of pixels.</summary>
    [DrawingFact]
    public void TheDotOfAnIStaysApartFromItsStem()
    {
        using var window = Window.InMemory(Screen.Width, Screen.Height);
        using var device = new GraphicsDevice(Window.FindFunction);
        var list = new DrawList();
        foreach (var (size, pen) in Places()) list.Draw(Letter(size, pen), Matrix3x2.Identity, Look.Plain);
        device.Draw(list, Color.White);
        var shown = device.ReadWindow();

        var closed = Places().Where(place => GapOf(shown, place.Size, place.Pen) < LeastGap);
        Assert.Equal("", string.Join(", ", closed.Select(place => $"{place.Size} pixels at {place.Pen.Y % 1}")));
    }

    private static IEnumerable<(int Size, Vector2 Pen)> Places()
    {
        for (int size = SmallestSize; size <= LargestSize; size++)
            for (int part = 0; part < 8; part++)
                yield return (size, new Vector2(50 * (part + 1), 45 * (size - SmallestSize + 1) + part / 8f));
    }

    private static TextLayout Letter(int size, Vector2 pen)
    {
        var letter = new TextLayout();
        letter.Set("i", Lettering.Label with { Size = size, Color = Color.Black }, new Rect(pen.X, pen.Y, 0, 0), Vector2.Zero);
        return letter;
    }

    /// <summary>How light it is between dot and stem: 0 is as dark as the letter, 1 as light as the ground.</summary>
    private static float GapOf(Picture shown, int size, Vector2 pen)
    {
        float baseline = Screen.Height - Letter(size, pen).FindCursor(0).Y;
        var rows = Enumerable.Range((int)(baseline - MiddleOfDot * size), (int)((MiddleOfDot - MiddleOfStem) * size) + 1);
        return rows.Max(y => Enumerable.Range((int)pen.X, size / 2).Min(x => shown[x, y].R));
    }
}
