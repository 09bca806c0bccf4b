/*
 * Projects the four world corners of a rectangle through a camera and counts those within
 * Screen.Visible; one is enough for visible, fully visible takes all four.
 */
using System.Numerics;

namespace Noxa;

/// <summary>Tells how much of a rectangle the window shows, by its corners.</summary>
public static class RendererExtensions
{
    private const int Corners = 4;

    public static int CountCornersVisibleFrom(this RectTransform rectTransform, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[Corners];
        rectTransform.GetWorldCorners(corners);
        var screen = Screen.Visible;
        int count = 0;
        foreach (var corner in corners)
        {
            var place = camera.WorldToScreen(corner);
            // The left and lower edges belong to the window, the right and upper ones don't: with
            // X from 0 to 720, a corner at 0 counts and one at 720 doesn't.
            if (place.X >= screen.X && place.X < screen.Right && place.Y >= screen.Y && place.Y < screen.Top) count++;
        }
        return count;
    }

    public static bool IsVisibleFrom(this RectTransform rectTransform, Camera camera) => rectTransform.CountCornersVisibleFrom(camera) > 0;

    public static bool IsFullyVisibleFrom(this RectTransform rectTransform, Camera camera) =>
        rectTransform.CountCornersVisibleFrom(camera) == Corners;
}
