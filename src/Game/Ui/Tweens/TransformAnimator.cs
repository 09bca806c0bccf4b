using System.Numerics;

namespace Noxa.Animation;

/// <summary>Moves or scales an object from a source to a target, on some of its axes.</summary>
public abstract class TransformAnimator : TemplateAnimator
{
    public enum Axis
    {
        X,
        Y,
        Z,
        XY,
        XZ,
        YZ,
        XYZ,
    }

    /// <summary>Where it begins; the object itself unless another is set.</summary>
    public Transform? Source;

    public Transform? Target;

    public TweenHelper.Ease Ease;

    public Axis OnAxis = Axis.XYZ;

    /// <summary>The value on the animated axes; the others keep the start's.</summary>
    protected Vector3 ConstrainAxis(Vector3 value, Vector3 start) => OnAxis switch
    {
        Axis.X => start with { X = value.X },
        Axis.Y => start with { Y = value.Y },
        Axis.Z => start with { Z = value.Z },
        Axis.XY => value with { Z = start.Z },
        Axis.XZ => value with { Y = start.Y },
        Axis.YZ => value with { X = start.X },
        _ => value,
    };

    protected override void OnDestroy()
    {
        base.OnDestroy();
        (Source, Target) = (null, null);
    }
}
