/*
 * Lets a clip track work on any component type by passing components as object and values as
 * Vector4.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>An <see cref="AnimatedProperty{T}"/> of any component.</summary>
public interface IAnimatedProperty
{
    internal bool IsRelative { get; }

    internal object? Find(SceneObject owner);

    internal Vector4 Read(object component);

    internal void Write(object component, Vector4 value);
}
