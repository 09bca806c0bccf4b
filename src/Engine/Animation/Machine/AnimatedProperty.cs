using System.Numerics;

namespace Noxa.Engine;

/// <summary>Something of a component that clips can change, as up to four numbers.</summary>
/// <param name="Read">Reads it.</param>
/// <param name="Write">Writes it.</param>
/// <param name="IsRelative">Whether a clip's values are added to what was there when the animator was bound.</param>
public sealed record AnimatedProperty<T>(Func<T, Vector4> Read, Action<T, Vector4> Write, bool IsRelative = false) : IAnimatedProperty
    where T : class
{
    object? IAnimatedProperty.Find(SceneObject owner) => owner.GetComponent<T>();

    Vector4 IAnimatedProperty.Read(object component) => Read((T)component);

    void IAnimatedProperty.Write(object component, Vector4 value) => Write((T)component, value);
}
