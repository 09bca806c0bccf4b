using System.Reflection;

namespace Noxa.Switcher.View;

/// <summary>Which class shows which kind: the one that names it, else the one of its family.</summary>
internal static class ViewClasses
{
    private static readonly Lazy<Dictionary<ElementType, Type>> Named = new(FindNamed);

    public static bool IsNamed(ElementType type) => Named.Value.ContainsKey(type);

    public static Type For(ElementType type) => Named.Value.TryGetValue(type, out var own) ? own : OfFamily(type);

    /// <summary>The board needs to know what can hold others, fire, or hang together; all else is one to it.</summary>
    private static Type OfFamily(ElementType type)
    {
        if (ElementLook.DrawingOf(new ElementKey(type, ElementColor.Blue)) is null) return typeof(ElementView);
        if (!ElementCatalog.Knows(type)) return typeof(AnimatedElementView);
        return Element.Create(type, ElementColor.Blue) switch
        {
            BonusElement => typeof(BonusView),
            IOnBoardBooster and not CageElement => typeof(BoosterView),
            Diamond => typeof(DiamondView),
            CageElement => typeof(CageElementView),
            ChainElement => typeof(ChainElementView),
            _ => typeof(AnimatedElementView),
        };
    }

    private static Dictionary<ElementType, Type> FindNamed()
    {
        var classes = new Dictionary<ElementType, Type>();
        foreach (var type in typeof(ElementView).Assembly.GetTypes())
            if (type.GetCustomAttribute<ViewOfAttribute>() is { } named)
                foreach (var element in named.Types) classes.Add(element, type);
        return classes;
    }
}
