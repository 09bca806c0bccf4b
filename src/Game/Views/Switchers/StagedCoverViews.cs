/*
 * Shows covers that need several hits, each with its own picture of the damage so far.
 * HitCoverView counts the hits; the classes here turn ShownHits and NeededHits into a crack
 * position or a number of padlocks, and pick the motion for a hit.
 */
namespace Noxa.Switcher.View;

/// <summary>Cracks spread through it with each gold tile.</summary>
[ViewOf(ElementType.Ice)]
public sealed class IceView : HitCoverView
{
    private const float CrackSeconds = 0.3f;

    private ProgressAnimationController cracks = null!;

    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        cracks = ProgressAnimationController.PutOn(Body!);
    }

    public override void ActivateByTip()
    {
        base.ActivateByTip();
        // A tip shows a third of the cracks, and ResetActivationByTip sets them back to none.
        cracks.MoveTo(1 / 3f, CrackSeconds);
    }

    public override void ResetActivationByTip() => cracks.Set(0);

    protected override string MotionFor(int hit) => "active";

    protected override void ShowStage(float after)
    {
        base.ShowStage(after);
        // With 1 of 4 hits shown the cracks stand at 0.25; without the cast the integer division
        // would give 0. When after is 0 they jump there with no motion.
        cracks.MoveTo((float)ShownHits / NeededHits, after > 0 ? CrackSeconds : 0);
    }
}

/// <summary>Loses a padlock with each hit; one that needs fewer hits begins as if it had had the others.</summary>
[ViewOf(ElementType.MetalCage)]
public sealed class MetalCageView : HitCoverView
{
    private const int Padlocks = 3;

    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;

    /// <summary>
    /// Counts from the end, so the last hit always plays "active3": a cage that needs 2 hits plays
    /// "active2" for hit 1 (3 - 2 + 1) and "active3" for hit 2.
    /// </summary>
    protected override string MotionFor(int hit) => $"active{Padlocks - NeededHits + hit}";

    protected override void ShowStage(float after) => ShowProgress(NeededHits - ShownHits, Padlocks, after);
}

[ViewOf(ElementType.WoodenCage)]
public sealed class WoodenCageView : HitCoverView
{
    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = true };

    protected override bool BreaksApart => true;
}
