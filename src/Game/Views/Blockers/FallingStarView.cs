/*
 * Pairs each start of a flight or fall with Shoot and each end with Rest, so the trail motion
 * gives way to "idle" on arrival. Hits and gauge are left to the base view.
 */
namespace Noxa.Switcher.View;

/// <summary>Fills with gold, and draws its trail whenever it flies or falls.</summary>
[ViewOf(ElementType.FallingStar)]
public sealed class FallingStarView : GaugedView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override bool WaitsForGold => true;

    protected override void OnGenerationMovementStarted() => Shoot();

    protected override void OnFallingStarted(float timeNeeded) => Shoot();

    protected override void OnFallingFinished() => Rest();

    protected override void OnMovementIsFinished() => Rest();

    private void Shoot()
    {
        Speak(Moment.Move);
        PlayAnimation("move", animationRepeatCount: 0);
    }

    private void Rest()
    {
        // A motion that is still being animated is not cut short by the landing.
        if (!IsAnimating) PlayAnimation("idle");
    }
}
