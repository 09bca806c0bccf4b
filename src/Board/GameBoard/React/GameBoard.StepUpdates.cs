/*
 * Runs the special behaviours of elements during a step: jumping between cages, triggering others,
 * cloning, generating, opening locks and leaving the board. Each public method scans the board or
 * fills a list by interface, asks every element whether it is due, and then acts. What is to be
 * collected goes into the step data, mostly along with an event, and is not taken off the grid
 * here. The lists and sets are fields that are reused from call to call, so their content holds
 * only within one update, and a nested call of the same update overwrites them.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>
    /// Ids of those already handled in this call. The scan can meet a jumper again, in another of
    /// its cells or in the cage it has just jumped to.
    /// </summary>
    private readonly List<int> activatedJumpers = [];
    private readonly List<Element> triggers = [];
    /// <summary>
    /// The ready partners of the trigger that is about to fire. AreOthersReady fills it, AimOthers
    /// and Fire read it.
    /// </summary>
    private readonly List<Element> multiTriggers = [];
    /// <summary>
    /// Group triggers that have got as far as firing in this pass; AreOthersReady no longer counts
    /// them as partners.
    /// </summary>
    private readonly HashSet<Element> cacheContainer = [];
    private readonly List<Element> lockers = [];
    private readonly List<Element> collectibleElementOnBoardDependants = [];
    private readonly Dictionary<ElementType, int> neededAmountOfType = [];
    private readonly HashSet<Element> processedStrictCollectors = [];

    public void NotifyElementsAboutMatch(GameBoardStepData stepData)
    {
        // Goes by cell, not by element: an element found at two matched cells is told twice. Cells
        // without an element, or with one that can't be matched, are passed over.
        foreach (var position in stepData.MatchedPosition) GetPillowAtPosition(position)?.Matchable?.Matched();
    }

    public void NotifyTilesAboutMatch(GameBoardStepData stepData)
    {
        foreach (var position in stepData.MatchedPosition)
            if (GetPillowAtPosition(position, BoardLayer.Tiles) is IMatchableTileElement tile) tile.TileMatched();
    }

    /// <summary>Lets everyone who wants to jump into the next cage, each once.</summary>
    /// <param name="uncoditionalUpdate">Only those who jump in every step; else only the others.</param>
    /// <returns>Always false: jumps alone set nothing in motion.</returns>
    public bool UpdateCageJumpers(GameBoardStepData stepData, bool uncoditionalUpdate)
    {
        activatedJumpers.Clear();
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = boardWidth - 1; x >= 0; x--)
            {
                if (gameBoard[x, y] is not { HasAbilities: true }) continue;
                var element = GetPillowAtPosition(new(x, y));
                if (!element.IsPresent()) continue;
                if (element is { PassThru: IPassThruWithForcedGoldTilesBlocking, Cage.ElementInCage: { } content }) element = content;
                if (element is not ICageJumping jumper || element.Type == ElementType.None) continue;
                // The type test binds tighter than the comparison, so this skips a jumper whose
                // kind does not fit the flag. ShouldJump is asked only of those that fit.
                if (uncoditionalUpdate != jumper is IUnconditionalCageJumpingUpdate || !jumper.ShouldJump()) continue;
                if (activatedJumpers.Contains(element.Id)) continue;

                // Noted before the position is known, so one that has to wait is not tried again
                // from another cell.
                activatedJumpers.Add(element.Id);
                var current = jumper.GetCurrentCage();
                var from = GetPillowPosition(current?.Id ?? element.Id);

                // Shut in a beam it has to wait.
                if (from == Position.INVALID) continue;
                // The order matters: the search runs while the jumper still sits in its old cage,
                // then the cage lets go of it, and only then does it move into the new one.
                var target = FindCageAvailableForJump(jumper, current, jumper.GetCageLookupMethod(), out _);
                current?.UnCageElement();
                JumpToAntoherCage(jumper, current, target, from, false, stepData);
            }
        }
        return false;
    }

    /// <summary>Lets every element that can fire another one do so. Some kinds fire only all together.</summary>
    /// <param name="onStableBoard">Those that act on a settled board; else those that act in a collection step.</param>
    public bool UpdateTriggeredElements(bool onStableBoard)
    {
        bool result = false;
        FindElementsWithBehaviour<ITriggerOther>(true, triggers);
        multiTriggers.Clear();
        cacheContainer.Clear();
        foreach (var element in triggers)
        {
            var trigger = (ITriggerOther)element;
            if (trigger.UpdatesOnStableBoard() != onStableBoard || !trigger.CanTrigger()) continue;
            bool aimsAtOnce = element is ITargetLock aiming && aiming.ShouldImmediatelyUpdateTarget();
            // Aims before the readiness check and the shot, so that the lock shows the present
            // target when the element fires. The partners follow below, once AreOthersReady has
            // gathered them.
            if (aimsAtOnce) UpdateTargetLock((ITargetLock)element);
            if (element is IMultipleTriggerOther multi)
            {
                if (multi.ShouldWaitForOthers() && !cacheContainer.Contains(element) && !AreOthersReady(element)) continue;
                cacheContainer.Add(element);
            }
            if (aimsAtOnce) AimOthers(element);
            // The operator does not short-circuit: every due trigger fires, even when an earlier
            // one has already made the result true.
            result |= Fire(element, trigger);
        }
        return result;
    }

    public void UpdateClonableElements(GameBoardStepData stepData) => Clone(BoardLayer.Pillows, stepData);

    public void UpdateClonableTiles(GameBoardStepData stepData) => Clone(BoardLayer.Tiles, stepData);

    /// <summary>Makes the products that count as collected at once.</summary>
    public void UpdateImmediateGenerators(GameBoardStepData stepData)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (FindActor(x, y) is not { } element) continue;
                if (element is not IImmediateGenerator generator || !generator.IsReadyToGenerate()) continue;
                var position = new Position(x, y);
                // An amount of 3 gives three entries at the generator's own cell, three events and
                // one Generated call. That call has to wait until after the loop, because the
                // amount is asked for again on every pass. With an amount of 0 it still follows.
                for (int i = 0; i < generator.GetGeneratedAmount(); i++)
                {
                    var generated = GetGeneratedElementFromGenerator(generator, 0, Direction.LeftRight, null);
                    generated.CreatedFromGenerator();
                    stepData.Add(new(generated, position), CollectionType.Other);
                    OnPillowGenerated?.Invoke(position, position, element, generated, element, false);
                }
                generator.Generated();
            }
        }
    }

    /// <summary>Opens the locks whose keys are gone, on the board and on the floor.</summary>
    /// <returns>An opened lock was a key itself, so others may open now.</returns>
    public bool UpdateDependencyElements(bool withKeyCheck)
    {
        IDependencyLocker? last = null;
        FindElementsWithBehaviour<IDependencyLocker>(true, lockers);
        foreach (var element in lockers)
        {
            if (element.Type == ElementType.None || !Open(element, BoardLayer.Pillows) || !withKeyCheck) continue;
            if (element is not IDependencyKey key || !key.IsUnlocked()) continue;
            // This lock was a key too, so all locks are looked at again. Passing false keeps that
            // second round from starting a third. It refills the very list this loop runs over, so
            // the loop must be left at once; the second round has also seen to the floor.
            UpdateDependencyElements(false);
            return true;
        }
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++)
                if (tiles[x, y] is { HasAbilities: true, Type: not (ElementType.None or ElementType.GoldTile) } tile and IDependencyLocker)
                    Open(tile, BoardLayer.Tiles);
        return false;

        // Locks with the same keys open together: the first one has looked for these.
        bool Open(Element element, BoardLayer layer)
        {
            var locker = (IDependencyLocker)element;
            // Compares only with the lock opened last. On a match HandleDependencyLocker skips
            // both the search for locked keys and the list of ignored lockers. A lock that was
            // notified earlier also counts as open and becomes the last one.
            bool sameKeys = last is not null && HaveSameKeys(last, locker);
            if (!HandleDependencyLocker(locker, GetPillowPosition(element.Id, layer), sameKeys)) return false;
            last = locker;
            return true;
        }
    }

    /// <summary>Lets as many of the waiting elements leave as their collectors still need.</summary>
    public void UpdateActivationDependantElementsBeforeCollection()
    {
        FindElementsWithBehaviour<ICollectibleElementOnBoardDependant>(false, collectibleElementOnBoardDependants);
        if (collectibleElementOnBoardDependants.Count == 0) return;
        neededAmountOfType.Clear();
        processedStrictCollectors.Clear();
        foreach (var element in collectibleElementOnBoardDependants)
        {
            // First round: adds up what the collectors of each type still need. Several waiting
            // elements may name the same type, so the set makes sure that each collector is
            // counted once. Those that are done, or not strict, add 0.
            foreach (var collector in LookFor(((IElementOnBoardDependant)element).GetDependantType(), true, false))
            {
                // A closed cover keeps it from taking anything.
                if (GetPillowPosition(collector.Id) == Position.INVALID || !processedStrictCollectors.Add(collector)) continue;
                neededAmountOfType.TryAdd(collector.Type, 0);
                if (collector is IStrictAmountCollector strict && !strict.IsDoneCollecting()
                    && collector is ICollectorWithExposedAmount exposed)
                    neededAmountOfType[collector.Type] += exposed.GetCollectingAmountLeft();
            }
        }
        // Second round: hands out the need in list order. With 2 needed and three elements ready,
        // the first two are marked and bring it down to 0, and the third is reset. A type without
        // an entry counts as 0. Elements that are not ready use up nothing.
        foreach (var element in collectibleElementOnBoardDependants)
        {
            var dependant = (ICollectibleElementOnBoardDependant)element;
            if (!dependant.IsReadyToCollect()) continue;
            int needed = neededAmountOfType.GetValueOrDefault(dependant.GetDependantType());
            if (needed < 1)
            {
                dependant.ResetIsReadyToCollect();
                continue;
            }
            dependant.MarkCollected();
            neededAmountOfType[dependant.GetDependantType()] = needed - 1;
        }
    }

    /// <summary>Removes those who leave with the last element of another kind.</summary>
    public void UpdateDestroyWhenNoElementIsPresent()
    {
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                if (FindActor(x, y) is not { Type: not ElementType.None } element) continue;
                if (element is not IDestroyWhenNoElementIsPresent leaving) continue;
                if (IsLeft(leaving.GetSearchedElementType(), leaving.GetSearchedElementColor())) continue;
                leaving.Destroy();
                StepData.Add(new(element, new(x, y)), CollectionType.Other);
            }
        }
    }

    /// <summary>Covered ones count, and those whose cover opens in this step.</summary>
    private bool IsLeft(ElementType type, ElementColor color)
    {
        // Without a colour, any colour of the kind will do.
        foreach (var released in StepData.ToUncage)
            if (released.Element.Type == type && (color == ElementColor.None || released.Element.Color == color)) return true;
        return GetFirstElementOfType(type, color, true) is not null;
    }

    /// <summary>Gathers the other triggers of the kind. None fires as long as one of them is not ready.</summary>
    private bool AreOthersReady(Element element)
    {
        foreach (var other in triggers)
        {
            if (other == element || other.Type != element.Type || cacheContainer.Contains(other)) continue;
            if (!((ITriggerOther)other).CanTrigger())
            {
                // Fire passes its result to everyone in this list. Partners gathered before the
                // unready one was found would otherwise be told of a shot by the next trigger that
                // fires.
                multiTriggers.Clear();
                return false;
            }
            multiTriggers.Add(other);
        }
        return true;
    }

    private void AimOthers(Element element)
    {
        // The firing element is left out, since it has already aimed.
        foreach (var other in multiTriggers)
            if (other != element && other is ITargetLock aiming and IMultipleTriggerOther multi && multi.ShouldWaitForOthers())
                UpdateTargetLock(aiming);
    }

    private bool Fire(Element element, ITriggerOther trigger)
    {
        if (GetFirstElementOfType(trigger.GetTriggeringType(), trigger.GetTriggeringColor(), false) is not { } target)
        {
            // Without a target only the trigger itself hears of it, through the invalid data; its
            // partners are not told.
            trigger.ElementTriggered(ElementData.INVALID);
            return false;
        }
        target.TriggeredByOther(trigger);
        var data = new ElementData(target, GetPillowPosition(target.Id)) { CanHaveTileUnderneath = target.CanHaveTileUnderneath() };
        trigger.ElementTriggered(data);
        if (element is not IMultipleTriggerOther) return true;
        // The group shares one shot: with three ready triggers the target is hit once in this
        // call, and all three receive the same data.
        foreach (var other in multiTriggers) ((ITriggerOther)other).ElementTriggered(data);
        return true;
    }

    /// <summary>Copies elements that ask for it. A copy never stands on the board, it is collected at once.</summary>
    private void Clone(BoardLayer layer, GameBoardStepData stepData)
    {
        var grid = GetBoardForLayer(layer);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                // On the floor the cell is read directly; among the pieces FindActor decides who
                // acts for the cell.
                var source = layer == BoardLayer.Pillows ? FindActor(x, y) : grid[x, y];
                if (source is not { HasAbilities: true } || source is not IClonable clonable || !clonable.ShouldClone())
                    continue;
                for (int i = 0; i < clonable.GetCloneCount(); i++) Clone(source, clonable, new(x, y), layer, stepData);
            }
        }
    }

    private void Clone(Element source, IClonable clonable, Position position, BoardLayer layer, GameBoardStepData stepData)
    {
        var clone = Element.Create(source.Type, source.Color);
        clonable.Cloned(clone);
        // Comes after Cloned, which hands the copy to its source, and before the copy is queued
        // and announced, so that the step data and the listeners get it in its final kind.
        if (clone is ITypeChanger changer && changer.ShouldChangeType()) changer.ChangeType();
        if (layer == BoardLayer.Pillows)
        {
            stepData.Add(new(clone, position), CollectionType.Other);
            OnPillowAdded?.Invoke(clone, position, true);
            // Fired second, so the copy has already been announced when it is linked to its
            // source.
            OnElementCloned?.Invoke(source, clone);
        }
        else
        {
            stepData.Add(new(clone, position), CollectionType.Tiles);
            OnTileCreated?.Invoke(clone, position, true);
            OnTileCloned?.Invoke(source, clone);
        }
    }
}
