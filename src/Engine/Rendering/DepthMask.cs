namespace Noxa.Engine;

/// <summary>
/// A board's frame: what stands behind it is seen only through its opening, what comes in front of it is seen whole. It cuts the things
/// under <see cref="Root"/>.
/// </summary>
public sealed class DepthMask : Component
{
    /// <summary>In the mask's own space.</summary>
    public Rect Opening;

    /// <summary>Whose descendants are cut; without one, the mask's parent's.</summary>
    public Transform? Root;

    internal Rect WorldOpening => Opening.Transform(Transform.WorldMatrix);

    /// <summary>The mask that cuts a renderer, or none.</summary>
    internal static DepthMask? Of(Renderer renderer, float z)
    {
        foreach (var mask in World.Current.Track<DepthMask>())
            if (z > mask.Transform.Position.Z && (mask.Root ?? mask.Transform.Parent) is { } root && renderer.Transform.IsInside(root))
                return mask;
        return null;
    }
}
