namespace Noxa.Engine;

/// <summary>Base of all that stands in the world and is seen. Sorted by layer, then order, then distance from the camera.</summary>
public abstract class Renderer : DrawnComponent
{
    private int layer;

    public string SortingLayer
    {
        get;
        set
        {
            field = value;
            layer = SortingLayers.IndexOf(value);
        }
    } = SortingLayers.Default;

    public int SortingOrder;

    public Color Color = Color.White;

    public Material? Material;

    /// <summary>The upright rectangle around it in the world; of no size when it shows nothing.</summary>
    public abstract Rect Bounds { get; }

    public sealed override void Draw(DrawList list, Camera? camera)
    {
        if (camera is not null && !camera.Sees(SceneObject)) return;
        list.Key = KeyAt(SortingOrder);
        var mask = DepthMask.Of(this);
        if (mask is not null) list.PushClip(mask.WorldOpening);
        var look = new Look(Color);
        if (Material is not null) look = Material.Shade(Color);
        DrawPicture(list, in look);
        if (mask is not null) list.PopClip();
    }

    protected DrawKey KeyAt(int order) => new(layer, order, Transform.WorldZ);

    protected abstract void DrawPicture(DrawList list, in Look look);
}
