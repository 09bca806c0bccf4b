/*
 * Keeps at most one pooled counter for each piece id and hangs it under that piece. Increment
 * makes the counter on first use and then raises it; DestroyCounter forgets the id and gives the
 * counter back to the pool, so a later Increment with the same id asks the pool again.
 */
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The numbers under pieces, by the elements that carry them.</summary>
public sealed class PillowCounterConfigurator(ElementPool elementPool)
{
    private static readonly Vector3 UnderPiece = new(0, -0.23f, 0);

    private readonly Dictionary<int, PillowCounter> counters = [];

    /// <summary>One more: a piece without a number stood for one.</summary>
    public void Increment(Transform element, int id, ElementColor color)
    {
        if (!counters.ContainsKey(id)) Create(element, id, color);
        // Create adds nothing when the pool yields no PillowCounter, so the lookup may still be
        // null here and the count is then skipped.
        GetCounter(id)?.Increment();
    }

    public PillowCounter? GetCounter(int id) => counters.GetValueOrDefault(id);

    public void DestroyCounter(int id)
    {
        if (counters.Remove(id, out var counter)) elementPool.Retrive(PillowCounter.Key, counter);
    }

    private void Create(Transform element, int id, ElementColor color)
    {
        if (elementPool.Get(PillowCounter.Key) is not PillowCounter counter) return;
        counter.Transform.SetParent(element, keepWorldPlace: false);
        counter.Transform.LocalPosition = UnderPiece;
        counter.SetElement(Element.Create(ElementType.None, color));
        counter.SetColor(color);
        counters[id] = counter;
        var order = counter.GetComponent<ZOrdering>()!;
        order.SetSortingLayer(Layers.Counters);
        order.Order(0);
    }
}
