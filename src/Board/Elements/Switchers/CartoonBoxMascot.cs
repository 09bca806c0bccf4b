namespace Noxa.Switcher;

/// <summary>A box of its own colour that opens when it is matched.</summary>
public sealed class CartoonBoxMascot : DynamicSwitcher, IMatchable
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public void Matched() => canBeRemoved = true;

    public bool CanBeMatched() => true;

    public bool CanBeSwaped() => false;

    public bool ShouldNotifyNeighboursOnMatch() => false;

    public ElementColor GetElementColor() => Color;

    public ElementType GetElementType() => ElementType.Pillow;

    public bool ShouldBlockTileOnMatch() => true;

    public bool CanEatOtherPillows() => false;
}
