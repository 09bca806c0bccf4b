using System.Numerics;

namespace Noxa.Engine;

/// <summary>Leads between the stage, where the pointer is, and the rectangles of a canvas.</summary>
public static class UiSpace
{
    /// <summary>A place of the stage in a rectangle's own space.</summary>
    public static Vector2 FromStage(RectTransform rect, Vector2 stagePoint) =>
        Matrix3x2.Invert(ToStage(rect), out var toWorld)
            ? Vector2.Transform(Vector2.Transform(stagePoint, toWorld), rect.InverseMatrix)
            : Vector2.Zero;

    /// <summary>A place in a rectangle's own space on the stage.</summary>
    public static Vector2 OnStage(RectTransform rect, Vector2 point) =>
        Vector2.Transform(Vector2.Transform(point, rect.WorldMatrix), ToStage(rect));

    /// <summary>The upright rectangle of the stage that a rectangle covers.</summary>
    public static Rect OnStage(RectTransform rect) => rect.Rect.Transform(rect.WorldMatrix * ToStage(rect));

    private static Matrix3x2 ToStage(RectTransform rect) => rect.GetComponentInParent<Canvas>()?.ToStage ?? Camera.WithoutCamera;
}
