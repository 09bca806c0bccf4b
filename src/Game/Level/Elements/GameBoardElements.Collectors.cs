/*
 * Sends collected pieces to a collector's view or to a point on the board. The two destinations
 * work alike but have their own lists and release routine. A flight is first queued as waiting,
 * and CollectElementsToCollectors then starts a routine that is given both the waiting and the
 * flying list. The movement routines from StartCollectorFlights work on the flying lists and call
 * back at take-off and on arrival, where the piece's view is removed.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;
using ICollector = Noxa.Switcher.View.ICollector;

namespace Noxa;

/// <summary>Pieces that fly to a collector on the board, or to a place on it.</summary>
public sealed partial class GameBoardElements
{
    private const float ToBoardSeconds = 0.3f;

    private readonly List<MoveData> pillowsWaitingForCollectors = [];
    private readonly List<MoveData> pillowsForCollectors = [];
    private readonly HashSet<MoveData> pillowForCollectorsToRemove = [];
    private readonly List<MoveData> pillowsWaitingForCollectingToBoard = [];
    private readonly List<MoveData> pillowsForCollectingToBoard = [];
    private readonly HashSet<MoveData> pillowForCollectingToBoardToRemove = [];
    /// <summary>
    /// The running release for collectors; null or a finished one lets Release start the next.
    /// </summary>
    private Routine? releasingToCollectors;
    private Routine? releasingToBoard;

    /// <summary>Something has reached a collector.</summary>
    public event MovementUpdate? OnDelivered;

    /// <summary>The view of whoever took the element in this step.</summary>
    public ElementView? GetCollector(ElementData data, GameBoardStepData stepData)
    {
        ElementView? holder = null;
        // A collector must have taken this very element, by id. The first that also shows a wish
        // for its kind wins, otherwise the first that took it. If 5 and 8 both took a blue piece
        // and only 8 shows blue, the result is 8; if neither shows blue, it is 5. Null means that
        // no collector with a view took it.
        foreach (int id in stepData.GetCollectors())
        {
            if (!HasTaken(stepData.GetForCollector(id), data.Id) || GetElementView(id) is not ({ } view and ICollector role)) continue;
            if (Wants(role, data.Type, data.Color)) return view;
            holder ??= view;
        }
        // What it shows may lag behind what it took.
        return holder;
    }

    /// <summary>Does a collector of this step want more of that kind?</summary>
    public bool HasCollectorRequirement(ElementType type, ElementColor color, GameBoardStepData stepData)
    {
        // Unlike GetCollector, this asks for no particular element, so what a collector has
        // already taken plays no part; one that is done is passed over.
        foreach (int id in stepData.GetCollectors())
            if (GetElementView(id) is ICollector collector && !collector.IsDoneCollecting() && Wants(collector, type, color)) return true;
        return false;
    }

    /// <summary>Queues a flight; it sets off with <see cref="CollectElementsToCollectors"/>.</summary>
    public void CollectToCollector(ElementData element, GameBoardStepData stepData, float delay)
    {
        // Without a view to move or a collector to fly to, the element is handed to the ordinary
        // removal, so it is not left standing.
        if (GetPillowForId(element.Id) is not { } pillow || GetCollector(element, stepData) is not { } collector)
        {
            HandleElementRemoval(element, stepData, delay);
            return;
        }
        SetEyesForFlight(pillow);
        CollectToCollector(element, pillow, collector, stepData.ReplacedElements, delay);
    }

    public void CollectToCollector(
        ElementData element, SceneObject pillow, ElementView collector, Dictionary<int, Element> replacedElements, float delay)
    {
        // The pillow must be registered and the collector's view must be an ICollector; otherwise
        // the lookup or the cast throws.
        var view = spawnedElementViews[pillow];
        var role = (ICollector)collector;
        var start = pillow.Transform.Position;
        (role as IDirectionDependantCollector)?.WillCollectElementFrom(start);
        var flight = MakeFlight(element, view, start + view.GetCollectorGatherStartOffset(), collector.Transform.Position, delay);
        (flight.DestinationObject, flight.Collector) = (collector.SceneObject, role);
        flight.BesideMouth = view.GetCollectorGatherEndOffset();
        // FollowMouth comes after the destination, the collector and BesideMouth are set, and
        // before Distance is read for the duration below.
        flight.FollowMouth();
        flight.Replacement = replacedElements.GetValueOrDefault(element.Id);
        // The slower demand wins: 0.4 s from the view and 0.6 s from the collector give 0.6 s. A
        // collector without custom movement counts as 0.
        flight.TimeNeeded = Math.Max(
            view.GetCollectTimeNeeded(flight.Distance), (role as ICustomMovementCollector)?.LeastSeconds(flight.Distance) ?? 0);
        pillowsWaitingForCollectors.Add(flight);
        // The collector hears of the piece when it is queued, before take-off; Collected follows
        // on arrival.
        role.WillBeCollected();
    }

    public void CollectToBoard(ElementData element, Vector3 center, float delay)
    {
        // Here a missing view just ends the call, with no removal in its place.
        if (GetElementView(element.Id) is not { } view) return;
        SetEyesForFlight(view.SceneObject);
        var flight = MakeFlight(element, view, view.Transform.Position, center + view.GetGatherEndOffset(), delay);
        flight.DestinationObject = SceneObject;
        flight.TimeNeeded = ToBoardSeconds;
        pillowsWaitingForCollectingToBoard.Add(flight);
    }

    /// <summary>Lets all queued flights set off.</summary>
    public void CollectElementsToCollectors(bool shouldSort)
    {
        // Sorting has to precede Release, which hands this list to the routine. Flights to the
        // board keep the order in which they were queued.
        if (shouldSort) TweenHelper.SortCollectedPillowsToAnimateThemInRightOrder(pillowsWaitingForCollectors);
        Release(ref releasingToCollectors, pillowsWaitingForCollectors, pillowsForCollectors, RemovalType.CollectedToCollector);
        Release(ref releasingToBoard, pillowsWaitingForCollectingToBoard, pillowsForCollectingToBoard, RemovalType.CollectedToBoard);
    }

    /// <summary>
    /// The type must match exactly; a wanted colour of None accepts every colour.
    /// </summary>
    private static bool Wants(ICollector collector, ElementType type, ElementColor color) =>
        collector.GetElementTypeToCollect() == type && collector.GetElementColorToCollect() is var wanted
        && (wanted == color || wanted == ElementColor.None);

    private static bool HasTaken(IReadOnlyList<ElementData> taken, int id)
    {
        for (int i = 0; i < taken.Count; i++)
            if (taken[i].Id == id) return true;
        return false;
    }

    /// <summary>
    /// The flight keeps the depth it starts at: from (1, 2, -3) to (4, 5, 0) it ends at (4, 5, -3).
    /// </summary>
    private static MoveData MakeFlight(ElementData element, ElementView view, Vector3 from, Vector3 to, float delay) => new()
    {
        MovingObject = view.SceneObject,
        ElementView = view,
        Type = element.Type,
        Color = element.Color,
        Id = element.Id,
        BoardPosition = element.Position,
        From = from,
        Current = from,
        To = to with { Z = from.Z },
        Delay = delay,
    };

    private void SetEyesForFlight(SceneObject pillow)
    {
        if (GetCage(pillow) is null) OpenPillowEyes(pillow);
        else ClosePillowEyes(pillow);
    }

    private void Release(ref Routine? releasing, List<MoveData> waiting, List<MoveData> flying, RemovalType removalType)
    {
        // At most one release runs for each pair of lists, so two routines never move flights
        // between the same lists at once.
        if (waiting.Count > 0 && releasing is not { IsDone: false })
            releasing = StartRoutine(TweenHelper.AwaitCollectingPillowsToBeReady(waiting, flying, removalType));
    }

    private void StartCollectorFlights()
    {
        StartRoutine(TweenHelper.CollectingMovementRoutine(
            pillowsForCollectors, pillowForCollectorsToRemove, scaleUp: false, OnCollected, OnSetOffToCollector,
            onPillowsCollectionStarted: SoundCollection));
        StartRoutine(TweenHelper.CollectingMovementRoutine(
            pillowsForCollectingToBoard, pillowForCollectingToBoardToRemove, scaleUp: false, OnCollectedToBoard, OnSetOffToBoard));
    }

    private void OnSetOffToCollector(MoveData flight)
    {
        var view = flight.ElementView!;
        ShowHiddenContent(view);
        // Switcher.ICollector is the interface of the board element, not the view interface that
        // the short name ICollector means here. The view learns category and type only if its
        // destination still has a registered view with such an element.
        if (flight.DestinationObject is { } target
            && spawnedElementViews.GetValueOrDefault(target)?.BaseElement is Switcher.ICollector collector and Element taker)
            view.WillBeRemovedToCollector(collector.CollectorCategory, taker.Type);
        view.WillBeRemoved(RemovalType.CollectedToCollector);
        ShowReplacement(flight);
    }

    private void OnCollected(MoveData flight)
    {
        // View and collector are told while the piece is still registered. OnDelivered comes last,
        // so its handlers run after the removal.
        flight.ElementView!.CollectionFinished();
        flight.Collector!.Collected(flight.MovingObject!);
        RemoveAnimatedPillow(flight.ElementView);
        OnDelivered?.Invoke(flight);
    }

    private void OnSetOffToBoard(MoveData flight)
    {
        ShowHiddenContent(flight.ElementView!);
        flight.ElementView!.WillBeRemoved(RemovalType.CollectedToBoard);
        ShowReplacement(flight);
    }

    /// <summary>
    /// No collector takes part, so neither Collected nor OnDelivered is called.
    /// </summary>
    private void OnCollectedToBoard(MoveData flight)
    {
        flight.ElementView!.CollectionFinished();
        RemoveAnimatedPillow(flight.ElementView);
    }

    private void SoundCollection(MoveData first)
    {
        if (SoundController.instance.IsAlive())
            SoundController.instance.PlaySound(
                first.Color == ElementColor.Purple ? PurplePillowCollectedSound : PillowsCollectedSounds.Any(), false);
    }
}
