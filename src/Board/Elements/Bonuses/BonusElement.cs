namespace Noxa.Switcher;

/// <summary>Lies over a cell, not in the grid: the piece underneath stays. Fires when its cell is matched.</summary>
public abstract class BonusElement : Element
{
    /// <summary>Its lines stop at nothing and match the pieces they cross.</summary>
    public bool ActivatesAll;

    /// <summary>Never used up.</summary>
    public bool Infinite;

    /// <summary>The small effect that flies to whatever it activates; None for none.</summary>
    public ElementType ActivationType = ElementType.None;

    /// <summary>The lines that a stellar field covers.</summary>
    public enum BonusFullAxis
    {
        None = 0,
        Horizontal = 1,
        Vertical = 2,
        Full = 3,
    }

    public ElementType BonusType { get; private set; }

    public Position BoardPosition { get; private set; }

    public Position Direction { get; private set; }

    public BonusFullAxis BonusAxis { get; private set; }

    public int CreatorId { get; private set; }

    /// <summary>Shown only when the flight that made it arrives.</summary>
    public bool CreationDelayed { get; private set; }

    public bool WasActivated { get; protected set; }

    public void InitBonus(ElementType bonusType, BonusFullAxis bonusAxis, Position boardPosition, Position direction, int creatorId)
    {
        BonusType = bonusType;
        BonusAxis = bonusAxis;
        BoardPosition = boardPosition;
        Direction = direction;
        CreatorId = creatorId;
        OnBonusInitialization();
    }

    public bool CanBeActivated() => !WasActivated;

    public virtual void Activated() => WasActivated = true;

    public virtual void DelayCreation() => CreationDelayed = true;

    protected virtual void OnBonusInitialization()
    {
    }
}
