namespace Noxa.Switcher.View;

/// <summary>Sorts one drawn part of a view, and whatever belongs to it.</summary>
public sealed class ZOrdering : Component
{
    /// <summary>"Default" leaves the part where it is.</summary>
    public string SortingLayer = SortingLayers.Default;

    /// <summary>Sorted along with this part.</summary>
    public AdditionalRenderer[] CustomRenderers = [];

    /// <summary>Takes <see cref="AwakeOrder"/> by itself.</summary>
    public bool WorkOnAwake;

    public int AwakeOrder;

    /// <summary>Keeps its layer when the view chooses one for its kind of element.</summary>
    public bool IgnoreWhenUpdatingFromElementView;

    private string originalSortingLayer = SortingLayers.Default;
    private Renderer? mainRenderer;
    private int order;

    public void SetSortingLayer(string sortingLayer)
    {
        SortingLayer = sortingLayer;
        if (originalSortingLayer == SortingLayers.Default) originalSortingLayer = sortingLayer;
    }

    public void RestoreOriginalSortingLayer()
    {
        SortingLayer = originalSortingLayer;
        Order(order);
    }

    public void Order(int newOrder)
    {
        order = newOrder;
        if (mainRenderer is not null) Sort(mainRenderer, order);
        foreach (var more in CustomRenderers)
            if (more.Renderer.IsAlive()) Sort(more.Renderer, order + more.AdditionalOrder);
    }

    protected override void Awake()
    {
        originalSortingLayer = SortingLayer;
        mainRenderer = GetComponent<Renderer>();
        if (mainRenderer is not null) Sort(mainRenderer, order);
    }

    protected override void Start()
    {
        if (WorkOnAwake) Order(AwakeOrder);
    }

    private void Sort(Renderer renderer, int place)
    {
        renderer.SortingOrder = place;
        if (SortingLayer != SortingLayers.Default) renderer.SortingLayer = SortingLayer;
    }

    /// <summary>Another part that follows; a puppet is a renderer as well.</summary>
    public struct AdditionalRenderer
    {
        public Renderer? Renderer;

        /// <summary>Added to the order.</summary>
        public int AdditionalOrder;
    }
}
