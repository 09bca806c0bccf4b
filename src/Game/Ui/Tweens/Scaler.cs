using System.Numerics;

namespace Noxa.Animation;

/// <summary>Scales an object, by factors or until it is as large as another one.</summary>
public class Scaler : TransformAnimator
{
    /// <summary>Stands for the scale that the object has when it starts.</summary>
    public const float Present = -1;

    protected Vector3 FromScale, ToScale;
    private bool OmitSourceAssign;

    public static Scaler Assign(SceneObject where) => where.Add<Scaler>();

    public Scaler Setup(SceneObject instance, float endScale, float startScale)
    {
        ObjectInstance = instance;
        ToScale = new Vector3(endScale);
        OmitSourceAssign = startScale != Present;
        if (OmitSourceAssign) FromScale = new Vector3(startScale);
        else Source = instance.Transform;
        return this;
    }

    protected internal override void OnStart(SceneObject? instance)
    {
        if (!OmitSourceAssign) Source ??= instance?.Transform;
        if (!Source.IsAlive()) return;
        FromScale = Source.LocalScale;
        if (Target.IsAlive()) ToScale = Ratio(GetSize(Target), GetSize(Source), FromScale);
    }

    protected internal override void OnProgress(SceneObject? instance, float progress)
    {
        if (instance is not null)
            instance.Transform.LocalScale = ConstrainAxis(TweenHelper.MoveTowards(FromScale, ToScale, progress, Ease), FromScale);
    }

    protected virtual Vector3 GetSize(Transform thing)
    {
        if (thing.GetComponent<Image>() is { ShownSprite: { } sprite }) return new Vector3(sprite.Size * Sprite.PixelsPerUnit, 1);
        return thing is RectTransform rect ? new Vector3(rect.Size, 0) : Vector3.One;
    }

    /// <summary>How often one size goes into another. Flat things have no depth to compare: there the answer is the one given.</summary>
    protected static Vector3 Ratio(Vector3 size, Vector3 by, Vector3 otherwise) => new(
        by.X == 0 ? otherwise.X : size.X / by.X,
        by.Y == 0 ? otherwise.Y : size.Y / by.Y,
        by.Z == 0 ? otherwise.Z : size.Z / by.Z);
}
