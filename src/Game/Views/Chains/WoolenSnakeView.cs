namespace Noxa.Switcher.View;

/// <summary>Gold under any link wakes the whole chain.</summary>
[ViewOf(ElementType.WoolenSnake, ElementType.NotCollectableWoolenSnake)]
public class WoolenSnakeView : TriggeredChainView
{
    protected override bool ShowsHitsAtOnce => false;

    protected override void OnGoldTileCreation() => ShowHits();
}
