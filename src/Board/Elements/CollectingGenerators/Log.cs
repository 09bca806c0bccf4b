/*
 * Turns the first collected hatchet into a hit on its Generation, and from then on reports through
 * a flag that nothing more is wanted.
 */
namespace Noxa.Switcher;

/// <summary>Split by the first hatchet.</summary>
public sealed class Log() : HitGenerator(new(ElementType.LogCutted, 2, limit: 1)), IStrictAmountCollector, ICollectorWithExposedAmount
{
    private bool isDoneCollecting;

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public ElementType GetCollectingType() => ElementType.Hatchet;

    public ElementColor GetCollectingColor() => ElementColor.None;

    public void CollectableTriggered(ElementData e)
    {
        // Callers have to ask IsDoneCollecting first, since a second call would hit again.
        isDoneCollecting = true;
        Generation.Hit();
    }

    public bool IsDoneCollecting() => isDoneCollecting;

    public int GetCollectingAmountLeft() => isDoneCollecting ? 0 : 1;
}
