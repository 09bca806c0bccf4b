namespace Noxa;

/// <summary>A window in a veil, as large as its rectangle.</summary>
public sealed class CanvasTutorialMask : Component
{
    /// <summary>The radius of its corners; 0 leaves them to the veil.</summary>
    public float Rounding;

    private CanvasRaycastFilter? Filter;
    private bool Added;

    private RectTransform MyRectTransform => (RectTransform)Transform;

    public void SetFilter(CanvasRaycastFilter? filter)
    {
        Filter = filter;
        AddToFilter();
    }

    public void AddToFilter()
    {
        if (Filter.IsAlive()) Filter.AddAllowedRegion(MyRectTransform);
    }

    protected override void OnDisable()
    {
        if (Filter.IsAlive()) Filter.RemoveAllowedRegion(MyRectTransform);
    }

    protected override void Update()
    {
        // Only now the layout has given it its place.
        if (Added) return;
        AddToFilter();
        Added = true;
    }
}
