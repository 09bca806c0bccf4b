namespace Noxa.Switcher;

public sealed class Bell() : CombinationHitElement(2);

public sealed class DinoBone() : CombinationHitElement(2);

public sealed class Pearl : CombinationHitElement;

public sealed class PuzzlePiece() : CombinationHitElement(2)
{
    /// <summary>Lines that cross each other fit in one part only.</summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount.Increment(combinationsCount);
}
