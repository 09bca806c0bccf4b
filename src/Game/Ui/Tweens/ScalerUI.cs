/*
 * Scales a rectangle by comparing both sizes in the source's own space, so that differing parents
 * and scales are accounted for.
 */
using System.Numerics;

namespace Noxa.Animation;

/// <summary>Scales a rectangle until it looks as large as another one, wherever that hangs.</summary>
public sealed class ScalerUI : Scaler
{
    public static new ScalerUI Assign(SceneObject where) => where.Add<ScalerUI>();

    protected internal override void OnStart(SceneObject? instance)
    {
        base.OnStart(instance);
        if (!Source.IsAlive() || !Target.IsAlive()) return;
        // This divides out the source's own scale, hence the factor FromScale below. Under
        // unscaled parents, a source 100 wide at scale 2 sees a target 200 wide as 100: the ratio
        // is 1 and the scale stays 2.
        var seen = Source.InverseTransformVector(Target.TransformVector(GetSize(Target)));
        ToScale = FromScale * Ratio(seen, GetSize(Source), Vector3.One);
    }

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        if (instance is not null) instance.Transform.LocalScale = TweenHelper.MoveTowards(FromScale, ToScale, progress, Ease);
    }

    protected override Vector3 GetSize(Transform thing) => thing is RectTransform rect ? new Vector3(rect.Size, 1) : Vector3.One;
}
