namespace Noxa.Switcher.View;

/// <summary>What is drawn above what.</summary>
public partial class ElementView
{
    /// <summary>Where it is drawn while it moves or is collected.</summary>
    protected string SortingLayerValue = Layers.Collection;

    /// <summary>The parts that make up its drawing; those that hang on a puppet are sorted with it.</summary>
    protected List<ZOrdering> ZOrderingComponents { get; } = [];

    /// <summary>The order within its layer that it was given last.</summary>
    [NotCopied]
    public int OrderingLayer { get; protected set; }

    public virtual void SetElementOrder(int order)
    {
        OrderingLayer = order;
        foreach (var part in ZOrderingComponents) part.Order(order);
    }

    /// <summary>Takes effect with the next order.</summary>
    public virtual void SetElementSortingLayer(string layerName)
    {
        foreach (var part in GetComponentsInChildren<ZOrdering>())
            if (!part.IgnoreWhenUpdatingFromElementView) part.SetSortingLayer(layerName);
    }

    /// <summary>Above the pieces that rest.</summary>
    public virtual void MadeVisible() => RaiseTo(SortingLayerValue);

    public void RestoreOriginalSortingLayer()
    {
        foreach (var part in ZOrderingComponents)
        {
            part.RestoreOriginalSortingLayer();
            part.Order(OrderingLayer);
        }
    }

    /// <summary>In the top row it begins at the depth of what flies.</summary>
    public virtual bool ShouldOverflowZMask() => false;

    /// <summary>Asked to come before the board's edge; most views stay where they are.</summary>
    public virtual void SetZ(float z)
    {
    }

    private void RaiseTo(string layer)
    {
        foreach (var part in ZOrderingComponents)
        {
            part.SetSortingLayer(layer);
            part.Order(OrderingLayer);
        }
    }

    private void FindSortingComponents()
    {
        foreach (var part in GetComponentsInChildren<ZOrdering>())
            if (part.Transform.Parent is not { } above || above.SceneObject.GetComponent<Puppet>() is null) ZOrderingComponents.Add(part);
    }

    private void UpdateSortingLayer(Element element)
    {
        foreach (var part in ZOrderingComponents)
            if (part.SortingLayer != SortingLayers.Default && !part.IgnoreWhenUpdatingFromElementView) return;
        SetElementSortingLayer(element switch
        {
            { Type: ElementType.Pillow } => Layers.Pillows,
            CageElement => Layers.Cages,
            ITileElement => Layers.Tiles,
            _ => Layers.Entities,
        });
    }
}
