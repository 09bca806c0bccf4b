/*
 * Moves an object between two positions fixed in OnStart. There a living Target overrides the
 * position given to Setup, the source defaults to the moved object, and the curve point is read or
 * worked out. OnProgress then places the object from these stored points, so a target that moves
 * later is not followed.
 */
using System.Numerics;

namespace Noxa.Animation;

/// <summary>Flies an object to a place, straight or in a bow.</summary>
public sealed class Mover : TransformAnimator
{
    public enum CurveType
    {
        Flat,
        Curved,
    }

    public CurveType Curve;

    /// <summary>The bow bends towards it.</summary>
    public Transform? CurvePointTransform;

    /// <summary>Counts in the parent's space instead of the world.</summary>
    public bool LocalPosition;

    private Vector3 FromPosition, ToPosition, CurvePoint;

    public static Mover Assign(SceneObject where) => where.Add<Mover>();

    public Mover Setup(SceneObject elementObject, Vector3 to)
    {
        (ObjectInstance, ToPosition) = (elementObject, to);
        return this;
    }

    public Mover Curved() => Along(CurveType.Curved);

    public Mover Flat() => Along(CurveType.Flat);

    /// <summary>
    /// Call it before the start: the same flag decides which space OnStart reads and OnProgress
    /// writes.
    /// </summary>
    public Mover Local()
    {
        LocalPosition = true;
        return this;
    }

    public Mover In(float time) => this.Time(time);

    public Mover SetDelay(float delay)
    {
        Delay = delay;
        return this;
    }

    protected internal override void OnStart(SceneObject? instance)
    {
        if (Target.IsAlive()) ToPosition = PlaceOf(Target);
        Source ??= instance?.Transform;
        if (Source.IsAlive()) FromPosition = PlaceOf(Source);
        // A living curve point makes the flight curved even if Flat was called.
        if (CurvePointTransform.IsAlive()) (CurvePoint, Curve) = (PlaceOf(CurvePointTransform), CurveType.Curved);
        else if (Curve == CurveType.Curved) CurvePoint = BesideTheWay();
    }

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        if (instance?.Transform is not { } moved) return;
        // The bow is worked out from X and Y alone and is not given Ease, which counts only for
        // the straight way.
        var place = Curve == CurveType.Curved
            ? TweenHelper.CurveTowardsMove(
                ToPosition.X, ToPosition.Y, CurvePoint.X, CurvePoint.Y, FromPosition.X, FromPosition.Y, progress, 0)
            : TweenHelper.MoveTowards(FromPosition, ToPosition, progress, Ease);
        place = ConstrainAxis(place, FromPosition);
        if (LocalPosition) moved.LocalPosition = place;
        else moved.Position = place;
    }

    private Vector3 PlaceOf(Transform thing) => LocalPosition ? thing.LocalPosition : thing.Position;

    /// <summary>Off the middle by a third of the way, to the right of who flies.</summary>
    private Vector3 BesideTheWay()
    {
        var back = FromPosition - ToPosition;
        var beside = new Vector3(-back.Y, back.X, 0);
        // With start and end in one spot there is no direction, and normalizing a zero vector
        // would give NaN.
        beside = beside.Length() > 1e-5f ? Vector3.Normalize(beside) : Vector3.Zero;
        // From (0, 0) to (6, 0), back is (-6, 0), the middle (3, 0) and beside (0, -1), so the
        // point is (3, -2).
        return FromPosition - back / 2 + beside * back.Length() / 3;
    }

    private Mover Along(CurveType curve)
    {
        Curve = curve;
        return this;
    }
}
