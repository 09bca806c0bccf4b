/*
 * Lets a cage stand in matches for what it holds: colour and type come from the content unless a
 * subclass overrides them. Matched or Open sets a flag that is never cleared, and CanBeRemoved
 * returns it. Box keeps the defaults, while the other kinds override single answers, some of
 * which, as in Bubble, follow that same flag.
 */
namespace Noxa.Switcher;

/// <summary>Takes part in matches with the colour of its content, and opens when it was matched.</summary>
public abstract class MatchedCage : CageElement, IMatchable
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => true;

    public virtual void Matched() => canBeRemoved = true;

    public virtual bool CanBeMatched() => true;

    public virtual bool CanBeSwaped() => false;

    public virtual bool ShouldNotifyNeighboursOnMatch() => false;

    public virtual ElementColor GetElementColor() => ContentColor;

    public virtual ElementType GetElementType() => ContentType;

    public virtual bool ShouldBlockTileOnMatch() => false;

    public virtual bool CanEatOtherPillows() => false;

    /// <summary>Opens without a match.</summary>
    protected void Open() => canBeRemoved = true;
}

public sealed class Box : MatchedCage;

public sealed class Bubble : MatchedCage
{
    public override bool IsBlockingPosition() => false;

    /// <summary>
    /// Flips together with IsBlockingTilesCreation: a closed bubble refuses a tile underneath and
    /// blocks creation, an opened one does neither.
    /// </summary>
    public override bool CanHaveTileUnderneath() => CanBeRemoved();

    public override bool IsBlockingTilesCreation() => !CanBeRemoved();
}

public sealed class Spider : MatchedCage
{
    public override bool ShouldNotifyNeighboursOnMatch() => true;
}

public sealed class Donut : MatchedCage, IDependencyKey
{
    public bool IsUnlocked() => CanBeRemoved();

    /// <summary>
    /// Matches as a pillow whatever the content is; the colour still comes from the content.
    /// </summary>
    public override ElementType GetElementType() => ElementType.Pillow;

    public override bool ShouldBlockTileOnMatch() => true;
}
