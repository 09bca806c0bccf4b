/*
 * Decides once, after inventory, products and progress are there, whether the player may see the
 * boosters yet. The level of the GrabberHand product is the threshold; the level editor leaves
 * everything as it is.
 */
using System.Collections;

namespace Noxa;

/// <summary>Keeps the boosters from players who have not yet won their first one.</summary>
public sealed class BoosterUIActivator : Component
{
    public SceneObject[] ObjectsToDisable = [];
    public SceneObject[] ObjectsToEnable = [];

    protected override void Start() => StartRoutine(HideWhenReady());

    private IEnumerator HideWhenReady()
    {
        while (PlayerInventory.instance is null || Products.instance is null || PlayerProgress.instance is null) yield return null;
        if (Game.instance is { IsLevelEditor: true } || Products.instance.Get(ProductId.GrabberHand) is not { } first) yield break;
        // The level itself must be passed: with a threshold of 10, a player at 10 sees no
        // boosters, one at 11 does.
        if (PlayerProgress.instance.CurrentLevel.ToInt() > first.Level.ToInt()) yield break;
        if (ObjectsToDisable.Length == 0)
        {
            SceneObject.Active = false;
            yield break;
        }
        foreach (var hidden in ObjectsToDisable) hidden.Active = false;
        foreach (var shown in ObjectsToEnable) shown.Active = true;
    }
}
