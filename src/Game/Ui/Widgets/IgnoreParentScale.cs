using System.Numerics;

namespace Noxa;

/// <summary>Keeps its own size on a parent that was scaled before.</summary>
public sealed class IgnoreParentScale : Component
{
    public Vector3 DesiredScale = Vector3.One;

    protected override void Start()
    {
        if (Transform.Parent is { } parent && parent.LocalScale is { X: not 0, Y: not 0, Z: not 0 } scale)
            Transform.LocalScale = DesiredScale / scale;
    }
}
