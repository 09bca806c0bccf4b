using System.Buffers;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// A named node of the scene with components. A new object floats outside every scene and sleeps, so that it can be furnished in
/// peace; it comes to life when it gets a parent that lives, or with <see cref="Enter"/>.
/// </summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = [];
    private bool active = true;

    public SceneObject(string name = "", Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.SceneObject = this;
        components.Add(Transform);
    }

    public string Tag { get; set; } = "";

    /// <summary>Name of the physics layer.</summary>
    public string Layer { get; set; } = "Default";

    public Transform Transform { get; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>
    /// As <see cref="Components"/>, for hot paths: walking it makes no garbage. Not to be held while components come or go.
    /// </summary>
    public ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>The object's own switch; see also <see cref="ActiveInHierarchy"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshActivity();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    public Scene? Scene => Transform.Root.OwnScene;

    /// <summary>Adds a component; <paramref name="setUp"/> fills it before it awakes.</summary>
    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        setUp?.Invoke(component);
        Attach(component);
        return component;
    }

    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        return component;
    }

    /// <summary>As <see cref="Add{T}(Action{T})"/>, for builders that furnish an object in one expression.</summary>
    public SceneObject With<T>(Action<T>? setUp = null) where T : Component, new()
    {
        Add(setUp);
        return this;
    }

    public SceneObject Containing(params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children) child.Transform.SetParent(Transform, keepWorldPlace: false);
        return this;
    }

    /// <summary>Puts a floating object into a scene, or into the active one.</summary>
    public SceneObject Enter(Scene? scene = null)
    {
        (scene ?? World.Current.Scenes.Active).Adopt(this);
        return this;
    }

    /// <summary>The object now survives the unloading of its scene.</summary>
    public void KeepAcrossScenes() => World.Current.Scenes.Kept.Adopt(Transform.Root.SceneObject);

    /// <summary>The object is gone for everybody at once; its components hear of it at the end of the frame, before drawing.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Transform.LeaveSiblings();
        if (World.Running is { } world) world.DestroyLater(this);
        else FinishDestroy();
    }

    public void DestroyImmediate()
    {
        if (!IsDestroyed) MarkDestroyed();
        Transform.LeaveSiblings();
        FinishDestroy();
    }

    public void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        if (component is Transform) throw new InvalidOperationException("An object can't be without its transform: destroy the object.");
        component.IsDestroyed = true;
        components.Remove(component);
        if (World.Running is { } world) world.DestroyLater(component);
        else component.RunDestroy();
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted) return wanted;
        return null;
    }

    public List<T> GetComponents<T>() where T : class
    {
        var found = new List<T>();
        foreach (var component in components)
            if (component is T wanted) found.Add(wanted);
        return found;
    }

    /// <summary>The first one, depth first, this object included.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy && Scene is not null) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in Transform.Children)
        {
            if (!includeInactive && !child.SceneObject.Active) continue;
            if (child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        }
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The nearest one upwards, this object included.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.SceneObject.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>A descendant by its path of names, as "Panel/Title"; inactive ones are found too.</summary>
    public SceneObject? Find(string path)
    {
        var at = Transform;
        foreach (string name in path.Split('/'))
        {
            Transform? next = null;
            foreach (var child in at.Children)
            {
                if (child.Name != name) continue;
                next = child;
                break;
            }
            if (next is null) return null;
            at = next;
        }
        return at.SceneObject;
    }

    /// <summary>Called when the object's own switch, its parent or its scene changed.</summary>
    internal void RefreshActivity()
    {
        bool now = active && !IsDestroyed
            && (Transform.Parent is { } parent ? parent.SceneObject.ActiveInHierarchy : Transform.OwnScene is not null);
        if (now == ActiveInHierarchy) return;
        ActiveInHierarchy = now;
        if (!now) World.Current.Routines.StopAllOn(this);

        // Callbacks may add, remove or move anything, so both lists are walked as they were.
        int count = components.Count;
        var parts = ArrayPool<Component>.Shared.Rent(count);
        components.CopyTo(parts);
        for (int i = 0; i < count; i++)
            if (ActiveInHierarchy == now) parts[i].RefreshRunning();
        ArrayPool<Component>.Shared.Return(parts, clearArray: true);

        count = Transform.Children.Count;
        var children = ArrayPool<Transform>.Shared.Rent(count);
        for (int i = 0; i < count; i++) children[i] = Transform.Children[i];
        for (int i = 0; i < count; i++) children[i].SceneObject.RefreshActivity();
        ArrayPool<Transform>.Shared.Return(children, clearArray: true);
    }

    internal void FinishDestroy()
    {
        ActiveInHierarchy = false;
        World.Running?.Routines.StopAllOn(this);
        for (int i = components.Count - 1; i >= 0; i--)
            if (i < components.Count) components[i].RunDestroy();
        foreach (var child in Transform.Children) child.SceneObject.FinishDestroy();
        // Who still knows one destroyed object must not keep its whole scene in memory, with all its pictures.
        components.Clear();
        Transform.ForgetChildren();
    }

    private void Attach(Component component)
    {
        if (component.SceneObject is not null) throw new InvalidOperationException($"{component} already belongs to an object.");
        component.SceneObject = this;
        components.Add(component);
        if (ActiveInHierarchy) component.RefreshRunning();
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        foreach (var component in components)
            if (component is T wanted) found.Add(wanted);
        foreach (var child in Transform.Children)
            if (includeInactive || child.SceneObject.Active) child.SceneObject.Collect(found, includeInactive);
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components) component.IsDestroyed = true;
        foreach (var child in Transform.Children) child.SceneObject.MarkDestroyed();
    }
}
