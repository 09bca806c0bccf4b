namespace Noxa.Switcher.View;

/// <summary>Gold under any link wakes the whole chain.</summary>
[ViewOf(ElementType.WoolenSnake, ElementType.NotCollectableWoolenSnake)]
public class WoolenSnakeView : TriggeredChainView
{
    /// <summary>For links that are food.</summary>
    protected static Flights Swallowed => new() { Gather = Curve.Corner, GatherScale = 0.3f, ScalesLate = true };

    protected override bool ShowsHitsAtOnce => false;

    protected override void OnGoldTileCreation() => ShowHits();
}
