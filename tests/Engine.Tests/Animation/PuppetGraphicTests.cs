/*
 * Checks that a puppet on a canvas is scaled into its rectangle and drawn by its graphic alone.
 */
using Noxa.Engine;

namespace Noxa.Tests;

public class PuppetGraphicTests : WorldTest
{
    [Fact]
    public void APuppetOnACanvasFitsItsRectangleAndIsDrawnOnce()
    {
        var figure = new SceneObject("figure", new RectTransform()).With<PuppetGraphic>();
        var graphic = figure.GetComponent<PuppetGraphic>()!;
        graphic.Puppet.Data = TestPuppets.Make("");
        figure.Enter();
        // Wider than tall, so that the shorter side must decide: fitted to the width, the head
        // would measure 150 instead of 50.
        graphic.RectTransform.Size = new System.Numerics.Vector2(300, 100);
        Frames();

        // A head of half the canvas: 50 of the rectangle's 100 units, in its middle.
        var list = new DrawList();
        list.Clear(new Rect(-1000, -1000, 2000, 2000));
        graphic.Draw(list, Look.Plain);
        int drawn = list.Vertices.Length;
        // Seven pieces with four corners each.
        Assert.Equal(28, drawn);
        float left = float.MaxValue, right = float.MinValue;
        foreach (var vertex in list.Vertices) (left, right) = (Math.Min(left, vertex.Place.X), Math.Max(right, vertex.Place.X));
        Assert.Equal(50, right - left, 2);

        // Asked directly, the puppet adds nothing, or it would appear twice.
        graphic.Puppet.Draw(list, null);
        Assert.Equal(drawn, list.Vertices.Length);
    }
}
