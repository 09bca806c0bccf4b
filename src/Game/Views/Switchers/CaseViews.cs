namespace Noxa.Switcher.View;

/// <summary>Opens with its first hit, and what it held grows out of it.</summary>
public abstract class CaseView : HitCoverView
{
    /// <summary>Small enough not to look out at the sides.</summary>
    protected override Holding Holds => new() { Size = 0.6f, UntilRevealed = true };
}

[ViewOf(ElementType.Gift)]
public sealed class GiftView : CaseView;

[ViewOf(ElementType.Suitcase)]
public sealed class SuitcaseView : CaseView;

/// <summary>It falls with what is in it.</summary>
[ViewOf(ElementType.Lychee)]
public sealed class LycheeView : CaseView
{
    protected override Holding Holds => base.Holds with { Carries = true, Hides = true };
}

/// <summary>Matched like a piece of its colour; it fidgets until its lid flies open.</summary>
[ViewOf(ElementType.CartoonBoxMascot)]
public sealed class CartoonBoxMascotView : CoverView
{
    protected override Holding Holds => new() { Hides = true, Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;

    public override void SetupForTip() => Body!.Colour = ElementLook.NameOf(ElementColor.Pink);

    protected override void OnWillBeMatched() => PlayAnimation("active", animationRepeatCount: 0);
}
