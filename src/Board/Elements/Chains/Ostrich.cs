/*
 * Turns each neighbouring combination into one trigger of the shared root, and names the tail both
 * as the part to notify and as the one that keeps its type while the others change theirs.
 */
namespace Noxa.Switcher;

/// <summary>Buried head first: each match beside it lets it sink by a part.</summary>
public sealed class Ostrich : TriggerableChainElement, ITypeChanger, IChainAsBigElement
{
    public override bool ActivatedByNeighbour() => true;

    public Element? GetElementToNotify() => ChainRoot?.GetTail();

    public Element? GetChainHead() => ChainRoot?.GetHead();

    public bool ShouldChangeType() => IsUncounted(ChainRoot?.GetTail());

    public void ChangeType() => Type = ElementType.NotCollectibleOstrich;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        for (int i = 0; i < combinationsCount; i++) SnakeRoot?.Trigger();
    }
}
