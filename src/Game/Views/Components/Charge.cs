namespace Noxa.Switcher.View;

/// <summary>Shows a count of hits on a gauge, and by a number how many are still missing.</summary>
public sealed class Charge(AnimatedElementView view)
{
    private readonly ProgressAnimationController gauge = ProgressAnimationController.PutOn(view.Body!);
    private float seen;
    private int seenResets;

    public bool IsMoving => gauge.IsMoving;

    /// <summary>A count that has begun anew was complete before, and is shown so.</summary>
    /// <param name="seconds">Before the view speed.</param>
    /// <returns>Whether there was a hit to show.</returns>
    public bool Rise(ElementTriggerCount count, float seconds)
    {
        bool wasReset = count.ResetsCount != seenResets;
        if (wasReset ? gauge.Target >= 1 : count.Current <= seen) return false;
        Show(count, wasReset ? count.Needed : count.Current, seconds);
        view.SoundHit((int)seen);
        return true;
    }

    /// <summary>Goes to what the rules have now: what was spent runs out.</summary>
    public void Settle(ElementTriggerCount count, float seconds) => Show(count, count.Current, seconds);

    /// <summary>What is spent runs out; the number stays away until it has settled.</summary>
    public void Burn(ElementTriggerCount count, float seconds) => Move(count, count.Current, seconds);

    /// <summary>For a tip, where no rules count.</summary>
    public void Demonstrate(float ratio) => gauge.MoveTo(ratio, ratio > 0 ? 0.5f : 0);

    private void Show(ElementTriggerCount count, float hits, float seconds)
    {
        Move(count, hits, seconds);
        view.ShowProgress((int)MathF.Ceiling(count.Needed - hits), (int)count.Needed);
    }

    private void Move(ElementTriggerCount count, float hits, float seconds)
    {
        (seen, seenResets) = (count.Current, count.ResetsCount);
        if (hits / count.Needed != gauge.Target) gauge.MoveTo(hits / count.Needed, seconds);
    }
}
