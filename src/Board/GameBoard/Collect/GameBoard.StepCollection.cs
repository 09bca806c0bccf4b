/*
 * Gathers what leaves the board in one step and deals it out. The recording methods write elements
 * into the step data's lists by kind, and the collectors are then served from those lists, so
 * recording has to come before handing out. A collector that fills up is recorded as well and can
 * feed another in a further round. Successors are also placed from these lists, while movers that
 * hop between elements are handled from the board alone. The list of collectors and the set of
 * requested ones are shared state that shrinks along the way.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>
    /// Scratch list for FindShootingPillowsIds, which clears it first; it means nothing between
    /// calls.
    /// </summary>
    private readonly List<ElementColor> alreadyMatchedColors = [];
    /// <summary>
    /// Full collectors wait here because taking them out of the list while it is being enumerated
    /// would throw.
    /// </summary>
    private readonly List<ICollector> collectorsToRemove = [];

    /// <summary>What collectors have received in this step. Everything goes to one of them at most.</summary>
    private readonly HashSet<int> alreadyProcessedElements = [];

    /// <summary>Records the matched pieces and the floor under them.</summary>
    public void CollectDataFromMatchedPosition(GameBoardStepData stepData)
    {
        foreach (var position in stepData.MatchedPosition)
        {
            var element = GetPillowAtPosition(position);
            // A big element is matched through any of its cells but recorded at its own position.
            var ownPosition = element is BigElement ? GetPillowPosition(element.Id) : position;
            // Asked once, before cage and floor are handled, so that both branches below rest on
            // the same answer.
            bool isLeaving = element.IsPresent() && element.CanBeRemoved();
            if (isLeaving && element!.Cage is { } cage) HandleElementInCage(cage, ownPosition, BoardLayer.Pillows, stepData);
            // Comes before the presence check, so the floor is handled even where no piece is
            // left. It gets the matched cell, not the position of a big element.
            HandleTileCollection(element, position, false);
            if (!element.IsPresent()) continue;
            // A piece that was matched but cannot go yet stays out of the lists that collectors
            // are served from.
            if (!isLeaving) stepData.MatchedNotCollectedElements.Add(element);
            else stepData.Add(
                new(element, ownPosition), element.Type == ElementType.Pillow ? CollectionType.Matched : CollectionType.Other);
        }
    }

    /// <summary>Records whatever else has had enough: blockers, used up generators, open covers.</summary>
    public void CheckIfThereIsSomethingToRemove(GameBoardStepData stepData)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = boardWidth - 1; x >= 0; x--)
            {
                if (gameBoard[x, y] is not { HasAbilities: true }) continue;
                var position = new Position(x, y);
                var element = GetPillowAtPosition(position);
                var cover = GetSwitcherAtPosition(position);
                // An absent piece or cover counts as -1. A cell is passed over once either of its
                // two elements is in the list.
                if (ListContainsId(element?.Id ?? -1, cover?.Id ?? -1, stepData.Get(CollectionType.Other))) continue;
                // A cover that goes takes precedence: what lies in the cell beneath it is not
                // examined for removal in this pass.
                if (cover.IsPresent() && cover.CanBeRemoved())
                {
                    HandleElementInCage(cover.Cage!, position, BoardLayer.Pillows, stepData);
                    stepData.Add(new(cover, position), CollectionType.Other);
                }
                else if (element.IsPresent() && element is not ICollector
                    && (element is not BigElement || BigElement.IsAtStartPosition(element, position)))
                {
                    // A big element gets here from its start cell only, so it is judged once and
                    // not once for each cell. Collectors are left to CollectToCollectors, which
                    // records the full ones.
                    RemoveIfDone(element, position, stepData);
                }
            }
        }
    }

    /// <summary>Chooses the pieces that shoot at those collected by gold: the first match of a colour gives one.</summary>
    public void FindShootingPillowsIds(GameBoardStepData stepData)
    {
        alreadyMatchedColors.Clear();
        foreach (var match in stepData.Matches)
        {
            var position = FindShootingPillow(match, stepData.ClearedGoldTiles);
            if (position == Position.INVALID) continue;
            var element = GetPillowAtPosition(position);
            // For a caged piece, the colour and id that count are those of the piece inside.
            if (element?.Cage is { } cage) element = cage.ElementInCage;
            // A colour is used up only when a shooter was found. If the first of two red matches
            // yields no position, the second still gives its piece.
            if (element is null || alreadyMatchedColors.Contains(element.Color)) continue;
            alreadyMatchedColors.Add(element.Color);
            stepData.ShootingPillowsIds.Add(element.Id);
        }
    }

    /// <summary>Gives collected elements to those who take in what leaves on their own cell.</summary>
    public void CollectToBoard(GameBoardStepData stepData)
    {
        foreach (var data in stepData.Get(CollectionType.Other))
        {
            if (data.Type is ElementType.Pillow or ElementType.ColorFeathersActivated or ElementType.MeteorCircleActivated) continue;
            // The taker is looked up at the recorded position and is told once for each entry
            // there, so two entries on one cell notify it twice.
            if (GetPillowAtPosition(data.Position) is not ICollectedToBoard taker) continue;
            taker.CollectedToBoard();
            stepData.Add(data, CollectionType.ToBoard);
        }
    }

    /// <summary>Hands the collected elements out to the collectors. Full collectors are collected themselves, perhaps by others.</summary>
    /// <param name="research">A later round of the same step: what has been handed out stays so.</param>
    public void CollectToCollectors(GameBoardStepData stepData, bool research)
    {
        // Also ends the recursion once the last collector has been removed.
        if (collectors.Count == 0) return;
        // With nothing to hand out the second half still runs, since a collector may be removable
        // or left without food all the same.
        if (!stepData.IsEmpty())
        {
            // Sorted anew in each round, because Serve takes collectors out of the requested ones.
            // The order matters: an element goes to the first that accepts it.
            SortCollectors(collectors, requestedCollectors);
            foreach (var collector in collectors) Serve(collector, stepData, research);
        }
        collectorsToRemove.Clear();
        foreach (var collector in collectors)
        {
            (collector as ICollectorWithCollectionFinishNotification)?.CollectToCollectorsFinished();
            var element = (Element)collector;
            // Done before the removal check, so that the check sees the new number. The cast holds
            // because IsLeftWithoutFood has already made it.
            if (IsLeftWithoutFood(collector)) ((IDependencyLocker)collector).SetNumberOfDependencyLockers(0);
            if (!element.CanBeRemoved() || GetPillowPosition(element.Id) is var position && position == Position.INVALID) continue;
            collectorsToRemove.Add(collector);
            if (element.Cage is { } cage) HandleElementInCage(cage, position, BoardLayer.Pillows, stepData);
            // Being in this list, the full collector is itself on offer in the next round.
            stepData.Add(new(element, position), CollectionType.Other);
        }
        bool anyFull = collectorsToRemove.Count > 0;
        RemoveCollectors();
        // Each further round needs a collector removed in this one, so the recursion ends. If
        // three collectors fill one another in a chain, three rounds remove one each and the
        // fourth call returns at once.
        if (anyFull) CollectToCollectors(stepData, true);
    }

    /// <summary>
    /// The list is not emptied here but at the start of the next round.
    /// </summary>
    public void RemoveCollectors()
    {
        foreach (var collector in collectorsToRemove) collectors.Remove(collector);
    }

    /// <summary>Puts successors in the place of collected elements that have one.</summary>
    public void UpdateReplaceableElements(GameBoardStepData stepData)
    {
        ReplaceAll(CollectionType.Matched);
        ReplaceAll(CollectionType.Gold);
        ReplaceAll(CollectionType.Other);

        void ReplaceAll(CollectionType type)
        {
            foreach (var data in stepData.Get(type)) ReplaceElement(data.Position, data.Id, stepData.ReplacedElements);
        }
    }

    /// <summary>Moves those who hop from one element of a kind to the next.</summary>
    public void UpdateSpecialMovableElements()
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (gameBoard[x, y] is not { HasAbilities: true }
                    || GetPillowAtPosition(new(x, y)) is not { Type: not ElementType.None } element)
                    continue;
                // A mover that lands further on in the scan can be met again there, and is then
                // asked a second time, after its Moved call.
                if (element is IMovableOnElements mover && mover.ShouldMove()) MoveOntoNext(element, mover);
            }
        }
    }

    private void RemoveIfDone(Element element, Position position, GameBoardStepData stepData)
    {
        bool isLeaving = element.CanBeRemoved();
        if (isLeaving && element is IProceduralChain chain)
        {
            // A chain goes as a whole or, while an end is covered, not at all; its links are not
            // recorded singly here.
            if (!IsEndCovered(chain, position)) RemoveProceduralChain(chain, position, stepData, true);
            return;
        }
        // An element due for replacement is recorded even if it cannot be removed, because
        // UpdateReplaceableElements works from the recorded lists.
        if (!isLeaving && !(element is IReplaceable replaceable && replaceable.ShouldReplace())) return;
        // Contains guards against recording an element twice, whichever cell it is reached from.
        if (element.Type == ElementType.Pillow || element is ICollectedByGold || stepData.Contains(element.Id)) return;
        if (element.Cage is { } cage) HandleElementInCage(cage, position, BoardLayer.Pillows, stepData);
        stepData.Add(new(element, position), CollectionType.Other);
    }

    private void Serve(ICollector collector, GameBoardStepData stepData, bool research)
    {
        var element = (Element)collector;
        var position = GetPillowPosition(element.Id);
        // A collector that is off the board, covered or held back gets nothing, but stays in the
        // list for later rounds.
        if (position == Position.INVALID || !IsOpenForCollector(position) || IsHeldBack(element, position)) return;
        if (!research) stepData.ClearCollector(element.Id);
        // The order counts for a collector with little room left: it fills up from the earlier
        // lists first.
        Offer(CollectionType.Matched);
        Offer(CollectionType.Gold);
        Offer(CollectionType.Other);
        Offer(CollectionType.Tiles);

        void Offer(CollectionType type)
        {
            foreach (var data in stepData.Get(type))
            {
                if (data.Type != collector.GetCollectingType() || !TakesColor(collector, data.Color)) continue;
                if (collector is ISelectingCollector selecting && !selecting.IsSelected(data.Id)) continue;
                if (alreadyProcessedElements.Contains(data.Id) || collector is IStrictAmountCollector strict && strict.IsDoneCollecting())
                    continue;
                if (type == CollectionType.Other && collector is IProceduralChainEater eater && !eater.CanEatElement(data.Id)) continue;
                // Checked before each element, so a collector that fills up on the third of five
                // leaves two for the next in order. The return ends this list only; the remaining
                // lists make the same check again.
                if (element.CanBeRemoved() || LeavesTheRestToOthers(collector)) return;
                stepData.AddToCollector(element.Id, data);
                stepData.CollectedElementToCollectorType[data.Id] = element.Type;
                // Keeps the element from being handed out again, to this collector or another, in
                // later rounds too.
                alreadyProcessedElements.Add(data.Id);
                collector.CollectableTriggered(data);
                requestedCollectors.Remove(collector);
            }
        }
    }

    /// <summary>It has had its share, and others are still hungry.</summary>
    private bool LeavesTheRestToOthers(ICollector collector)
    {
        // Suppose A and B want two of the same keys each and five are on offer. A stops after two
        // because B is hungry; B takes two and, with nobody hungry any more, may take the fifth as
        // well.
        if (!EatsItsKeys(collector) || Appetite.LeftOf((Element)collector) > 0) return false;
        foreach (var other in collectors)
            if (EatsItsKeys(other) && HaveSameKeys((IDependencyLocker)other, (IDependencyLocker)collector)
                && Appetite.LeftOf((Element)other) > 0)
                return true;
        return false;
    }

    /// <summary>What it waits for has gone elsewhere, perhaps while it was covered: it is content with what it got.</summary>
    private bool IsLeftWithoutFood(ICollector collector)
    {
        if (!EatsItsKeys(collector) || !((IDependencyLocker)collector).WasNotified()) return false;
        // One that has had its exact share is not left without food, whatever the board still
        // holds.
        if (Appetite.LeftOf((Element)collector) == 0) return false;
        // A single element of the right type and colour anywhere LookFor finds it is reason to go
        // on waiting.
        foreach (var food in LookFor(collector.GetCollectingType()))
            if (TakesColor(collector, food.Color)) return false;
        return true;
    }

    /// <summary>
    /// Without a cover the cell is open. A cover must both let things through and allow updates.
    /// </summary>
    private bool IsOpenForCollector(Position position) =>
        GetSwitcherAtPosition(position)?.PassThru is not { } cover || (cover.IsPassThru() && cover.AllowUpdate());

    /// <summary>Some travelling collectors take nothing while their way is blocked.</summary>
    private bool IsHeldBack(Element element, Position position) =>
        element is ISwappableCollector travelling && !element.CanBeRemoved()
        && !CanSwapIntoDirection(position, travelling.GetDirection())
        && travelling.ShouldNotCollectWhenMovementIsBlocked();

    private void MoveOntoNext(Element element, IMovableOnElements mover)
    {
        Element? best = null;
        int seen = 0;
        foreach (var candidate in LookFor(mover.GetElementType()))
        {
            if (candidate.Type == ElementType.None || candidate.Color != mover.GetElementColor()) continue;
            // Counted before the checks below, to tell places that are blocked for now from there
            // being none at all.
            seen++;
            // The place must be what its landing cell shows, which rules out one that is covered
            // or occupied.
            if (GetPillowAtPosition(LandingCellOf(candidate)) != candidate) continue;
            if (candidate is IAcceptingMovables accepting && !accepting.IsReadyToAcceptMovable()) continue;
            if (best is null || IsPreferred(candidate, best)) best = candidate;
        }
        if (best is null)
        {
            // Another one has taken the last place.
            if (seen == 0) mover.NoMoreElementsToMoveOn();
            mover.MoveIsNotPossible();
            return;
        }
        // Both positions are read before the swap changes them; the event at the end reports them.
        var from = GetPillowPosition(element.Id);
        var target = LandingCellOf(best);
        (best as IAcceptingMovables)?.ElementHasMovedOnto();
        SwapPillows(from, target, false);
        Blank(best);
        mover.Moved();
        // The only place seen is the one just used, so none is left.
        if (seen == 1) mover.NoMoreElementsToMoveOn();
        OnSpecialMoved?.Invoke(element, from, target, best);
    }

    private Position LandingCellOf(Element place) =>
        place is BigElement big and IBigElementAcceptingMovables landing
            ? big.GetStartPosition() + landing.GetLandingOffsetPosition()
            : GetPillowPosition(place.Id);

    /// <summary>
    /// Without a search order the first candidate found stays. Otherwise a missing priority counts
    /// as 0 and a tie keeps the earlier one: priority 2 against 5 gives -3, which wins only in
    /// reversed order.
    /// </summary>
    private static bool IsPreferred(Element candidate, Element best)
    {
        if (candidate is not IElementWithSearchOrder ordered) return false;
        int difference = Priority(candidate) - Priority(best);
        return ordered.GetElementSearchOrder() == ElementSearchOrder.Reversed ? difference < 0 : difference > 0;

        static int Priority(Element element) => (element as IPrioritetizedElement)?.GetSearchPriority() ?? 0;
    }
}
