namespace Noxa;

/// <summary>Numbered queues that share their elements: each stands in one queue at most, and there only once.</summary>
public sealed class MultiQueue<T> where T : notnull
{
    private const int Nowhere = -1;

    private readonly OrderedDictionary<int, List<T>> Queues = [];

    public int GetQueueId(T element)
    {
        foreach (var (id, queue) in Queues)
            if (queue.Contains(element)) return id;
        return Nowhere;
    }

    public void Set(int queueId, T element, bool asFirst)
    {
        ArgumentNullException.ThrowIfNull(element);
        Remove(element);
        if (!Queues.TryGetValue(queueId, out var queue)) Queues.Add(queueId, queue = []);
        queue.Insert(asFirst ? 0 : queue.Count, element);
    }

    public void Remove(T element)
    {
        int id = GetQueueId(element);
        if (id == Nowhere) return;
        Queues[id].Remove(element);
        if (Queues[id].Count == 0) Queues.Remove(id);
    }

    public int GetLength(int queueId) => Queues.TryGetValue(queueId, out var queue) ? queue.Count : 0;

    /// <summary>0 is the front of its queue, −1 means that it stands in none.</summary>
    public int GetPosition(T element) => GetQueueId(element) is var id and not Nowhere ? Queues[id].IndexOf(element) : Nowhere;
}
