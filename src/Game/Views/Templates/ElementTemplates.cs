namespace Noxa.Switcher.View;

/// <summary>Makes the view of any kind of element.</summary>
public static class ElementTemplates
{
    /// <summary>Null for what is neither an element nor drawn. Invisible elements have views, too: the board moves and removes them.</summary>
    public static Template? Find(ElementKey key)
    {
        bool isKnown = ElementLook.DrawingOf(key) is not null || ViewClasses.IsNamed(key.Type) || ElementCatalog.Knows(key.Type) && key.Type > 0;
        return isKnown ? new Template(key.Type.ToString(), () => Make(key)) : null;
    }

    private static SceneObject Make(ElementKey key)
    {
        var view = (ElementView)Activator.CreateInstance(ViewClasses.For(key.Type))!;
        var made = new SceneObject(key.Color == ElementColor.None ? $"{key.Type}" : $"{key.Type} {key.Color}");
        made.Add(view);
        if (view is AnimatedElementView animated) animated.SpeaksForItself = !ViewClasses.IsNamed(key.Type);
        view.Furnish(key);
        return made;
    }
}
