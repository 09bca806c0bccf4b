/*
 * Covers that can be removed once their TriggerCount is complete. HitSwitcher holds the count, and
 * its subclasses decide which hook feeds it: gold tiles, matched neighbours or, for MetalCage, the
 * number of triggered neighbours. Kinds that pass no number to the base need a single hit.
 */
namespace Noxa.Switcher;

/// <summary>A cover that breaks after a number of hits.</summary>
public abstract class HitSwitcher(float hits = 1) : DynamicSwitcher
{
    public ElementTriggerCount TriggerCount { get; } = new(hits);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();
}

/// <summary>Broken by gold tiles.</summary>
public abstract class GoldHitSwitcher(float hits = 1) : HitSwitcher(hits)
{
    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}

public sealed class Gift : GoldHitSwitcher;

public sealed class Ice(int triggerCount) : GoldHitSwitcher(triggerCount);

public sealed class Lychee : GoldHitSwitcher, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool IsBlockingPosition() => false;
}

/// <summary>Broken by the matches beside it.</summary>
public abstract class MatchHitSwitcher(float hits = 1) : HitSwitcher(hits)
{
    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours) => TriggerCount.Increment(1);
}

public sealed class Suitcase : MatchHitSwitcher;

public sealed class WoodenCage() : MatchHitSwitcher(NeededTriggerCount)
{
    public const int NeededTriggerCount = 2;

    /// <summary>
    /// The cast cuts off any fraction, as hits are handed to the count as a float.
    /// </summary>
    public int CurrentTriggerCount => (int)TriggerCount.Current;
}

/// <summary>Each match beside it bends one bar; there are three at most.</summary>
public sealed class MetalCage(int bars) : HitSwitcher(Math.Min(MostBars, bars))
{
    /// <summary>
    /// Only caps the order: 5 bars become 3, while 2 stay 2.
    /// </summary>
    private const int MostBars = 3;

    public override bool ActivatedByNeighbour() => true;

    /// <summary>
    /// One call can bend several bars: with three bars, two triggered neighbours leave one. The
    /// number of combinations plays no part.
    /// </summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount.Increment(triggeredNeighbours);
}
