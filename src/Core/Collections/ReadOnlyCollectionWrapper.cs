/*
 * Keeps a reference to the given collection instead of a copy, so a read is answered by the
 * collection as it stands at that moment. Members that would change the list throw
 * NotSupportedException, and the indexer has a setter only because IList<T> demands one.
 */
using System.Collections;

namespace Noxa;

/// <summary>Shows any collection as a list that cannot be changed. Later changes of the collection show through.</summary>
public sealed class ReadOnlyCollectionWrapper<T>(ICollection<T> collection) : IList<T>, IReadOnlyList<T>
{
    public int Count => collection.Count;

    public bool IsReadOnly => true;

    public T this[int index]
    {
        // ElementAt uses the indexer of a collection that is an IList<T> and otherwise steps
        // through from the start, so a loop over indexes can take quadratic time there; prefer
        // foreach.
        get => index >= 0 && index < Count ? collection.ElementAt(index) : throw new ArgumentOutOfRangeException(nameof(index));
        set => throw new NotSupportedException();
    }

    public int IndexOf(T item)
    {
        ArgumentNullException.ThrowIfNull(item);
        int index = 0;
        foreach (var element in collection)
        {
            // A null element cannot be asked for equality, so it is passed over but still counted:
            // in [null, a] the index of a is 1.
            if (element is not null && element.Equals(item)) return index;
            index++;
        }
        return -1;
    }

    public bool Contains(T item) => collection.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => collection.CopyTo(array, arrayIndex);

    public IEnumerator<T> GetEnumerator() => collection.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Insert(int index, T item) => throw new NotSupportedException();

    public void RemoveAt(int index) => throw new NotSupportedException();

    public void Add(T item) => throw new NotSupportedException();

    public void Clear() => throw new NotSupportedException();

    public bool Remove(T item) => throw new NotSupportedException();
}
