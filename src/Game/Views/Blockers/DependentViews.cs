namespace Noxa.Switcher.View;

/// <summary>It rattles when it is lit; the board waits for that, but nothing that would move it.</summary>
[ViewOf(ElementType.OilBarrel)]
public sealed class OilBarrelView : ShakenView
{
    protected override Cue ReleasedBy => Cue.Removable;

    protected override bool IsElementReadyToAnimateMovement() => true;
}

/// <summary>Its generator draws whatever is seen in its cell.</summary>
[ViewOf(ElementType.InvisibleBlocker)]
public sealed class InvisibleBlockerView : ElementView
{
    public override bool ShouldScaleToDeathOnRemoval() => false;

    public override bool ShouldShowDestroyParticles() => false;
}
