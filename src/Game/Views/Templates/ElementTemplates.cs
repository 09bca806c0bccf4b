using System.Reflection;

namespace Noxa.Switcher.View;

/// <summary>Makes the view of any kind of element.</summary>
public static class ElementTemplates
{
    private static readonly Lazy<Dictionary<ElementType, Type>> Classes = new(FindClasses);

    /// <summary>Null for what has no look.</summary>
    public static Template? Find(ElementKey key) =>
        ElementLook.DrawingOf(key) is null && !Classes.Value.ContainsKey(key.Type) ? null : new Template(key.Type.ToString(), () => Make(key));

    private static SceneObject Make(ElementKey key)
    {
        var view = (ElementView)Activator.CreateInstance(ClassFor(key.Type))!;
        var made = new SceneObject(key.Color == ElementColor.None ? $"{key.Type}" : $"{key.Type} {key.Color}");
        made.Add(view);
        view.Furnish(key);
        return made;
    }

    private static Type ClassFor(ElementType type) => Classes.Value.TryGetValue(type, out var own) ? own : StandInViews.For(type);

    private static Dictionary<ElementType, Type> FindClasses()
    {
        var classes = new Dictionary<ElementType, Type>();
        foreach (var type in typeof(ElementView).Assembly.GetTypes())
            if (type.GetCustomAttribute<ViewOfAttribute>() is { } named)
                foreach (var element in named.Types) classes.Add(element, type);
        return classes;
    }
}
