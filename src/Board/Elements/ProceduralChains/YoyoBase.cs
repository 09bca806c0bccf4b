/*
 * Drives elements up a string that runs to the edge of the board. Subclasses choose the trigger
 * and call Activate, ShouldMove then reports the pending step, and Moved ends it. OnEdge finishes
 * the climb by permitting removal, and subclasses may override it to delay that. Since one step is
 * pending at a time, triggers during it are lost, not queued.
 */
namespace Noxa.Switcher;

/// <summary>Climbs its string by a cell each time it is set moving, and leaves at the top.</summary>
public abstract class YoyoBase : Element, IProceduralChain, IDestroyNextOnMove
{
    public bool YoyoCanMove { get; private set; }

    public bool YoyoCanBeRemoved { get; private set; }

    public bool IsBlocked { get; private set; }

    public int MovementTriggeredCount { get; private set; }

    /// <summary>The length of the string.</summary>
    public int FieldsToCollect { get; private set; }

    public override bool CanBeRemoved() => YoyoCanBeRemoved;

    public void Activate()
    {
        // Keeps MovementTriggeredCount equal to the accepted steps: two triggers before one move
        // count as 1.
        if (YoyoCanMove || YoyoCanBeRemoved) return;
        YoyoCanMove = true;
        MovementTriggeredCount++;
    }

    public Direction GetDirection() => Direction.Up;

    public void SetDirection(Direction dir)
    {
    }

    public virtual Element GetChainElement() => Create(ElementType.YoyoString, ElementColor.None);

    public ElementType GetEndElementType() => ElementType.None;

    /// <summary>
    /// Called once per piece of string, so FieldsToCollect ends up as the number of pieces laid.
    /// </summary>
    public void AddChainElement(Element e) => FieldsToCollect++;

    public bool ExpectReverseDirection() => false;

    public int GetChainLength() => 1;

    public bool IsPartOfTheChain(Element chainChild) => false;

    public bool GetBeRedirected() => false;

    public bool EndsOnEdge() => true;

    public bool ShouldMove() => YoyoCanMove;

    /// <summary>
    /// An override must call this, or YoyoCanMove stays set and Activate refuses all later
    /// triggers.
    /// </summary>
    public virtual void Moved()
    {
        IsBlocked = false;
        YoyoCanMove = false;
    }

    /// <summary>
    /// Leaves YoyoCanMove set, so a blocked step stays pending, and IsBlocked lasts until a move
    /// succeeds.
    /// </summary>
    public void MoveNotPossible() => IsBlocked = true;

    public bool IsDestroyingGoldTileAfterMovement() => false;

    public bool ShouldDestroyNext() => true;

    public virtual void OnEdge() => YoyoCanBeRemoved = true;

    public void Blocked(ElementType type) => IsBlocked = true;

    public virtual ElementType GetDestroyingType() => ElementType.YoyoString;
}

/// <summary>
/// Climbs for neighbouring matches; a report of several combinations still gives one step.
/// </summary>
public sealed class Yoyo : YoyoBase
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) => Activate();
}

/// <summary>
/// Climbs for gold tiles instead of matches.
/// </summary>
public sealed class Anchor : YoyoBase
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => Activate();
}

/// <summary>Gold lights it, a match lifts it, and moving puts it out.</summary>
public sealed class Lantern : YoyoBase
{
    public bool IsLit { get; private set; }

    /// <summary>
    /// Gold and matches take turns: unlit it asks for gold, lit it asks for a match.
    /// </summary>
    public override bool ActivatedByGoldTile() => !IsLit;

    public override bool ActivatedByNeighbour() => IsLit;

    public override void Moved()
    {
        base.Moved();
        // Put out after a completed step, so a blocked lantern stays lit and needs no new gold for
        // the step it still owes.
        IsLit = false;
    }

    protected override void OnGoldTileCreated() => IsLit = true;

    /// <summary>
    /// Does not look at IsLit itself; that condition is expressed in ActivatedByNeighbour.
    /// </summary>
    protected override void OnNeighbourMatched(List<Element> neighbours) => Activate();
}
