namespace Noxa.Switcher.View;

/// <summary>Lies around a piece that is seen through it, goes where that goes, and comes off when it is matched.</summary>
public abstract class MatchedCageView : CoverView
{
    protected override Holding Holds => new() { Carries = true };

    protected override bool BreaksApart => true;

    public override bool IsTransparent() => true;
}

[ViewOf(ElementType.Box)]
public sealed class BoxView : MatchedCageView;

[ViewOf(ElementType.Bubble)]
public sealed class BubbleView : MatchedCageView
{
    public override bool IsClosingEyesWhenCollected() => true;
}

[ViewOf(ElementType.Donut)]
public sealed class DonutView : MatchedCageView, IKeyView
{
    public bool IsNotified { get; set; }

    public bool IsUnlocked() => BaseElement.CanBeRemoved();

    public override void ActivateByTip()
    {
    }
}

[ViewOf(ElementType.FurHat)]
public sealed class FurHatView : MatchedCageView
{
    protected override Holding Holds => base.Holds with { IsWorn = true };

    protected override Flights Flights => Flights.Thrown;
}

/// <summary>Lifted off its piece when it is collected in time; otherwise it slips down and is gone.</summary>
[ViewOf(ElementType.Mask, ElementType.DivingMask)]
public sealed class MaskView : MatchedCageView
{
    protected override Holding Holds => base.Holds with { IsWorn = true };

    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f };

    public override bool IsClosingEyesWhenCollected() => true;

    protected override void OnAwaitingCollection(RemovalType removalType) => Enqueue("active");
}
