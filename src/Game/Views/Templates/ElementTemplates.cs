namespace Noxa.Switcher.View;

/// <summary>Makes the view of any kind of element.</summary>
public static class ElementTemplates
{
    /// <summary>Null for what has no look.</summary>
    public static Template? Find(ElementKey key) =>
        ElementLook.DrawingOf(key) is null && !ViewClasses.IsNamed(key.Type) ? null : new Template(key.Type.ToString(), () => Make(key));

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
