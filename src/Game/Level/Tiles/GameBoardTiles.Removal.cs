/*
 * Takes tiles off the board along two queues. Destroyed tiles gather in tilesToRemove and are
 * handed to the shrinking routine; flights to a collector wait in pillowsWaitingForCollectors
 * until CollectingTilesToRemoveIsDone starts their release into pillowsForCollectors, the list
 * that the movement routine begun at initialization works on. Both ways end in
 * RemoveElementsFromHud, which gives the view back through RemoveTile.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;
using ICollector = Noxa.Switcher.View.ICollector;

namespace Noxa;

/// <summary>Tiles that go: shrunk away, to a collector, or to the goals.</summary>
public sealed partial class GameBoardTiles
{
    private const float LongFlight = 0.1666f;
    private const float LargestScale = 7.0024f;
    private const float GrowthSeconds = 0.12495f;

    private readonly List<MoveData> tilesToRemove = [];
    private readonly List<MoveData> tilesToRemoveHelper = [];
    private readonly List<MoveData> pillowsWaitingForCollectors = [];
    private readonly List<MoveData> pillowsForCollectors = [];
    private readonly HashSet<MoveData> pillowForCollectorsToRemove = [];
    /// <summary>
    /// This routine and the releasing one are kept so that no second one starts on the same lists
    /// while the first still runs.
    /// </summary>
    private Routine? shrinking;
    private Routine? releasing;

    /// <summary>The tile is destroyed where it lies.</summary>
    public void OnTileWillBeRemoved(int id)
    {
        if (GetElementView(id) is not { } view) return;
        if (view is CageElementView cage) cage.UnSetElementInCage();
        tilesToRemove.Add(new MoveData { MovingObject = view.SceneObject, ElementView = view });
        view.WillBeRemoved(RemovalType.Destroy);
    }

    /// <summary>Queues a flight; it sets off with <see cref="CollectingTilesToRemoveIsDone"/>.</summary>
    public void CollectToCollector(ElementType type, ElementColor color, SceneObject objectToCollect, ElementView collector)
    {
        // Throws if the object is no registered tile; the cast below throws if the collector's
        // view does not implement ICollector.
        var view = SceneObjectToElementView[objectToCollect];
        var role = (ICollector)collector;
        var from = objectToCollect.Transform.Position;
        var flight = new MoveData
        {
            MovingObject = objectToCollect,
            ElementView = view,
            DestinationObject = collector.SceneObject,
            Collector = role,
            Type = type,
            Color = color,
            From = from,
            Current = from,
            BesideMouth = view.GetCollectorGatherEndOffset(),
        };
        flight.FollowMouth();
        flight.TimeNeeded = view.GetCollectTimeNeeded(flight.Distance);
        // Short flights grow with their time: 0.12495 s gives 1 + 1 = 2, and 0.1666 s about 2.33.
        // Anything longer jumps straight to 7.0024. TimeNeeded must therefore be set first.
        flight.ToScale = new System.Numerics.Vector3(flight.TimeNeeded > LongFlight ? LargestScale : 1 + flight.TimeNeeded / GrowthSeconds);
        role.WillBeCollected();
        pillowsWaitingForCollectors.Add(flight);
    }

    /// <summary>All tiles of this step are queued: they may go.</summary>
    public void CollectingTilesToRemoveIsDone()
    {
        // The pattern also holds for null, so the first call can start a routine. While one is
        // unfinished, this call starts no other.
        if (pillowsWaitingForCollectors.Count > 0 && releasing is not { IsDone: false })
        {
            TweenHelper.SortCollectedPillowsToAnimateThemInRightOrder(pillowsWaitingForCollectors);
            releasing = StartRoutine(
                TweenHelper.AwaitCollectingPillowsToBeReady(
                    pillowsWaitingForCollectors, pillowsForCollectors, RemovalType.CollectedToCollector));
        }
        if (tilesToRemove.Count > 0 && shrinking is not { IsDone: false })
            shrinking = StartRoutine(TweenHelper.ScaleToDeath(tilesToRemove, tilesToRemoveHelper, null, RemoveElementsFromHud));
    }

    /// <summary>A flight has landed on the goals.</summary>
    public void RemoveElementsFromHud(MoveData move) => RemoveTile(GetTileId(move.MovingObject));

    private void StartCollectorFlights() => StartRoutine(TweenHelper.CollectingMovementRoutine(
        pillowsForCollectors, pillowForCollectorsToRemove, scaleUp: false, OnCollected,
        flight => flight.ElementView!.WillBeRemoved(RemovalType.CollectedToCollector)));

    private void OnCollected(MoveData flight)
    {
        // View and collector are told before the removal, because afterwards the view belongs to
        // the pool again.
        flight.ElementView!.CollectionFinished();
        flight.Collector!.Collected(flight.MovingObject!);
        RemoveElementsFromHud(flight);
    }
}
