using System.Numerics;

namespace Noxa;

/// <summary>Keeps a sprite on a canvas at its size in the world, however the canvas is scaled.</summary>
public sealed class SpriteUIScaler : Component
{
    public Vector3 Scale = Vector3.One;

    private RectTransform? FitterTransform;

    protected override void Start() => FitterTransform = GetComponentInParent<AspectFitter>()?.Transform as RectTransform;

    protected override void Update()
    {
        var parent = Transform.Parent?.WorldScale ?? Vector3.One;
        float stretch = FitterTransform.IsAlive()
            ? FitterTransform.Rect.Height / (FitterTransform.Rect.Height - FitterTransform.SizeDelta.Y)
            : 1;
        Transform.LocalScale = new Vector3(Scale.X / parent.X * stretch, Scale.Y / parent.Y * stretch, stretch);
    }
}
