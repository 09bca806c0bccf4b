using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Honey that falls onto it sinks in, and is counted.</summary>
[ViewOf(ElementType.HoneyPot)]
public sealed class HoneyPotView : CoverView
{
    private const float SinkSeconds = 0.2f;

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
        StartRoutine(Sink(elementView));
    }

    /// <summary>The rules take a drop as it sets off for the pot's cell, and its fall ends there.</summary>
    private IEnumerator Sink(ElementView drop)
    {
        var start = drop.Transform.LocalPosition;
        for (float elapsed = 0; elapsed < SinkSeconds && drop == ElementInCage; elapsed += ScaledDeltaTime())
        {
            drop.Transform.LocalPosition = Vector3.Lerp(start, Transform.LocalPosition with { Z = start.Z }, elapsed / SinkSeconds);
            yield return null;
        }
        if (drop == ElementInCage) drop.SceneObject.Active = false;
    }
}
