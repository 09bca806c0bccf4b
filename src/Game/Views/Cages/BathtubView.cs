/*
 * Turns the tub's trigger count into a water level. HitCoverView decides when a new stage is
 * shown; ShowStage then moves the water and lets the duck, if one is inside, swim for the same
 * time. While the water moves there is more to show, and so the duck isn't let go.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>The water rises with each gold tile, and the duck with it.</summary>
[ViewOf(ElementType.Bathtub)]
public sealed class BathtubView : HitCoverView
{
    private const float RiseSeconds = 0.6f;

    private ProgressAnimationController water = null!;

    /// <summary>Only while it is in.</summary>
    private DuckView? duck;

    /// <summary>
    /// Cut off at the need, so extra triggers can't lift the water over the rim.
    /// </summary>
    protected override int Hits => Math.Min(Tub.CurrentTriggerCount, NeededHits);

    /// <summary>
    /// At least 1, because ShowStage divides by it.
    /// </summary>
    protected override int NeededHits => Math.Max(1, Tub.NeededTriggerCount);

    /// <summary>An empty tub feels no gold yet.</summary>
    protected override bool WaitsForGold => true;

    protected override bool HasMoreToShow => base.HasMoreToShow || water.IsMoving;

    private Bathtub Tub => (Bathtub)BaseElement;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        water = ProgressAnimationController.PutOn(Body!);
    }

    /// <summary>The duck swims up before it leaps.</summary>
    public override bool IsReadyToLetGo() => !HasMoreToShow;

    protected override string MotionFor(int hit) => "active";

    protected override void ShowStage(float after)
    {
        base.ShowStage(after);
        // The cast keeps the fraction: 3 of 4 hits give 0.75, where whole numbers would give 0. If
        // after is 0 the level is set without a rise, and sound and swimming are left out.
        float seconds = water.MoveTo((float)ShownHits / NeededHits, after > 0 ? RiseSeconds : 0);
        if (after <= 0) return;
        PlayAudioClip(AudioClip.Named(Sounds.Pour));
        duck?.Swim((float)ShownHits / NeededHits, seconds);
    }

    /// <summary>
    /// Anything but a duck leaves the field null, and the later calls on it do nothing.
    /// </summary>
    protected override void OnSetElementInCage(ElementView elementView) => (duck = elementView as DuckView)?.Tub = this;

    protected override void OnUnsetElementInCage(ElementView? elementView)
    {
        // The duck has to forget the tub before the reference to it is dropped.
        duck?.Tub = null;
        duck = null;
    }
}
