/*
 * Drops the tail of its chain whenever something has moved onto a part, and only the tail says it
 * is ready for that.
 */
namespace Noxa.Switcher;

/// <summary>A row of houses that is torn down from its end.</summary>
public sealed class Building : ChainElement, IAcceptingMovables, IPrioritetizedElement
{
    private const int PlacesOfAChain = 100;

    public override bool CanBeRemoved() => false;

    public bool IsReadyToAcceptMovable() => ChainRoot?.GetTail() == this;

    public void ElementHasMovedOnto() => ChainRoot?.RemoveLast();

    public ElementSearchOrder GetElementSearchOrder() => ElementSearchOrder.Normal;

    /// <summary>
    /// Head Id 3 and position 2 give -298. Chains keep to separate bands while positions stay below
    /// 100.
    /// </summary>
    public int GetSearchPriority() => -PlacesOfAChain * (ChainRoot?.GetHead()?.Id ?? 0) + (ChainRoot?.GetPositionInChain(this) ?? 0);
}
