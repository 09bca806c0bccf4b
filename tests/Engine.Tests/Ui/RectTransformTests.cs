/*
 * Checks how a RectTransform keeps its place when its parent grows or changes, and that a canvas
 * fits the stage whatever its camera does. Places are compared through PlaceOf, which gives a
 * rectangle in stage coordinates.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public sealed class RectTransformTests : UiTest
{
    [Theory]
    [InlineData(0, 0, 0, 0, 20, 30, 20, 30)] // hangs on the lower left corner
    [InlineData(1, 1, 1, 1, 20, 30, 320, 230)] // on the upper right one
    [InlineData(0, 0, 1, 1, 20, 30, 20, 30)] // stretched
    public void Hangs_on_its_anchors_when_the_parent_grows(
        float minX, float minY, float maxX, float maxY, float left, float bottom, float newLeft, float newBottom)
    {
        var parent = Add(0, 0, 100, 100);
        var child = Add(20, 30, 50, 40, parent);
        // New anchors alone would change the child's place or size, so both are noted and set
        // again. Each case then starts from the same rectangle.
        var (size, place) = (child.Size, child.LocalPosition);
        (child.AnchorMin, child.AnchorMax) = (new Vector2(minX, minY), new Vector2(maxX, maxY));
        child.Size = size;
        child.LocalPosition = place;
        Assert.Equal(new Rect(left, bottom, 50, 40), PlaceOf(child));

        // The parent grows by 300 and 200. A child on the upper right corner moves by that much,
        // from (20, 30) to (320, 230); a stretched one stays and grows to 350 by 240.
        parent.SizeDelta = new Vector2(400, 300);

        var stretched = new Vector2(maxX - minX, maxY - minY) * new Vector2(300, 200);
        Assert.Equal(new Rect(newLeft, newBottom, 50 + stretched.X, 40 + stretched.Y), PlaceOf(child));
    }

    [Fact]
    public void Keeps_its_place_in_the_world_when_it_moves_to_another_parent()
    {
        var child = Add(100, 200, 50, 40);
        var target = Add(300, 300, 200, 200);
        target.LocalScale = new Vector3(2, 2, 1);
        // Anchors in the far corner and a target scaled by two mean that the old local numbers
        // would put the child elsewhere and double its width; SetParent has to work out new ones.
        child.AnchorMin = child.AnchorMax = Vector2.One;
        child.LocalPosition = new Vector3(-260, -440, 0);
        var before = PlaceOf(child);

        child.SetParent(target);

        var after = PlaceOf(child);
        Assert.Equal(before.X, after.X, 0.01f);
        Assert.Equal(before.Y, after.Y, 0.01f);
        Assert.Equal(before.Width, after.Width, 0.01f);
    }

    [Fact]
    public void A_canvas_fills_the_stage_wherever_its_camera_looks()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.SceneObject.Enter();
        // The camera looks away from the origin and sees a different height than the stage has.
        // After one frame the canvas must still begin at (0, 0) and be as high as the screen.
        camera.Transform.Position = new Vector3(17, -4, 0);
        camera.OrthographicSize = 3;

        Host.Step();

        var seen = PlaceOf(Canvas);
        Assert.Equal(0, seen.X, 0.1f);
        Assert.Equal(0, seen.Y, 0.1f);
        Assert.Equal(Screen.Height, seen.Height, 0.1f);
    }
}
