/*
 * Counts a cracker twice: on the part that got it and, through SnakeRoot.Trigger, on the whole
 * chain, which drops a part when its own count is full. A part takes the needed count from the
 * root on connection. Parts other than the head ask to change their type.
 */
namespace Noxa.Switcher;

/// <summary>Swallows crackers, from its tail on.</summary>
public sealed class Dragon : TriggerableChainElement, ITypeChanger, IStrictAmountCollector, IPrioritetizedCollector
{
    private const int PlacesOfAChain = 100;

    public ElementTriggerCount TriggerCount { get; private set; } = new(0);

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public ElementType GetCollectingType() => ElementType.DragonCracker;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public bool IsDoneCollecting() => TriggerCount.IsCompleted();

    public void CollectableTriggered(ElementData e)
    {
        TriggerCount.Increment(1);
        SnakeRoot?.Trigger();
    }

    public ElementSearchOrder GetSearchOrder() => ElementSearchOrder.Reversed;

    public ElementType GetCollectorTypeToCompare() => ElementType.Dragon;

    /// <summary>
    /// The value grows towards the tail: with head Id 2 the head has -200 and position 3 has -197.
    /// </summary>
    public int GetSearchPriority() => -PlacesOfAChain * (ChainRoot?.GetHead()?.Id ?? 0) + (ChainRoot?.GetPositionInChain(this) ?? 0);

    public void SetSearchPriority(int priority)
    {
    }

    public bool ShouldSetPriorityByRandom() => false;

    public bool ShouldChangeType() => IsUncounted(ChainRoot?.GetHead());

    public void ChangeType() => Type = ElementType.NotCollectableDragon;

    protected override void OnRootConnected()
    {
        // The base call sets SnakeRoot, so it must come first. With another sort of root the count
        // stays as it was.
        base.OnRootConnected();
        if (SnakeRoot is not null) TriggerCount = new(SnakeRoot.TriggerCount.Needed);
    }
}
