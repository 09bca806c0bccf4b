namespace Noxa.Switcher.View;

/// <summary>Honey that falls onto it sinks in, and is counted.</summary>
[ViewOf(ElementType.HoneyPot)]
public sealed class HoneyPotView : CoverView
{
    private ProgressAnimationController honey = null!;
    private int whole;

    protected override Holding Holds => new() { Size = 0.4f, UntilRevealed = true };

    protected override bool HasMoreToShow => honey.IsMoving;

    private int Left => Math.Max(0, ((HoneyPot)BaseElement).HoneyCount);

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        honey = ProgressAnimationController.PutOn(Body!);
        Steps["active"] = new MotionStep { Says = Moment.Take };
        Badge.Write(whole = Left);
    }

    protected override void OnSetElementInCage(ElementView elementView)
    {
        if (elementView.BaseElement is not Honey) return;
        Badge.Write(Left);
        honey.MoveTo(1 - (float)Left / whole);
        Enqueue("active");
    }
}
