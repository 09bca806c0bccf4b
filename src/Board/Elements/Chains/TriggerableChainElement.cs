namespace Noxa.Switcher;

/// <summary>A part of a chain that loses its parts one by one; what has been dropped leaves the board.</summary>
public abstract class TriggerableChainElement : ChainElement
{
    /// <summary>Missing when the chain is of another sort, or lost.</summary>
    public TriggerableChainRoot? SnakeRoot { get; protected set; }

    protected bool IsInChain => ChainRoot?.HasChain(this) == true;

    public override bool CanBeRemoved() => !IsInChain;

    protected override void OnRootConnected() => SnakeRoot = ChainRoot as TriggerableChainRoot;

    /// <summary>A whole chain counts as one: all parts but this one bear a type that no goal knows.</summary>
    protected bool IsUncounted(ChainElement? countedPart) => IsInChain && countedPart != this;
}
