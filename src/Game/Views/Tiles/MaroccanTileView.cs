namespace Noxa.Switcher.View;

/// <summary>Cracks with each of two matches; the third takes it up.</summary>
[ViewOf(ElementType.MaroccanTile)]
public sealed class MaroccanTileView : StagedView
{
    protected override int Hits => ((MaroccanTile)BaseElement).ActivationsCount;

    protected override int NeededHits => 2;

    /// <summary>The board doesn't update its floors.</summary>
    protected override void Update()
    {
        if (BaseElement is not null) TakeHits();
    }
}
