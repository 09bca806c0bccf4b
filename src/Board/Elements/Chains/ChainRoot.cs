/*
 * Keeps the parts of a chain in one list, head at index 0 and tail last, and answers who comes
 * next, before or at either end. A removal first tells the parts about the tail, then takes one
 * out, then redraws the new end from its own layout and the removed one. Subclasses call
 * RemoveLast or RemoveFirst when enough hits have come.
 */
namespace Noxa.Switcher;

/// <summary>What the parts of a chain have in common: their order from head to tail.</summary>
public class ChainRoot
{
    public List<ChainElement> Chain { get; } = [];

    /// <summary>The chain was built of one part only.</summary>
    public bool SingleElement { get; private set; }

    public int Length => Chain.Count;

    /// <summary>Its last part leads to the first.</summary>
    public bool IsLoop { get; private set; }

    public ChainElement? GetHead() => Chain.Count == 0 ? null : Chain[0];

    public ChainElement? GetTail() => Chain.Count == 0 ? null : Chain[^1];

    public ChainElement? GetNext(ChainElement current)
    {
        int index = Chain.IndexOf(current);
        if (index < 0) return null;
        // In a loop the tail leads back to index 0, so a lone part is its own neighbour.
        return index < Chain.Count - 1 ? Chain[index + 1] : IsLoop ? Chain[0] : null;
    }

    public ChainElement? GetPrevious(ChainElement current)
    {
        int index = Chain.IndexOf(current);
        if (index < 0) return null;
        return index > 0 ? Chain[index - 1] : IsLoop ? Chain[^1] : null;
    }

    public int GetPositionInChain(ChainElement current) => Chain.IndexOf(current);

    public bool HasChain(ChainElement part) => Chain.Contains(part);

    public void Add(ChainElement part)
    {
        Chain.Add(part);
        // Set on adding only: a chain of three that has shrunk to one part still has false here.
        SingleElement = Chain.Count == 1;
    }

    public ChainElement? RemoveLast()
    {
        if (GetTail() is not { } removed) return null;
        // Has to come before the removal: the leaving part is still listed, so it is told as well
        // and is still the tail.
        NotifyPartsAboutTailRemoval();
        Chain.Remove(removed);
        // With one part left its layout stays as it was, whereas RemoveFirst redraws even the last
        // one.
        if (Chain.Count > 1) Chain[^1].Layout = ChainElement.GetLayoutId(Chain[^1].Layout, removed.Layout);
        return removed;
    }

    /// <summary>The parts are told of the last one, although the first one goes.</summary>
    public ChainElement? RemoveFirst()
    {
        if (GetHead() is not { } removed) return null;
        NotifyPartsAboutTailRemoval();
        Chain.Remove(removed);
        if (Chain.Count > 0) Chain[0].Layout = ChainElement.GetLayoutId(Chain[0].Layout, removed.Layout);
        return removed;
    }

    public void MarkAsLoop() => IsLoop = true;

    public void NotifyPartsAboutTailActivation()
    {
        if (GetTail() is not { } tail) return;
        for (int i = 0; i < Chain.Count; i++) Chain[i].TailActivated(tail);
    }

    public void NotifyPartsAboutTailRemoval()
    {
        if (GetTail() is not { } tail) return;
        for (int i = 0; i < Chain.Count; i++) Chain[i].TailRemoved(tail);
    }
}
