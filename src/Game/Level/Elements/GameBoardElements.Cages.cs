/*
 * Shows or hides the view inside a cage and swaps it for another in a coroutine. The swap keeps a
 * fixed order: announce it, wait for the cage, remove the former piece, add the new one, link it
 * to the cage, then report the end.
 */
using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>What cages hold is shown, hidden and exchanged with them.</summary>
public sealed partial class GameBoardElements
{
    public static void HandleVisibilityOfCagedElement(CageElementView? cage, bool visible)
    {
        if (cage.IsAlive() && cage.ElementInCage.IsAlive()) cage.ElementInCage.SceneObject.Active = visible;
    }

    public void HandleInitialVisibilityOfCagedElements()
    {
        foreach (var view in spawnedElementViews.Values)
            if (view is CageElementView cage && cage.ShouldHideElementInCage()) HandleVisibilityOfCagedElement(cage, false);
    }

    public void OnPillowReplacedInCage(Element newElement, Element? previouslyInCage, CageElement cage, Position position, bool onInit) =>
        StartRoutine(ReplaceInCage(newElement, previouslyInCage, ViewOfCage(cage), position, onInit));

    private IEnumerator ReplaceInCage(
        Element newElement, Element? previously, CageElementView? cage, Position position, bool spawnImmediate)
    {
        var dynamicCage = cage as Switcher.View.IDynamicCage;
        // Only a view that is an IDynamicCage can hold the swap up, frame by frame, until it is
        // ready; with another cage, or none, nothing is awaited.
        if (dynamicCage is not null)
        {
            dynamicCage.ElementInCageWillBeReplaced();
            while (!dynamicCage.IsReadyToReplaceElementInCage()) yield return null;
        }
        if (previously is not null && GetPillowForId(previously.Id) is { } former) RemovePillow(former);
        OnPillowAdded(newElement, position, spawnImmediate);
        // The cage may have gone during the wait. The link comes after OnPillowAdded because the
        // new view is looked up by its id.
        if (cage.IsAlive())
        {
            cage.UnSetElementInCage();
            cage.SetElementInCage(GetElementView(newElement.Id));
        }
        dynamicCage?.ElementInCageReplaced();
    }
}
