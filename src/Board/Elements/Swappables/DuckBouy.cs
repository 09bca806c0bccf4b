/*
 * A match raises WantsToSwap, and either outcome of the try, Swapped or Blocked, lowers it and
 * sets hasTried. That flag makes the cage ask for a Pillow of randomized colour until
 * ElementInCageReplaced clears it.
 */
namespace Noxa.Switcher;

/// <summary>Swims on when its piece is matched, and takes up a new piece after every try.</summary>
public sealed class DuckBouy(Direction direction) : MatchedCage, IEagerSwappable, IDynamicCage
{
    private bool hasTried;

    public Direction Direction { get; } = direction;

    public int MatchedCount { get; private set; }

    public bool WantsToSwap { get; set; }

    public override bool CanBeMatched() => ContentColor != ElementColor.None;

    public override bool ShouldBlockTileOnMatch() => true;

    public override void Matched()
    {
        WantsToSwap = true;
        MatchedCount++;
    }

    public Direction GetDirection() => Direction;

    public void Swapped() => (WantsToSwap, hasTried) = (false, true);

    public void Blocked() => (WantsToSwap, hasTried) = (false, true);

    public void EndOfMap() => Open();

    /// <summary>
    /// A blocked try counts like a swap. Once the cage can be removed it asks for no new piece,
    /// even if hasTried is still set.
    /// </summary>
    public bool ShouldReplaceElementInCage() => hasTried && !CanBeRemoved();

    public ElementType GetElementInCageReplacementType() => ElementType.Pillow;

    public ElementColor GetElementInCageReplacementColor() => ElementColor.Randomized;

    public void ElementInCageReplaced(Element element) => hasTried = false;
}
