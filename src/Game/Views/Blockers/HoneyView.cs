namespace Noxa.Switcher.View;

/// <summary>It slips into its pot from behind, and without a splash.</summary>
[ViewOf(ElementType.Honey)]
public sealed class HoneyView : AnimatedElementView
{
    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    public override void MadeVisible()
    {
    }
}
