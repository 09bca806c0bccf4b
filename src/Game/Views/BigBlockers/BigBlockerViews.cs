/*
 * Fits four big blockers to their base views by overriding hooks. The radio and the strength
 * tester only say where their counts come from and how a hit looks; stepping through the hits is
 * left to the base.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.Djinn)]
public sealed class DjinnView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0.39f, 0.78f) };

    /// <summary>
    /// Played directly rather than queued, so it does not line up behind steps still waiting in
    /// AnimationsToPlay.
    /// </summary>
    protected override void OnWillBeRemoved(RemovalType removalType) => PlayAnimation("gather");
}

[ViewOf(ElementType.OldRadio)]
public sealed class OldRadioView : GaugedView
{
    protected override int Hits => ((OldRadio)BaseElement).TriggerCount;

    protected override int NeededHits => ((OldRadio)BaseElement).NeededTriggerCount;

    protected override bool ShakesWhenHit => true;
}

[ViewOf(ElementType.StrengthTester)]
public sealed class StrengthTesterView : GaugedView
{
    protected override int Hits => (int)((StrengthTester)BaseElement).TriggerCount.Current;

    protected override int NeededHits => (int)((StrengthTester)BaseElement).TriggerCount.Needed;

    /// <summary>
    /// A count that runs ahead of the picture does not keep it from moving, unless it can already
    /// be removed.
    /// </summary>
    protected override bool WaitsForGold => true;
}

/// <summary>It falls into slices under the sloth.</summary>
[ViewOf(ElementType.Pinapple)]
public sealed class PinappleView : AnimatedElementView
{
    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // Not queued when "spawn" was the last state of the body, so the slicing does not play
        // twice.
        if (Body!.LastState.Name != "spawn") Enqueue("spawn");
    }
}
