namespace Noxa.Engine;

/// <summary>
/// What else a made thing can get before it comes to life; each answers the thing, so that wishes can be strung together.
/// </summary>
public static class Furnishing
{
    public static T Containing<T>(this T it, params ReadOnlySpan<Node> children) where T : Component
    {
        foreach (var child in children) child.Object?.Transform.SetParent(it.Transform, keepWorldPlace: false);
        return it;
    }

    /// <summary>Adds a further component, as in <c>.With(new Mask())</c>.</summary>
    public static T With<T>(this T it, Component part) where T : Component
    {
        it.SceneObject.Add(part);
        return it;
    }

    public static T Named<T>(this T it, string name) where T : Component
    {
        it.SceneObject.Name = name;
        return it;
    }

    /// <summary>Not there until somebody wakes it.</summary>
    public static T Asleep<T>(this T it) where T : Component
    {
        it.SceneObject.Active = false;
        return it;
    }

    public static T Color<T>(this T it, Color color) where T : Graphic
    {
        it.Color = color;
        return it;
    }

    /// <summary>Mirrors the picture, not what lies on it.</summary>
    public static Image Flip(this Image it, bool flip = true)
    {
        it.FlipX = flip;
        return it;
    }

    /// <summary>Keeps the picture's shape in a wide place, and fills the rest with its mirror image.</summary>
    public static Image Continue(this Image it)
    {
        it.ContinuesAside = true;
        return it;
    }

    public static T Padding<T>(this T it, Padding padding) where T : LayoutGroup
    {
        it.Padding = padding;
        return it;
    }

    /// <summary>Where the children stand along the line.</summary>
    public static Stack Align(this Stack it, Align align)
    {
        it.Align = align;
        return it;
    }

    /// <summary>Where each child stands across the line.</summary>
    public static Stack Across(this Stack it, Align align)
    {
        it.Across = align;
        return it;
    }

    public static Text Left(this Text it)
    {
        it.Alignment = it.Alignment with { X = 0 };
        return it;
    }

    public static Text Right(this Text it)
    {
        it.Alignment = it.Alignment with { X = 1 };
        return it;
    }

    /// <summary>Breaks into lines.</summary>
    public static Text Wrap(this Text it)
    {
        it.Wraps = true;
        return it;
    }

    /// <summary>What a click does.</summary>
    public static T Does<T>(this T it, Action click) where T : Button
    {
        it.OnClick += click;
        return it;
    }

    /// <summary>A key that stands for a click.</summary>
    public static T Key<T>(this T it, KeyCode key) where T : Control
    {
        it.Shortcut = key;
        return it;
    }
}
