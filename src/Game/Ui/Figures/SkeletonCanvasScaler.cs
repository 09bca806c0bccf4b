using System.Numerics;

namespace Noxa;

/// <summary>Lets figures that keep their own size on a canvas grow and shrink together with the rectangle around them.</summary>
public sealed class SkeletonCanvasScaler : Component
{
    public Vector3 Scale = Vector3.One;

    /// <summary>The narrower side decides.</summary>
    public bool UseWidthAlso;

    /// <summary>Around all figures and the place where they stand.</summary>
    private Vector2 MeshSize;

    protected override void Start()
    {
        var (least, most) = (Vector2.Zero, Vector2.Zero);
        foreach (var figure in GetComponentsInChildren<PuppetGraphic>())
        {
            var bounds = figure.MeshBounds;
            (least, most) = (Vector2.Min(least, new(bounds.X, bounds.Y)), Vector2.Max(most, new(bounds.Right, bounds.Top)));
        }
        MeshSize = most - least;
    }

    protected override void Update()
    {
        if (Transform.Parent is not RectTransform parent || MeshSize.Y == 0) return;
        var room = parent.Size / MeshSize;
        Transform.LocalScale = Scale * (UseWidthAlso ? Math.Min(room.X, room.Y) : room.Y);
    }
}
