using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Directions of the rules as they are seen: up is positive.</summary>
internal static class Ways
{
    public static Vector2 ToWay(this Direction direction) => direction switch
    {
        Direction.Left => -Vector2.UnitX,
        Direction.Right or Direction.LeftRight => Vector2.UnitX,
        Direction.Up or Direction.UpDown => Vector2.UnitY,
        Direction.Down => -Vector2.UnitY,
        _ => default,
    };

    /// <summary>The nearest of the four; none for no way at all.</summary>
    public static Direction ToDirection(this Vector3 way) =>
        way is { X: 0, Y: 0 } ? Direction.None
        : MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X < 0 ? Direction.Left : Direction.Right
        : way.Y < 0 ? Direction.Down : Direction.Up;

    /// <summary>Counter-clockwise from the right.</summary>
    public static float ToDegrees(this Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
}
