/*
 * Holds a match until it can be used: OnNeighbourMatched sets isActivated, IsReadyToCollect
 * reports it, and then MarkCollected makes the hatchet removable or ResetIsReadyToCollect drops
 * the hit.
 */
namespace Noxa.Switcher;

/// <summary>Flies off only while a log still needs one; otherwise the hit is lost.</summary>
public sealed class Hatchet : Element, ICollectibleElementOnBoardDependant
{
    private bool isActivated;
    private bool canBeRemoved;
    private bool isNeeded;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByNeighbour() => true;

    public override bool IsIdle() => !isNeeded;

    public ElementType GetDependantType() => ElementType.Log;

    public ElementColor GetDependantColor() => ElementColor.None;

    /// <summary>
    /// ShouldUpdateEveryCollectMatch asks for this on every collected match, so that IsIdle follows
    /// soon after the last log is gone.
    /// </summary>
    public void ElementOnBoard(bool value) => isNeeded = value;

    public bool ShouldUpdateEveryCollectMatch() => true;

    public bool ShouldLookInsideCages() => false;

    public bool IsReadyToCollect() => isActivated;

    public void MarkCollected() => canBeRemoved = true;

    public void ResetIsReadyToCollect() => isActivated = false;

    protected override void OnNeighbourMatched(List<Element> neighbours) => isActivated = true;
}
