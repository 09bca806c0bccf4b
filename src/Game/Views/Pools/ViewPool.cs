/*
 * Get tries the pool first, and only if that yields nothing does it look up the template and try
 * again. Preload marks a kind as kept and fills its queue, and Retrive goes by that mark.
 */
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Finds the templates of views by itself. Only kinds that were made ahead come back to it, all others are destroyed.</summary>
public abstract class ViewPool(GameBoardElementTemplateMap elements, Transform root) : Pool<ElementView>
{
    private readonly HashSet<ElementKey> kept = [];

    public override ElementView? Get(ElementKey key)
    {
        if (base.Get(key) is { } view) return view;
        return Learn(key) ? base.Get(key) : null;
    }

    public override void Retrive(ElementKey key, ElementView item)
    {
        if (kept.Contains(key)) base.Retrive(key, item);
        else item.SceneObject.Destroy();
    }

    protected void Preload(ElementKey key, int amount)
    {
        if (!Learn(key)) return;
        // Reached only with a template; from here on, views of this kind return to the queue.
        kept.Add(key);
        for (int i = 0; i < amount; i++)
        {
            if (Spawn(key) is not { } view) return;
            view.Transform.SetParent(root, keepWorldPlace: false);
            // Goes straight to the base class, which puts the view to sleep and queues it.
            base.Retrive(key, view);
        }
    }

    private bool Learn(ElementKey key)
    {
        // Only a template that was found is remembered, so a kind without one is looked up again
        // each time.
        if (!Templates.ContainsKey(key) && elements.Get(key.Type, key.Color) is { } template) Templates[key] = template;
        return Templates.ContainsKey(key);
    }
}
