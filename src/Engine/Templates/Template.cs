namespace Noxa.Engine;

/// <summary>A recipe for a tree of scene objects: every instance is made afresh. A live object can serve as its own recipe.</summary>
public sealed class Template(string name, Func<SceneObject> recipe)
{
    public string Name { get; } = name;

    public static Template Of(SceneObject live) => new(live.Name, () => TreeCopy.Make(live));

    /// <summary>A fresh tree that still floats: furnish it, then give it a parent or let it enter a scene.</summary>
    public SceneObject Make()
    {
        var made = recipe();
        if (made.Name == "") made.Name = Name;
        return made;
    }

    /// <summary>A fresh tree under a parent, or in the active scene; it is awake when this returns.</summary>
    public SceneObject Instantiate(Transform? parent = null, bool keepWorldPlace = false)
    {
        var made = Make();
        if (parent is null) made.Enter();
        else made.Transform.SetParent(parent, keepWorldPlace);
        return made;
    }

    public T Instantiate<T>(Transform? parent = null, bool keepWorldPlace = false) where T : class =>
        Instantiate(parent, keepWorldPlace).GetComponent<T>()
            ?? throw new InvalidOperationException($"The template {Name} has no {typeof(T).Name}.");
}
