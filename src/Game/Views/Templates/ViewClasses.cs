/*
 * Finds the view class of a kind by scanning the assembly of ElementView for ViewOf attributes,
 * once, at the first lookup.
 */
using System.Reflection;

namespace Noxa.Switcher.View;

/// <summary>Which class shows which kind.</summary>
internal static class ViewClasses
{
    private static readonly Lazy<Dictionary<ElementType, Type>> Named = new(FindNamed);

    /// <summary>Null for what never stands on a board.</summary>
    public static Type? For(ElementType type) => Named.Value.GetValueOrDefault(type);

    /// <summary>
    /// A kind may be named by one class only: a second makes Add throw, and Lazy repeats that
    /// exception at each later lookup.
    /// </summary>
    private static Dictionary<ElementType, Type> FindNamed()
    {
        var classes = new Dictionary<ElementType, Type>();
        foreach (var type in typeof(ElementView).Assembly.GetTypes())
            if (type.GetCustomAttribute<ViewOfAttribute>() is { } named)
                foreach (var element in named.Types) classes.Add(element, type);
        return classes;
    }
}
