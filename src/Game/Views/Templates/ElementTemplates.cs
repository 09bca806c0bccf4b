namespace Noxa.Switcher.View;

/// <summary>Makes the view of any kind of element.</summary>
public static class ElementTemplates
{
    /// <summary>Null for a kind that no view class names.</summary>
    public static Template? Find(ElementKey key)
    {
        if (ViewClasses.For(key.Type) is not { } viewClass) return null;
        Voices.Prefetch(key.Type);
        return new Template(key.Type.ToString(), () => Make(viewClass, key));
    }

    private static SceneObject Make(Type viewClass, ElementKey key)
    {
        var view = (ElementView)Activator.CreateInstance(viewClass)!;
        var made = new SceneObject(key.Color == ElementColor.None ? $"{key.Type}" : $"{key.Type} {key.Color}");
        made.Add(view);
        view.Furnish(key);
        return made;
    }
}
