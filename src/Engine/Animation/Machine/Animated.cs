using System.Collections.Concurrent;
using System.Numerics;

namespace Noxa.Engine;

/// <summary>The properties that clips change most.</summary>
public static class Animated
{
    private static readonly ConcurrentDictionary<string, AnimatedProperty<Puppet>> Gestures = [];

    /// <summary>Offset from where the object stands; a rectangle stays where its layout has put it and only looks moved.</summary>
    public static readonly AnimatedProperty<Transform> Move = new(
        transform => transform is RectTransform rect ? new Vector4(rect.Pose.Shift, 0, 0) : new Vector4(transform.LocalPosition, 0),
        (transform, value) =>
        {
            if (transform is RectTransform rect) rect.Pose = rect.Pose with { Shift = new Vector2(value.X, value.Y) };
            else transform.LocalPosition = new Vector3(value.X, value.Y, value.Z);
        }, IsRelative: true);

    /// <summary>Degrees away from how the object is turned.</summary>
    public static readonly AnimatedProperty<Transform> Turn = new(
        transform => new Vector4(transform.LocalRotation, 0, 0, 0),
        (transform, value) => transform.LocalRotation = value.X,
        IsRelative: true);

    public static readonly AnimatedProperty<Transform> Scale = new(
        transform => transform is RectTransform rect
            ? new Vector4(rect.Pose.Scale, 0, 0)
            : new Vector4(transform.LocalScale.X, transform.LocalScale.Y, 0, 0),
        (transform, value) =>
        {
            if (transform is RectTransform rect) rect.Pose = rect.Pose with { Scale = new Vector2(value.X, value.Y) };
            else transform.LocalScale = new Vector3(value.X, value.Y, transform.LocalScale.Z);
        });

    /// <summary>Fades everything below the object.</summary>
    public static readonly AnimatedProperty<CanvasGroup> Alpha = new(
        group => new Vector4(group.Alpha), (group, value) => group.Alpha = value.X);

    public static readonly AnimatedProperty<Renderer> Color = new(
        renderer => new Vector4(renderer.Color.R, renderer.Color.G, renderer.Color.B, renderer.Color.A),
        (renderer, value) => renderer.Color = new Color(value.X, value.Y, value.Z, value.W));

    /// <summary>A motion of a puppet on top of what it plays: its value is the time in the motion.</summary>
    public static AnimatedProperty<Puppet> Gesture(string motion) => Gestures.GetOrAdd(motion, static name => new AnimatedProperty<Puppet>(
        puppet => new Vector4(puppet.TimeOfGesture(name), 0, 0, 0), (puppet, value) => puppet.Gesture(name, value.X)));
}
