using System.Numerics;

namespace Noxa;

/// <summary>A picture that a layout puts somewhere: a cloud, or somebody who lives there.</summary>
/// <param name="Rotation">In degrees.</param>
public readonly record struct CloudData(string SpriteName, Vector3 Position, Vector3 Scale, Vector3 Rotation);
