/*
 * Counts the strikes that batteries have announced and not yet delivered, and neither moves nor is
 * removed while any is open. The last one queues "active" and "destroy", and the end of "destroy"
 * leads into hovering.
 */
namespace Noxa.Switcher.View;

/// <summary>Stands with its rotor still until the lightning of every battery has reached it.</summary>
[ViewOf(ElementType.Helicopter)]
public sealed class HelicopterView : AnimatedElementView
{
    private int strikesToAwait;

    public void AwakeStrike() => strikesToAwait++;

    public void StrikeByLightning()
    {
        // Lowered before the test: with three awaited, the first two strikes only shake it and the
        // third starts the rotor.
        if (--strikesToAwait > 0)
        {
            ShakeOnce();
            return;
        }
        Enqueue("active");
        Enqueue("destroy");
    }

    protected override bool IsElementReadyToAnimateMovement() => strikesToAwait <= 0 && !IsAnimating;

    protected override bool IsElementReadyToRemove() => strikesToAwait <= 0 && base.IsElementReadyToRemove();

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Set up at the start, as the last strike only queues the step by name.
        Steps["destroy"] = new() { Says = Moment.Move, Ends = Hover };
    }

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // When it is collected it hovers at once, without waiting for the end of "destroy".
        if (removalType != RemovalType.Destroy) Hover();
        base.OnWillBeRemoved(removalType);
    }

    private void Hover() => PlayAnimation("fly", animationRepeatCount: 0);
}
