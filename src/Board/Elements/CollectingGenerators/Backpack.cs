/*
 * Turns on one flag, IsFull, which decides whether a neighbour can activate it, whether it is done
 * collecting and which type it should bear. CollectableTriggered sets the flag when its content
 * arrives, and ChangeType then swaps the empty type for the full one. SetActive writes the same
 * flag directly. Seal works alike with its own content and types.
 */
namespace Noxa.Switcher;

/// <summary>Opened by a match it gives its content away, which goes into an empty one of its kind.</summary>
public class Backpack(bool isFull, ElementType content, ElementType emptyType, ElementType fullType)
    : MatchHitGenerator(new(content, limit: 1)), IOwnCellGenerator, IStrictAmountCollector, IPrioritetizedCollector, ITypeChanger,
    IActivatedByRandom
{
    private int searchPriority;

    public Backpack(bool isFull) : this(isFull, ElementType.Books, ElementType.BackpackEmpty, ElementType.BackpackFull)
    {
    }

    public bool IsFull { get; private set; } = isFull;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool ActivatedByNeighbour() => IsFull;

    public ElementType GetCollectingType() => content;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e) => IsFull = true;

    public bool IsDoneCollecting() => IsFull;

    public ElementSearchOrder GetSearchOrder() => ElementSearchOrder.Normal;

    public ElementType GetCollectorTypeToCompare() => emptyType;

    public void SetSearchPriority(int priority) => searchPriority = priority;

    public int GetSearchPriority() => searchPriority;

    public bool ShouldSetPriorityByRandom() => true;

    /// <summary>
    /// True between the filling and ChangeType only: after the swap Type is no longer emptyType, so
    /// the change isn't asked for again.
    /// </summary>
    public bool ShouldChangeType() => IsFull && Type == emptyType;

    public void ChangeType() => Type = fullType;

    public bool ShouldBeActivated() => true;

    public bool IsActiveOnStart() => IsFull;

    public void SetActive(bool state) => IsFull = state;

    public ElementType GetTypeToCompare() => emptyType;

    public ElementType GetActiveType() => fullType;
}

public sealed class Seal(bool isFull) : Backpack(isFull, ElementType.SealBall, ElementType.Seal, ElementType.SealWithBall);
