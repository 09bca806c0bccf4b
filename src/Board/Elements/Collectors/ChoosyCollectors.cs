/*
 * Three collectors that each decide in their own way what counts and when they have had enough.
 * Rabbit is given ids one by one and then closes the choice, Cat keeps a list of the ids that it
 * still waits for, and BasketballBasket counts down to zero.
 */
namespace Noxa.Switcher;

/// <summary>Eats three parts of one carrot; a short one will do.</summary>
public sealed class Rabbit : Element, ICountingCollector, ISelectingCollector
{
    private readonly List<int> selected = [];
    private bool hasSelected;

    public ElementTriggerCount TriggerCount { get; } = new(3);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public ElementType GetCollectingType() => ElementType.CarrotChain;

    public bool ElementAlreadySelected() => hasSelected;

    public void AddElement(int id) => selected.Add(id);

    public bool IsSelected(int id) => selected.Contains(id);

    public void ElementSelected()
    {
        hasSelected = true;
        // Lowers the need to what was chosen: two ids make it 2, five leave it at 3. AddElement
        // does not touch the need, so the ids have to be in before this call.
        TriggerCount.Needed = Math.Min(TriggerCount.Needed, selected.Count);
    }
}

/// <summary>Waits for the wool balls whose strings end at it.</summary>
public sealed class Cat : Element, ICollector, IProceduralChainEater
{
    private readonly List<int> chains = [];

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    /// <summary>
    /// Also true before the first SetChainToEat, as the list is empty then.
    /// </summary>
    public override bool CanBeRemoved() => chains.Count == 0;

    public ElementType GetCollectingType() => ElementType.WoolBall;

    public ElementColor GetCollectingColor() => ElementColor.None;

    /// <summary>
    /// Removing an id that is not in the list does nothing, so a foreign ball leaves the wait as it
    /// was.
    /// </summary>
    public void CollectableTriggered(ElementData e) => chains.Remove(e.Id);

    public void SetChainToEat(int chainId) => chains.Add(chainId);

    public bool CanEatElement(int elementId) => chains.Contains(elementId);
}

/// <summary>Counts the baskets that are left.</summary>
public sealed class BasketballBasket(int baskets) : Element, IStrictAmountCollector
{
    private bool canBeRemoved;

    public int TriggerCount { get; private set; } = baskets;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool CanBeRemoved() => canBeRemoved;

    public bool IsDoneCollecting() => TriggerCount < 1;

    public ElementType GetCollectingType() => ElementType.Basketball;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e)
    {
        TriggerCount--;
        // With two baskets the calls leave 1 and then 0, and the second sets the flag. It is set
        // only here, while IsDoneCollecting reads the count itself.
        canBeRemoved |= TriggerCount <= 0;
    }
}
