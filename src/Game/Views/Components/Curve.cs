using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A way through the air.</summary>
public enum Curve
{
    Straight,

    /// <summary>Straight, and slower towards its end.</summary>
    Shot,

    /// <summary>Rises above both ends and comes down onto its cell.</summary>
    HighArc,

    /// <summary>As high, but it comes down upright, as into a glass.</summary>
    Lob,

    /// <summary>First sideways, then up or down.</summary>
    Corner,
}

public static class Curves
{
    private const float LeastRise = 2.6f, LeastSecondsInAir = 0.4f;

    public static Vector3 At(this Curve curve, Vector3 start, Vector3 end, float progress) => curve switch
    {
        Curve.HighArc => Through(start, new Vector2((start.X + end.X) / 2, Top(start, end)), end, progress),
        Curve.Lob => Through(start, new Vector2(end.X, Top(start, end)), end, progress),
        Curve.Corner => Through(start, new Vector2(end.X, start.Y), end, progress),
        _ => TweenHelper.MoveTowards(start, end, progress, curve == Curve.Shot ? TweenHelper.Ease.OutCubic : TweenHelper.Ease.Linear),
    };

    /// <summary>
    /// A high arc is as high between neighbours as it is across the board, and longer than the way that it spans: the eye has to follow it.
    /// What comes out on the spot doesn't fly at all.
    /// </summary>
    /// <param name="distance">In hundredths of a board unit.</param>
    public static float LeastSeconds(this Curve curve, float distance) =>
        curve is Curve.HighArc or Curve.Lob
            ? Math.Max(LeastSecondsInAir * ShareOfCell(distance / 100), distance * ElementView.MovementSpeed)
            : 0;

    /// <summary>A way that bends towards a point of the caller's choice.</summary>
    public static Vector3 Through(Vector3 start, Vector2 control, Vector3 end, float progress) =>
        TweenHelper.CurveTowardsMove(end.X, end.Y, control.X, control.Y, start.X, start.Y, progress, 0);

    private static float Top(Vector3 start, Vector3 end)
    {
        float rise = LeastRise * ShareOfCell(Vector2.Distance(start.AsVector2(), end.AsVector2()));
        return Math.Max(start.Y, end.Y) + Math.Max(Math.Abs(start.Y - end.Y), rise);
    }

    private static float ShareOfCell(float distance) => Math.Min(1, distance / BoardSpace.CellHeight);
}
