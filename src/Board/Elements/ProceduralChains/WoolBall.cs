/*
 * Moves along a laid string by one step per triggering. AddChainElement measures the string while
 * it is laid, a neighbouring match sets shouldMove and counts the step, and Moved or
 * MoveNotPossible clears the flag for the next one.
 */
namespace Noxa.Switcher;

/// <summary>Rolls along its string to the cat.</summary>
public sealed class WoolBall : Element, IProceduralChain, IDestroyNextOnMove
{
    private bool shouldMove;

    /// <summary>
    /// The two-way start value makes GetBeRedirected true until SetDirection gives a single
    /// direction.
    /// </summary>
    public Direction moveDirection { get; private set; } = Direction.LeftRight;

    public int ChainLenght { get; private set; }

    public int MoveCount { get; private set; }

    /// <summary>
    /// One step more than the string is long: with 3 pieces of string, the fourth counted match
    /// makes it removable. Steps are counted when triggered, so this can turn true before that last
    /// move is made.
    /// </summary>
    public override bool CanBeRemoved() => MoveCount > ChainLenght;

    public override bool ActivatedByNeighbour() => true;

    public Direction GetDirection() => moveDirection;

    public void SetDirection(Direction dir) => moveDirection = dir;

    public Element GetChainElement() => Create(ElementType.YoyoString, ElementColor.None);

    public ElementType GetEndElementType() => ElementType.Cat;

    public void AddChainElement(Element e) => ChainLenght++;

    public bool ExpectReverseDirection() => false;

    public int GetChainLength() => 0;

    public bool IsPartOfTheChain(Element chainChild) => false;

    public bool GetBeRedirected() => moveDirection is Direction.LeftRight or Direction.UpDown;

    public bool EndsOnEdge() => false;

    public bool ShouldMove() => shouldMove && Type != ElementType.None;

    public void Moved() => shouldMove = false;

    public void MoveNotPossible() => shouldMove = false;

    public bool IsDestroyingGoldTileAfterMovement() => true;

    public bool ShouldDestroyNext() => true;

    public void OnEdge()
    {
    }

    public void Blocked(ElementType type)
    {
    }

    public ElementType GetDestroyingType() => ElementType.YoyoString;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // A pending step swallows further matches, and so does a type of None. However many
        // combinations are reported in one call, the ball takes one step.
        if (shouldMove || Type == ElementType.None) return;
        shouldMove = true;
        MoveCount++;
    }
}
