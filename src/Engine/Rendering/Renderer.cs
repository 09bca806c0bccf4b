namespace Noxa.Engine;

/// <summary>Base of all that stands in the world and is seen. Sorted by layer, then order, then distance from the camera.</summary>
public abstract class Renderer : Component, IDrawn
{
    public string SortingLayer = SortingLayers.Default;

    public int SortingOrder;

    public Color Color = Color.White;

    public Material? Material;

    /// <summary>The upright rectangle around it in the world; of no size when it shows nothing.</summary>
    public abstract Rect Bounds { get; }

    public void Draw(DrawList list, Camera? camera)
    {
        if (camera is not null && !camera.Sees(SceneObject)) return;
        float z = Transform.Position.Z;
        list.Key = new DrawKey(SortingLayers.IndexOf(SortingLayer), SortingOrder, z);
        var mask = DepthMask.Of(this, z);
        if (mask is not null) list.PushClip(mask.WorldOpening);
        DrawPicture(list, Material.Shade(Material, Color));
        if (mask is not null) list.PopClip();
    }

    protected abstract void DrawPicture(DrawList list, in Look look);
}
