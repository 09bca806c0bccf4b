namespace Noxa.Switcher;

/// <summary>Hops from one pile of books to the next after every second hit and scatters paper where it lands; leaves at its last pile.</summary>
public sealed class Goblin(int generationCount) : Element, IMovableOnElements, ITileGenerator, IStateGenerator
{
    private const int HitsToMove = 2;
    private const int UsualPapers = 3;

    private bool canBeRemoved;
    private bool shouldMove;
    private bool noMoreElementsToJumpOn;

    public ElementTriggerCount ActivationCount { get; } = new(HitsToMove);

    public GenerationState Generation { get; } = new(ElementType.PaperTile, generationCount < 1 ? UsualPapers : generationCount);

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByNeighbour() => !ActivationCount.IsCompleted();

    public ElementType GetElementType() => ElementType.PileOfBooks;

    public ElementColor GetElementColor() => ElementColor.None;

    public void NoMoreElementsToMoveOn() => noMoreElementsToJumpOn = true;

    /// <summary>One more hit makes it try again.</summary>
    public void MoveIsNotPossible()
    {
        ActivationCount.ResetCurrent(true);
        ActivationCount.Increment(1);
        shouldMove = false;
    }

    public bool ShouldMove() => shouldMove;

    public bool IsDestroyingGoldTileAfterMovement() => false;

    public void Moved() => (shouldMove, Generation.Ready) = (false, true);

    public void MoveNotPossible() => shouldMove = false;

    void IGenerator.Generated()
    {
        Generation.Completed();
        canBeRemoved = noMoreElementsToJumpOn;
        ActivationCount.ResetCurrent(true);
    }

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        ActivationCount.Increment(1);
        shouldMove |= ActivationCount.IsCompleted();
    }
}
