namespace Noxa.Engine;

/// <summary>
/// The running components of one kind in the order in which they were enabled. May change while it is walked: newcomers wait at
/// the end, those that left read as null until <see cref="Tidy"/>.
/// </summary>
public sealed class ActiveList<T> : IActiveList where T : class
{
    private readonly List<T?> items = [];
    private readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);
    private bool hasGaps;

    /// <summary>Places to walk, gaps included.</summary>
    public int Count => items.Count;

    public T? this[int place] => items[place];

    void IActiveList.Add(Component component)
    {
        if (component is not T item || !places.TryAdd(item, items.Count)) return;
        items.Add(item);
    }

    void IActiveList.Remove(Component component)
    {
        if (component is not T item || !places.Remove(item, out int place)) return;
        items[place] = null;
        hasGaps = true;
    }

    /// <summary>Walks the living ones.</summary>
    public Enumerator GetEnumerator() => new(this);

    /// <summary>Closes the gaps; not while the list is walked.</summary>
    public void Tidy()
    {
        if (!hasGaps) return;
        hasGaps = false;
        int next = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item) continue;
            items[next] = item;
            places[item] = next++;
        }
        items.RemoveRange(next, items.Count - next);
    }

    public struct Enumerator(ActiveList<T> list)
    {
        private int place = -1;

        public readonly T Current => list.items[place]!;

        public bool MoveNext()
        {
            while (++place < list.items.Count)
                if (list.items[place] is not null) return true;
            return false;
        }
    }
}
