namespace Noxa.Switcher;

/// <summary>Closes its cell while its group is on, and lets the piece underneath play while it is off.</summary>
public abstract class GroupSwitcher : DynamicSwitcher, IMatchable, IPassThru
{
    public override bool IsSwitchingState() => true;

    public override bool CanHaveTileUnderneath() => !IsActive;

    public override bool IsBlockingTilesCreation() => IsActive;

    public bool IsPassThru() => !IsActive;

    public bool IsPassingMatches() => !IsActive;

    public bool IsPassingGoldTiles() => !IsActive;

    public bool IsPassingNeighboursMatches() => !IsActive;

    public bool ShouldNotifyNeighboursOnMatch() => !IsActive;

    public Element? GetElementUnderneath() => ElementInCage;

    public ElementType PassingElementType() => ElementType.None;

    public bool AllowUpdate() => true;

    public abstract void Matched();

    public abstract bool CanBeMatched();

    public abstract bool CanBeSwaped();

    public ElementColor GetElementColor() => ContentColor;

    public ElementType GetElementType() => ContentType;

    public bool ShouldBlockTileOnMatch() => false;

    public bool CanEatOtherPillows() => false;
}

/// <summary>Clings to a piece while it is on, and leaves when that piece is matched.</summary>
public sealed class Climber : GroupSwitcher
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool IsBlockingPosition() => IsActive;

    public override void Matched() => canBeRemoved |= IsActive;

    public override bool CanBeMatched() => ElementInCage.IsPresent() && ElementInCage.Matchable?.CanBeMatched() != false;

    public override bool CanBeSwaped() => !IsActive;
}

/// <summary>Shuts its cell off while it is on; nothing removes it.</summary>
public sealed class MetalHead : GroupSwitcher
{
    public override bool CanBeRemoved() => false;

    public override void Matched()
    {
    }

    public override bool CanBeMatched() => !IsActive;

    public override bool CanBeSwaped() => false;
}
