/*
 * Works in two passes. Shape first builds the whole tree with fresh components and notes for each
 * original its twin; only then does Make copy the settings, because a component may refer to one
 * that is made later.
 */
namespace Noxa.Engine;

/// <summary>Copies a live tree: references inside it lead to the copy's own objects, references that lead out stay.</summary>
internal static class TreeCopy
{
    public static SceneObject Make(SceneObject source)
    {
        // Compared by reference, so that two components that call themselves equal still get a
        // twin each.
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Shape(source, twins);
        foreach (var (from, to) in twins.ToArray())
            if (from is Component) Settings.Copy(from, to, twins);
        return copy;
    }

    private static SceneObject Shape(SceneObject source, Dictionary<object, object> twins)
    {
        var copy = new SceneObject(source.Name, (Transform)Activator.CreateInstance(source.Transform.GetType())!)
        {
            Active = source.Active,
            Tag = source.Tag,
            Layer = source.Layer,
        };
        twins[source] = copy;
        twins[source.Transform] = copy.Transform;
        foreach (var component in source.Components)
        {
            // The constructor above has already made the transform, and its twin is noted.
            if (component is Transform) continue;
            twins[component] = copy.Add((Component)Activator.CreateInstance(component.GetType())!);
        }
        foreach (var child in source.Transform.Children)
            Shape(child.SceneObject, twins).Transform.SetParent(copy.Transform, keepWorldPlace: false);
        return copy;
    }
}
