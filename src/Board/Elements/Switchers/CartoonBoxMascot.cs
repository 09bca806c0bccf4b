namespace Noxa.Switcher;

/// <summary>A box of its own colour that opens when it is matched.</summary>
public sealed class CartoonBoxMascot : DynamicSwitcher, IFixedMatchable
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public void Matched() => canBeRemoved = true;

    public bool CanBeMatched() => true;

    public bool ShouldNotifyNeighboursOnMatch() => false;

    public ElementColor GetElementColor() => Color;

    public bool ShouldBlockTileOnMatch() => true;
}
