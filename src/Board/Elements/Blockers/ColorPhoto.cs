namespace Noxa.Switcher;

/// <summary>A fixed photo of a piece that completes matches of its colour.</summary>
public sealed class ColorPhoto : Element, IFixedMatchable
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public void Matched() => canBeRemoved = true;

    public bool CanBeMatched() => true;

    public bool ShouldNotifyNeighboursOnMatch() => true;

    public ElementColor GetElementColor() => Color;

    public bool ShouldBlockTileOnMatch() => true;
}
