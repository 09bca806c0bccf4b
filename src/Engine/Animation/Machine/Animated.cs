using System.Numerics;

namespace Noxa.Engine;

/// <summary>The properties that clips change most.</summary>
public static class Animated
{
    /// <summary>Offset from where the object stands.</summary>
    public static readonly AnimatedProperty<Transform> Move = new(
        transform => new Vector4(transform.LocalPosition, 0), (transform, value) => transform.LocalPosition = new Vector3(value.X, value.Y, value.Z), IsRelative: true);

    /// <summary>Degrees away from how the object is turned.</summary>
    public static readonly AnimatedProperty<Transform> Turn = new(
        transform => new Vector4(transform.LocalRotation, 0, 0, 0), (transform, value) => transform.LocalRotation = value.X, IsRelative: true);

    public static readonly AnimatedProperty<Transform> Scale = new(
        transform => new Vector4(transform.LocalScale, 0), (transform, value) => transform.LocalScale = new Vector3(value.X, value.Y, transform.LocalScale.Z));

    public static readonly AnimatedProperty<Renderer> Color = new(
        renderer => new Vector4(renderer.Color.R, renderer.Color.G, renderer.Color.B, renderer.Color.A),
        (renderer, value) => renderer.Color = new Color(value.X, value.Y, value.Z, value.W));
}
