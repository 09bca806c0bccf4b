using System.Collections.Concurrent;
using System.Numerics;

namespace Noxa.Engine;

/// <summary>The properties that clips change most.</summary>
public static class Animated
{
    private static readonly ConcurrentDictionary<string, AnimatedProperty<Puppet>> Gestures = [];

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

    /// <summary>A motion of a puppet on top of what it plays: its value is the time in the motion.</summary>
    public static AnimatedProperty<Puppet> Gesture(string motion) => Gestures.GetOrAdd(motion, static name => new AnimatedProperty<Puppet>(
        puppet => new Vector4(puppet.TimeOfGesture(name), 0, 0, 0), (puppet, value) => puppet.Gesture(name, value.X)));
}
