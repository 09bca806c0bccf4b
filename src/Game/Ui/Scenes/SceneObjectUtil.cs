namespace Noxa;

public static partial class SceneObjectUtil
{
    public static void DestroyAllChildren(Transform transform)
    {
        while (transform.ChildCount > 0) transform.GetChild(transform.ChildCount - 1).SceneObject.Destroy();
    }

    /// <summary>Everything below gets its place at once, so that sizes can be read.</summary>
    public static void ForceLayoutRebuildForAllChildren(Transform transform)
    {
        if (transform is RectTransform rect) Layout.RebuildNow(rect);
    }

    /// <summary>
    /// The rectangle of the world around all that is drawn on and below an object; of no size at the origin when nothing is.
    /// </summary>
    public static Rect GetBounds(SceneObject sceneObject)
    {
        Rect? around = null;
        foreach (var renderer in sceneObject.GetComponentsInChildren<Renderer>())
        {
            var bounds = renderer.Bounds;
            if (!renderer.Enabled || bounds == default) continue;
            around = around is not { } known ? bounds : Rect.FromEdges(
                Math.Min(known.X, bounds.X), Math.Min(known.Y, bounds.Y),
                Math.Max(known.Right, bounds.Right), Math.Max(known.Top, bounds.Top));
        }
        return around ?? default;
    }
}
