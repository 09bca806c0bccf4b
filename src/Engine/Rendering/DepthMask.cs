namespace Noxa.Engine;

/// <summary>
/// A board's frame: what stands behind it is seen only through its opening, what comes in front of it is seen whole. It cuts the things
/// under <see cref="Root"/>.
/// </summary>
public sealed class DepthMask : Component
{
    private static readonly List<DepthMask> Running = [];

    /// <summary>In the mask's own space.</summary>
    public Rect Opening;

    /// <summary>Whose descendants are cut; without one, the mask's parent's.</summary>
    public Transform? Root;

    internal Rect WorldOpening => Opening.Transform(Transform.WorldMatrix);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    /// <summary>The mask that cuts a renderer, or none.</summary>
    internal static DepthMask? Of(Renderer renderer)
    {
        var place = renderer.Transform;
        foreach (var mask in Running)
            if (place.WorldZ > mask.Transform.WorldZ && (mask.Root ?? mask.Transform.Parent) is { } root && place.IsInside(root))
                return mask;
        return null;
    }
}
