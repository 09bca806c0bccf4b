/*
 * Adds up hits from neighbouring matches and, once the count is complete, raises a flag that asks
 * for a laser of the switch's own colour. The flag stays up until ElementTriggered lowers it,
 * while the counter is reset at once, so later hits already go towards the next shot. Destroy only
 * sets Destroyed; CanBeRemoved stays false even then.
 */
namespace Noxa.Switcher;

/// <summary>Fires the laser of its colour after every three matches beside it, and leaves with the last one.</summary>
public sealed class LaserSwitch : Element, ITriggerOther, IDestroyWhenNoElementIsPresent
{
    private const int MatchesPerShot = 3;

    private bool canTrigger;

    public ElementTriggerCount TriggerCount { get; } = new(MatchesPerShot);

    public bool Destroyed { get; private set; }

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => true;

    public ElementType GetTriggeringType() => ElementType.Laser;

    public ElementColor GetTriggeringColor() => Color;

    public bool CanTrigger() => canTrigger;

    public bool UpdatesOnStableBoard() => false;

    public void ElementTriggered(ElementData e) => canTrigger = false;

    public ElementType GetSearchedElementType() => ElementType.Laser;

    public ElementColor GetSearchedElementColor() => Color;

    public void Destroy() => Destroyed = true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // Adds triggeredNeighbours, not combinationsCount, so one call can move the counter by
        // more than one.
        TriggerCount.Increment(triggeredNeighbours);
        if (!TriggerCount.IsCompleted()) return;
        TriggerCount.Reset(MatchesPerShot, true);
        canTrigger = true;
    }
}
