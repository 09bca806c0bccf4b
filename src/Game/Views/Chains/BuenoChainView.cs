using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Gold under the bar cracks its last piece, until that breaks off.</summary>
[ViewOf(ElementType.BuenoChain)]
public sealed class BuenoChainView : LoosePartView
{
    protected override bool KeepsFirstLook => true;

    protected override bool ShowsHitsAtOnce => false;

    /// <summary>All pieces are alike, and lie along the bar.</summary>
    protected override void Join(Vector2 back, Vector2 on)
    {
        if (!LooksLoose) ShowLink("body", (back != default ? back : on).X == 0 ? 0 : 90);
    }

    protected override void PlayActivationAnim() => PlayAnimation(IsDropped || SnakeRoot?.GetTail() == BaseElement ? "crush" : "active");

    protected override void OnGoldTileCreation() => ShowHits();
}
