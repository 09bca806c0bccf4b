namespace Noxa.Switcher.View;

/// <summary>A match beside the vine cuts its last pumpkin off.</summary>
[ViewOf(ElementType.PumpkinChain)]
public sealed class PumpkinChainView : LoosePartView
{
    public override bool ShouldReorderAfterSpawn() => true;

    protected override void OnGoldTileCreation()
    {
        if (LooksLoose) PlayAnimation("active");
    }
}
