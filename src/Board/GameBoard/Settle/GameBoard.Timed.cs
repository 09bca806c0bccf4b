/*
 * Ticks the timed elements once, gathers those that have run out in StepData, and only after the
 * loop reports and removes them together.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Counts the timed elements down after a player move and removes those whose time is up; true when one left.</summary>
    public bool UpdateTimedElements()
    {
        StepData.Reset();
        if (!PlayerMoved) return false;
        bool anyLeft = false;
        foreach (var timed in timedElements)
        {
            timed.CountDownUpdate();
            if (!timed.IsCountDownCompleted()) continue;
            // The type changes first, because the tests below, such as CanBeRemoved, then see the
            // new type.
            if (timed is ITypeChanger changer && changer.ShouldChangeType()) changer.ChangeType();
            var element = (Element)timed;
            var position = GetPillowPosition(element.Id);
            // One that has run out but cannot leave yet stays in timedElements and is tested again
            // after the next player move.
            if (!element.IsPresent() || !element.CanBeRemoved() || position == Position.INVALID) continue;
            if (element.Cage is { } cage) HandleElementInCage(cage, position, BoardLayer.Pillows, StepData);
            if (!ListContainsId(element.Id, -1, StepData.Get(CollectionType.Other)))
                StepData.Add(new(element, position), CollectionType.Other);
            anyLeft = true;
        }
        if (!anyLeft) return false;
        // Listeners are told before the removal, while the elements still stand on the board.
        OnElementsCollected?.Invoke(StepData);
        RemoveCollectedElements(StepData);
        ApplyUncagedElements(StepData.ToUncage);
        state = BoardState.Moving;
        return true;
    }
}
