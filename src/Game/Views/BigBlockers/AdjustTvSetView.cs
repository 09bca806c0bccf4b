using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>A set whose picture clears with each hit, until one that shows what it wants takes its place.</summary>
[ViewOf(ElementType.AdjustTvSet)]
public sealed class AdjustTvSetView : GaugedView
{
    /// <summary>Both sets stand there for the end of its last motion.</summary>
    private const float Overlap = 0.54f;

    private bool isTuned;

    protected override int NeededHits => 3;

    protected override int Hits => NeededHits - ((AdjustTvSet)BaseElement).AdjustTriggerCount;

    protected override bool ShowsEveryHit => true;

    protected override bool ShakesWhenHit => true;

    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    public override bool IsReadyToReplace() => isTuned || HasCaughtUp;

    protected override IEnumerator ShowStep()
    {
        yield return base.ShowStep();
        if (ShownHits < NeededHits) yield break;
        yield return Wait.Seconds(PlayAnimation("change") - ScaledDuration(Overlap));
        isTuned = true;
        yield return ScaledWaitForSeconds(Overlap);
    }
}
