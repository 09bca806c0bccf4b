/*
 * Configures animators through extension methods that write their fields and hand the same object
 * back. The type parameter keeps the concrete type through the chain, so after Time a Mover is
 * still a Mover and Curved can follow. Nothing starts here, so the calls belong before
 * StartAnimation. Where two calls write the same field, the later one wins.
 */
namespace Noxa.Animation;

/// <summary>The chained calls that set an animator up; each answers the animator.</summary>
public static class AnimatorSetup
{
    /// <summary>
    /// Sets only the span of the progress from 0 to 1. A Delay comes on top: 2 seconds after a
    /// Delay of 1 end after 3, at TimeScale 1.
    /// </summary>
    public static T Time<T>(this T it, float seconds) where T : TemplateAnimator
    {
        it.Duration = seconds;
        return it;
    }

    /// <summary>Animates a copy.</summary>
    public static T Clone<T>(this T it) where T : TemplateAnimator
    {
        it.CloneTemplate = true;
        return it;
    }

    /// <summary>Removes the copy when it is over.</summary>
    public static T DestroyOnFinish<T>(this T it) where T : TemplateAnimator
    {
        it.LeaveOnStage = false;
        return it;
    }

    /// <summary>The list itself: what is added to it later belongs to the chain too.</summary>
    public static T Animations<T>(this T it, List<IBaseAnimator> list) where T : ChainAnimator
    {
        it.AnimationList = list;
        return it;
    }

    public static T Add<T>(this T it, IBaseAnimator anim) where T : ChainAnimator
    {
        // Writes into the list that the chain holds, which after Animations is the caller's own.
        it.AnimationList.Add(anim);
        return it;
    }

    public static T Setup<T>(this T it, SceneObject? instance, SceneObject? target, SceneObject? source = null)
        where T : TransformAnimator => it.Setup(instance, target?.Transform, source?.Transform);

    /// <summary>
    /// Overwrites all three fields: leaving out the source clears one set before, and Mover then
    /// starts from the object's own transform. A null instance is replaced by the animator's own
    /// object at the start.
    /// </summary>
    public static T Setup<T>(this T it, SceneObject? instance, Transform? target, Transform? source = null) where T : TransformAnimator
    {
        (it.ObjectInstance, it.Target, it.Source) = (instance, target, source);
        return it;
    }

    public static T SetEase<T>(this T it, TweenHelper.Ease ease) where T : TransformAnimator
    {
        it.Ease = ease;
        return it;
    }

    public static T X<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.X);

    public static T Y<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.Y);

    public static T Z<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.Z);

    public static T XY<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.XY);

    public static T XZ<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.XZ);

    public static T YZ<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.YZ);

    public static T XYZ<T>(this T it) where T : TransformAnimator => it.On(TransformAnimator.Axis.XYZ);

    public static T In<T>(this T it) where T : FadeAnimator
    {
        it.Type = FadeAnimator.Fade.IN;
        return it;
    }

    public static T In<T>(this T it, float time) where T : FadeAnimator => it.In().Time(time);

    /// <summary>Leaves the object asleep, unless <see cref="ActiveOnEnd"/> says otherwise.</summary>
    public static T Out<T>(this T it) where T : FadeAnimator
    {
        (it.Type, it.IsActiveOnEnd) = (FadeAnimator.Fade.OUT, false);
        return it;
    }

    public static T Out<T>(this T it, float time) where T : FadeAnimator => it.Out().Time(time);

    /// <summary>
    /// Must follow Out in the chain, because Out sets the flag back to false. The flag counts only
    /// for fading out.
    /// </summary>
    public static T ActiveOnEnd<T>(this T it, bool active) where T : FadeAnimator
    {
        it.IsActiveOnEnd = active;
        return it;
    }

    /// <summary>
    /// Holds a single axis value and replaces it: X().Y() leaves Y alone, so both together need
    /// XY().
    /// </summary>
    private static T On<T>(this T it, TransformAnimator.Axis axis) where T : TransformAnimator
    {
        it.OnAxis = axis;
        return it;
    }
}
