/*
 * Tells from the queues whether the board is still at work. The answers are worked out afresh on
 * each read, so there is no flag here to reset, but whoever fills a queue must also empty it.
 * DescribeBusyQueues uses the same tests to name who is still queued, and adds the views that hold
 * the board by themselves.
 */
namespace Noxa;

/// <summary>What the board controller asks before it lets the board go on.</summary>
public sealed partial class GameBoardElements
{
    /// <summary>
    /// Relies on TakeOff dropping a view's key with its last move; an empty list left behind would
    /// keep this true.
    /// </summary>
    public bool ElementsAreMoving => elementsToMove.Count > 0 || specialMovingElements.Count > 0 || AreBoostersSpawning;

    /// <summary>
    /// A view set off is in elementsToMove before it leaves this list, so no gap opens between
    /// waiting and moving.
    /// </summary>
    public bool ElementsAreGenerating => elementsToGenerate.Count > 0;

    public bool AreSwapingElementsUpdating => swappingElements.Count > 0;

    public bool HasMovingPillows => MovingPillows.Count > 0;

    public bool HasPillowsFinishingFalling => PillowsFinishingFalling.Count > 0;

    public bool IsCollecting => pillowsForCollectors.Count + pillowsWaitingForCollectors.Count > 0;

    public bool IsCurrentlyAnimating => elementsToAnimate.Count > 0 || isEating;

    public bool IsRemovingElements =>
        pillowsToRemove.Count + pillowsToScale.Count + pillowsReadyToRemove.Count + pillowsToScaleRemove.Count > 0;

    /// <summary>
    /// Without an animator the comparison sees null and gives false.
    /// </summary>
    public bool AreBoostersSpawning => CustomSpawnAnimator?.IsSpawning() == true;

    /// <summary>Every queue that still holds something, with who is in it: for reports of a board that doesn't come to rest.</summary>
    public IEnumerable<string> DescribeBusyQueues()
    {
        // The lines are made while the caller enumerates, so each shows its queue as it is at that
        // moment.
        if (elementsToMove.Count > 0) yield return $"moving: {Names(elementsToMove.Keys)}";
        if (specialMovingElements.Count > 0) yield return $"special moves: {Names(specialMovingElements)}";
        if (AreBoostersSpawning) yield return "boosters flying in";
        if (elementsToGenerate.Count > 0) yield return $"generating: {Names(elementsToGenerate)}";
        if (swappingElements.Count > 0) yield return $"swapping: {string.Join(", ", swappingElements)}";
        if (MovingPillows.Count > 0) yield return $"falling: {Names(MovingPillows)}";
        if (PillowsFinishingFalling.Count > 0) yield return $"landing: {Names(PillowsFinishingFalling)}";
        if (IsCollecting) yield return $"flying to collectors: {Names(pillowsWaitingForCollectors.Concat(pillowsForCollectors))}";
        // When only isEating is set, no names follow.
        if (IsCurrentlyAnimating) yield return $"shooting or eating: {Names(elementsToAnimate)}";
        if (IsRemovingElements) yield return $"being removed: {Names(pillowsToRemove.Concat(pillowsToScale))}";
        foreach (var view in spawnedElementViews.Values)
            if (view.HoldsTheBoard) yield return $"updating: {view.Name}";
    }

    private static string Names(IEnumerable<MoveData> moves) => Names(moves.Select(move => move.MovingObject!));

    private static string Names(IEnumerable<SceneObject> pillows) => string.Join(", ", pillows.Select(pillow => pillow.Name));
}
