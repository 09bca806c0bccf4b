/*
 * Turns gold into a trigger for a helicopter. Gold sets shouldTrigger, CanTrigger offers it, and
 * ElementTriggered clears it whatever came of it. The Helicopter notes the trigger and becomes
 * removable at its next late update.
 */
namespace Noxa.Switcher;

/// <summary>Starts a helicopter together with all other batteries, once every one of them is charged.</summary>
public sealed class Battery : Element, IMultipleTriggerOther, ITargetLock, IForcedInCageLateUpdate
{
    private bool shouldTrigger;
    private int totalTargets;

    public int ActivationCount { get; private set; }

    public Element? TargetLock { get; set; }

    public override bool CanBeRemoved() => false;

    /// <summary>
    /// Gold is not taken while a charge is waiting or when there is no target left.
    /// </summary>
    public override bool ActivatedByGoldTile() => !shouldTrigger && totalTargets > 0;

    public ElementType GetTriggeringType() => ElementType.Helicopter;

    public ElementColor GetTriggeringColor() => ElementColor.None;

    public bool CanTrigger() => shouldTrigger;

    public bool UpdatesOnStableBoard() => true;

    public bool ShouldWaitForOthers() => true;

    public void ElementTriggered(ElementData e)
    {
        shouldTrigger = false;
        // INVALID spends the charge but changes neither count. Otherwise the target is taken off
        // at once: from 1 the total falls to 0, and gold is refused until TargetCountNotification
        // brings a new count.
        if (e == ElementData.INVALID) return;
        ActivationCount++;
        totalTargets--;
    }

    public ElementType GetTargetElementType() => ElementType.Helicopter;

    public ElementColor GetTargetElementColor() => ElementColor.None;

    public void TargetCountNotification(int count) => totalTargets = count;

    public bool ShouldImmediatelyUpdateTarget() => true;

    public bool LateUpdateInCage() => true;

    protected override void OnGoldTileCreated() => shouldTrigger = true;
}

public sealed class Helicopter : Element, ILateUpdate
{
    private bool wasTriggered;
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public void ElementLateUpdate() => canBeRemoved = wasTriggered;

    protected override void OnTriggeredByOther(ITriggerOther trigger) => wasTriggered = true;
}
