namespace Noxa.Switcher.View;

/// <summary>Shows and sets where the renderer beside it is drawn among all others.</summary>
public sealed class SortingLayerSetter : Component
{
    [NotCopied]
    public string SortingLayerName
    {
        get => Sorted.SortingLayer;
        set => Sorted.SortingLayer = value;
    }

    [NotCopied]
    public int OrderInLayer
    {
        get => Sorted.SortingOrder;
        set => Sorted.SortingOrder = value;
    }

    private Renderer Sorted => GetComponent<Renderer>() ?? throw new InvalidOperationException($"{Name} has no renderer to sort.");
}
