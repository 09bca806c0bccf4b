/*
 * Draws overlapping squares into an in-memory window and reads pixels back to see which one lies
 * on top.
 */
using System.Numerics;

namespace Noxa.Engine.Tests;

[Collection("Drawing")]
public sealed class DrawingTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    private readonly Window window = Window.InMemory(360, 640);
    private readonly GraphicsDevice device = new(Window.FindFunction);
    private readonly DrawList list = new();

    public void Dispose()
    {
        device.Dispose();
        window.Dispose();
    }

    [DrawingFact]
    public void LayersOrdersAndDistancesDecideWhatLiesOnTop()
    {
        list.Clear();
        // Red must win at the left though blue is filled last: order 5 beats -7, and among equals
        // the smaller distance 3 beats 9.
        Fill(new DrawKey(0, 5, 3), Red, 0);
        Fill(new DrawKey(0, 5, 9), Green, 0);
        Fill(new DrawKey(0, -7), Blue, 0);
        Fill(new DrawKey(1, 0), Blue, 300);
        Fill(new DrawKey(0, 9), Red, 300);
        device.Draw(list, Color.Black);
        var shown = device.ReadWindow();
        // Rows count from the top while y grows upwards, so 640 - 25 lies inside squares standing
        // on the bottom edge.
        Assert.Equal(Red, shown[25, 640 - 25]);
        Assert.Equal(Blue, shown[175, 640 - 25]);
    }

    private void Fill(DrawKey key, Color colour, float x)
    {
        list.Key = key;
        list.Fill(new Rect(x, 0, 100, 100), Matrix3x2.Identity, new Look(colour));
    }
}
