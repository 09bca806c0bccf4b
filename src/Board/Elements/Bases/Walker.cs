namespace Noxa.Switcher;

/// <summary>Sets off for the next cell when it is hit, and leaves where its way ends.</summary>
public abstract class Walker(Direction direction) : Element, IEagerSwappable
{
    private bool canBeRemoved;

    public Direction Direction { get; } = direction;

    public bool WantsToSwap { get; set; }

    /// <summary>Its last way was barred.</summary>
    public bool WasBlocked { get; protected set; }

    /// <summary>How often it has set off.</summary>
    public int MovesCount { get; private set; }

    /// <summary>Cells that it has walked.</summary>
    public int Swaps { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public Direction GetDirection() => Direction;

    public virtual void Swapped()
    {
        WantsToSwap = false;
        Swaps++;
    }

    public virtual void Blocked()
    {
        WantsToSwap = false;
        WasBlocked = true;
    }

    public virtual void EndOfMap() => canBeRemoved = true;

    public virtual bool IsDestroyingGoldTileAfterCompletedMovement() => false;

    protected void SetOff()
    {
        WantsToSwap = true;
        WasBlocked = false;
        MovesCount++;
    }
}
