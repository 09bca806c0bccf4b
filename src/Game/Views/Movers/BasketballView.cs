/*
 * Shows the model's bounce counter on a badge that fades out at take-off and back in on landing.
 * Precollection compares the model's activation number with the last one seen, and only a new one
 * sounds the hit and rewrites the badge. On its way to a collector the ball takes off while
 * collection is awaited and travels when it is removed.
 */
namespace Noxa.Switcher.View;

/// <summary>Bounces away from every match beside it and counts the bounces; the last one goes into a basket.</summary>
[ViewOf(ElementType.Basketball)]
public sealed class BasketballView : MoverView, IPreCollectionMovable
{
    private int currentActivation;

    protected override Gait Gait => Gait.Leap;

    protected override Flights Flights => new() { Gather = Curve.HighArc };

    private Basketball Ball => (Basketball)BaseElement;

    public bool Precollection()
    {
        // Remembering the number makes a second call for the same activation return false.
        if (Ball.CurrentActivation == currentActivation) return false;
        currentActivation = Ball.CurrentActivation;
        SoundHit();
        ShowProgress(Ball.Counter);
        return true;
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        ShowProgress(Ball.Counter);
    }

    /// <summary>Digits that spin can't be read.</summary>
    protected override void TakeOff()
    {
        base.TakeOff();
        Badge.FadeOut(AnimationDuration(Traveller.TakesOff));
    }

    protected override void Land()
    {
        base.Land();
        Badge.FadeIn(AnimationDuration(Traveller.Lands));
    }

    protected override void OnAwaitingCollection(RemovalType removalType)
    {
        // A ball bound for the HUD stays down; MoverView stands it up at removal.
        if (removalType != RemovalType.CollectedToHUD) Traveller.TakeOff();
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.CollectedToCollector) Traveller.Travel();
        base.OnWillBeRemoved(removalType);
    }
}
