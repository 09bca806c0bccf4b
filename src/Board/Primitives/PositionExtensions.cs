/*
 * Treats a cell as a vector from (0,0), for conversion and length.
 */
using System.Numerics;

namespace Noxa.Switcher;

public static class PositionExtensions
{
    public static Vector2 ToVector(this Position p) => new(p.x, p.y);

    public static float Magnitude(this Position p) => Position.Distance(default, p);
}
