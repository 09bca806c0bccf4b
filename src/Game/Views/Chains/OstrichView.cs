namespace Noxa.Switcher.View;

/// <summary>Its neck gets shorter with each match beside it.</summary>
[ViewOf(ElementType.Ostrich, ElementType.NotCollectibleOstrich)]
public sealed class OstrichView : TriggeredChainView
{
    public override bool ShouldReorderAfterSpawn() => true;
}
