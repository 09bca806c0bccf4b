using Noxa.Switcher;

namespace Noxa;

/// <summary>Keeps views that are not needed now, so that a match makes no new ones.</summary>
public abstract class Pool<TItem> where TItem : Component, IPooled
{
    protected readonly Dictionary<ElementKey, Template> Templates = [];

    private readonly Dictionary<ElementKey, Queue<TItem>> AvailableObjects = [];
    private readonly HashSet<TItem> idle = [];

    /// <summary>The view that has rested longest, else a new one; null when there is no template for it.</summary>
    public virtual TItem? Get(ElementKey key)
    {
        if (TakeIdle(key) is not { } item && (item = Spawn(key)) is null) return null;
        item.SceneObject.Active = true;
        item.PoolSpawn();
        return item;
    }

    /// <summary>Takes a view back.</summary>
    public virtual void Retrive(ElementKey key, TItem item)
    {
        // Handed out twice, one view would stand in two places.
        if (!idle.Add(item))
        {
            Logger.LogError($"{item} was given back to its pool twice.", item);
            return;
        }
        if (!AvailableObjects.TryGetValue(key, out var queue)) AvailableObjects[key] = queue = new();
        item.SceneObject.Active = false;
        item.PoolReset();
        queue.Enqueue(item);
    }

    /// <summary>A new view that belongs to the caller; without a template of its colour, the colourless one serves.</summary>
    public TItem? Spawn(ElementKey key)
    {
        if (key.Type == ElementType.None) return null;
        return Templates.TryGetValue(key, out var template) || Templates.TryGetValue(key with { Color = ElementColor.None }, out template)
            ? template.Instantiate<TItem>()
            : null;
    }

    private TItem? TakeIdle(ElementKey key)
    {
        if (!AvailableObjects.TryGetValue(key, out var queue)) return null;
        while (queue.TryDequeue(out var item))
        {
            idle.Remove(item);
            // A view may have gone with its scene while it rested.
            if (item.IsAlive()) return item;
        }
        return null;
    }
}
