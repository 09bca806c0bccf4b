/*
 * Hats that don't block their cell and stop matching once they can be removed. Mask can open in
 * two ways, by a match or by its countdown, and wasMatched remembers which.
 */
namespace Noxa.Switcher;

/// <summary>Worn by a piece, with which it falls.</summary>
public abstract class WornCage : MatchedCage
{
    public override bool IsBlockingPosition() => false;

    public override bool CanBeMatched() => !CanBeRemoved();
}

public sealed class FurHat : WornCage;

/// <summary>Falls off uncollected unless the piece is matched before the next move is over.</summary>
public sealed class Mask : WornCage, ITimedElement, ITypeChanger
{
    private readonly Countdown countdown = new();
    private bool wasMatched;

    public override bool CanHaveTileUnderneath() => CanBeRemoved();

    public override bool IsBlockingTilesCreation() => !CanBeRemoved();

    public override void Matched()
    {
        // Keeps ShouldChangeType false after a match. CountDownUpdate opens the mask without
        // setting it, so a mask that ran out of time turns into NotCollectable.
        wasMatched = true;
        Open();
    }

    public void CountDownActivated() => countdown.Activate();

    public void CountDownUpdate()
    {
        if (countdown.IsCompleted) Open();
    }

    public bool IsCountDownCompleted() => countdown.IsCompleted;

    /// <summary>
    /// The check of Type makes the change happen only once.
    /// </summary>
    public bool ShouldChangeType() => Type != ElementType.NotCollectable && CanBeRemoved() && !wasMatched;

    public void ChangeType() => Type = ElementType.NotCollectable;

    protected override void OnPlayerMoved() => countdown.PlayerMoved();
}
