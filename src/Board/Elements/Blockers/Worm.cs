/*
 * A player move queues a change of state, and the next late update carries it out, so the worm
 * alternates between hidden and active. A match beside it asks for one clone.
 */
namespace Noxa.Switcher;

/// <summary>Looks out at every second move and can be caught only then. More follow.</summary>
public sealed class Worm : Element, IClonable, ILateUpdate
{
    private bool canChangeState;
    private bool shouldClone;

    public bool IsActive { get; private set; }

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => IsActive;

    public bool ShouldClone() => shouldClone;

    public int GetCloneCount() => 1;

    /// <summary>
    /// Hides the worm and drops a queued change as well; otherwise the next late update would bring
    /// it straight out again.
    /// </summary>
    public void Cloned(Element clon) => (shouldClone, IsActive, canChangeState) = (false, false, false);

    public void ElementLateUpdate()
    {
        if (!canChangeState) return;
        IsActive = !IsActive;
        canChangeState = false;
    }

    protected override void OnPlayerMoved() => canChangeState = true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => shouldClone = true;
}
