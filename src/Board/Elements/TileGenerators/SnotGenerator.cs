namespace Noxa.Switcher;

/// <summary>Sneezes once for every step in which something matched beside it.</summary>
public sealed class SnotGenerator : Element, ITileGenerator, IStateGenerator
{
    public GenerationState Generation { get; } = new(ElementType.SnotTile);

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) => Generation.Ready = true;
}
