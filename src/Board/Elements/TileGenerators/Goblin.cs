namespace Noxa.Switcher;

/// <summary>Hops from one pile of books to the next after every second hit and scatters paper where it lands.</summary>
public sealed class Goblin(int generationCount)
    : HoppingGenerator(ElementType.PileOfBooks, ElementType.PaperTile, generationCount < 1 ? 3 : generationCount, 2), ITileGenerator
{
    public override bool ActivatedByNeighbour() => !ActivationCount.IsCompleted();

    /// <summary>One more hit makes it try again.</summary>
    public override void MoveIsNotPossible()
    {
        base.MoveIsNotPossible();
        ActivationCount.Increment(1);
    }

    protected override void OnNeighbourMatched(List<Element> neighbours) => Hit();
}
