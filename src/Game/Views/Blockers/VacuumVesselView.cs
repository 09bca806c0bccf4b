/*
 * Faces the element's direction, takes its hits when gold is created from there, and plays
 * "gather" after the step that shows the last hit.
 */
using System.Collections;

namespace Noxa.Switcher.View;

/// <summary>Its mouth is turned to the side from which it takes gold.</summary>
[ViewOf(ElementType.VacuumVessel)]
public sealed class VacuumVesselView : GaugedView
{
    protected override bool WaitsForGold => true;

    protected override void OnInit(Element element)
    {
        var side = ((VacuumVessel)element).Direction;
        // Any value but Up, Down or Left becomes Right, so an unexpected direction still gives a
        // side to face.
        Traveller.Face(side is Direction.Up or Direction.Down or Direction.Left ? side : Direction.Right);
        base.OnInit(element);
    }

    protected override void OnGoldTileCreationFromDirection() => TakeHits();

    protected override IEnumerator ShowStep()
    {
        yield return base.ShowStep();
        if (ShownHits == NeededHits) PlayAnimation("gather");
    }
}
