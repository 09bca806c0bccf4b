using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Honey that falls onto it sinks in, and is counted.</summary>
[ViewOf(ElementType.HoneyPot)]
public sealed class HoneyPotView : CoverView
{
    private const float Surface = 0.15f;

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

    /// <summary>The rules take a drop as it sets off for the pot's cell; it is gone when it gets there.</summary>
    protected override void OnUpdate(bool isOnBoard)
    {
        if (ElementInCage is { BaseElement: Honey } drop
            && Vector2.Distance(drop.Transform.LocalPosition.AsVector2(), Transform.LocalPosition.AsVector2()) < Surface)
            drop.SceneObject.Active = false;
        base.OnUpdate(isOnBoard);
    }

    protected override void OnSetElementInCage(ElementView elementView)
    {
        if (elementView.BaseElement is not Honey) return;
        Badge.Write(Left);
        honey.MoveTo(1 - (float)Left / whole);
        Enqueue("active");
    }
}
