using System.Numerics;

namespace Noxa.Engine;

/// <summary>An upright rectangle; y grows upwards, (X, Y) is the lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect FromEdges(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    public bool Contains(in Rect other) => other.X >= X && other.Y >= Y && other.Right <= Right && other.Top <= Top;

    public bool Overlaps(in Rect other) => other.X < Right && other.Right > X && other.Y < Top && other.Top > Y;

    /// <summary>The common part; without one, a rectangle of no size.</summary>
    public Rect Intersect(Rect other)
    {
        float left = Math.Max(X, other.X), bottom = Math.Max(Y, other.Y);
        return FromEdges(left, bottom, Math.Max(left, Math.Min(Right, other.Right)), Math.Max(bottom, Math.Min(Top, other.Top)));
    }

    /// <summary>A part of it that is given from (0, 0) lower left to (1, 1).</summary>
    public Rect Part(Rect part) => new(X + part.X * Width, Y + part.Y * Height, part.Width * Width, part.Height * Height);

    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>The upright rectangle around this one after a transformation.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        var center = Vector2.Transform(Center, matrix);
        float width = Math.Abs(Width * matrix.M11) + Math.Abs(Height * matrix.M21);
        float height = Math.Abs(Width * matrix.M12) + Math.Abs(Height * matrix.M22);
        return Around(center, new Vector2(width, height));
    }
}
