/*
 * Turns matches beside the tail into one trigger of the chain and then shuts CanBeTriggered until
 * the next collection step, a flag kept on the shared root so that the new tail can't trigger
 * again in the same step.
 */
namespace Noxa.Switcher;

/// <summary>Torn off at its end, one picture in a collection step at most.</summary>
public sealed class FilmReel : TriggerableChainElement, ITypeChanger
{
    public override bool ActivatedByNeighbour() => IsInChain && ChainRoot!.GetTail() == this;

    public bool ShouldChangeType() => IsUncounted(ChainRoot?.GetHead());

    public void ChangeType() => Type = ElementType.NotCollectibleFilmReel;

    protected override void OnCollectionStep()
    {
        if (SnakeRoot is not null) SnakeRoot.CanBeTriggered = true;
    }

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        if (SnakeRoot is not { CanBeTriggered: true } root) return;
        root.CanBeTriggered = false;
        root.Trigger();
    }
}
