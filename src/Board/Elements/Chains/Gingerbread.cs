/*
 * Triggers the shared root once for each neighbouring combination, so 2 combinations make 2 hits,
 * and names the head as the part to notify.
 */
namespace Noxa.Switcher;

/// <summary>Bitten off part by part, hit as a whole.</summary>
public class Gingerbread : TriggerableChainElement, IChainAsBigElement
{
    public override bool ActivatedByNeighbour() => true;

    public Element? GetElementToNotify() => ChainRoot?.GetHead();

    public Element? GetChainHead() => ChainRoot?.GetHead();

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // SnakeRoot is null under a GingerbreadRoot, hence the cast; with another sort of root the
        // hits are dropped.
        for (int i = 0; i < combinationsCount; i++) (ChainRoot as GingerbreadRoot)?.Trigger();
    }
}

public sealed class Sandwich : Gingerbread, ITypeChanger
{
    public bool ShouldChangeType() => IsUncounted(ChainRoot?.GetHead());

    public void ChangeType() => Type = ElementType.NotCollectableSandwich;
}
