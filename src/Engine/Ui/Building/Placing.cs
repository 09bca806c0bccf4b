using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Where a made thing goes and how large it is. Places are as in a design's tables: the thing's middle, counted from a corner of its
/// parent to the right and down.
/// </summary>
public static class Placing
{
    /// <summary>Puts the middle at a place. In a row or column the thing then stands outside the line.</summary>
    public static T At<T>(this T it, float x, float y) where T : Component => it.At(Corner.TopLeft, x, y);

    public static T At<T>(this T it, Vector2 corner, float x = 0, float y = 0) where T : Component
    {
        var rect = Rect(it);
        var size = rect.SizeDelta;
        (rect.AnchorMin, rect.AnchorMax, rect.IsFree) = (corner, corner, true);
        if (rect.Horizontal == Sizing.Fill) rect.Horizontal = Sizing.Hug;
        if (rect.Vertical == Sizing.Fill) rect.Vertical = Sizing.Hug;
        rect.SizeDelta = size;
        rect.AnchoredPosition = new Vector2(x, -y) + size * (rect.Pivot - RectTransform.Middle);
        return it;
    }

    public static T Size<T>(this T it, float width, float height) where T : Component => it.Width(width).Height(height);

    public static T Width<T>(this T it, float width) where T : Component
    {
        var rect = Rect(it);
        rect.Horizontal = Sizing.Fixed;
        if (rect.AnchorMin.X != rect.AnchorMax.X)
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = 0.5f }, rect.AnchorMax with { X = 0.5f });
        rect.SizeDelta = rect.SizeDelta with { X = width };
        return it;
    }

    public static T Height<T>(this T it, float height) where T : Component
    {
        var rect = Rect(it);
        rect.Vertical = Sizing.Fixed;
        if (rect.AnchorMin.Y != rect.AnchorMax.Y)
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { Y = 0.5f }, rect.AnchorMax with { Y = 0.5f });
        rect.SizeDelta = rect.SizeDelta with { Y = height };
        return it;
    }

    /// <summary>Takes all the room: of its parent, or what its row or column has left.</summary>
    public static T Fill<T>(this T it, Padding around = default) where T : Component => it.FillWidth().FillHeight().Inset(around);

    public static T FillWidth<T>(this T it) where T : Component
    {
        var rect = Rect(it);
        rect.Horizontal = Sizing.Fill;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = 0 }, rect.AnchorMax with { X = 1 });
        rect.SizeDelta = rect.SizeDelta with { X = 0 };
        return it;
    }

    public static T FillHeight<T>(this T it) where T : Component
    {
        var rect = Rect(it);
        rect.Vertical = Sizing.Fill;
        (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { Y = 0 }, rect.AnchorMax with { Y = 1 });
        rect.SizeDelta = rect.SizeDelta with { Y = 0 };
        return it;
    }

    /// <summary>As large as its content.</summary>
    public static T Hug<T>(this T it) where T : Component
    {
        var rect = Rect(it);
        (rect.Horizontal, rect.Vertical) = (Sizing.Hug, Sizing.Hug);
        return it;
    }

    /// <summary>The point that stays in place when its size changes, and around which it turns.</summary>
    public static T Pivot<T>(this T it, Vector2 pivot) where T : Component
    {
        var rect = Rect(it);
        rect.AnchoredPosition += rect.SizeDelta * (pivot - rect.Pivot);
        rect.Pivot = pivot;
        return it;
    }

    /// <summary>Counter-clockwise, in degrees.</summary>
    public static T Turn<T>(this T it, float degrees) where T : Component
    {
        it.Transform.LocalRotation = degrees;
        return it;
    }

    public static T Scale<T>(this T it, float scale) where T : Component
    {
        it.Transform.LocalScale = new Vector3(scale, scale, 1);
        return it;
    }

    private static T Inset<T>(this T it, Padding around) where T : Component
    {
        var rect = Rect(it);
        rect.OffsetMin = new Vector2(around.Left, around.Bottom);
        rect.OffsetMax = new Vector2(-around.Right, -around.Top);
        return it;
    }

    private static RectTransform Rect(Component it) => (RectTransform)it.Transform;
}
