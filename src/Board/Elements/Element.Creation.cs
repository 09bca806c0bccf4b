namespace Noxa.Switcher;

public partial class Element
{
    /// <summary>Makes every element of the game. It stands on no board yet.</summary>
    /// <param name="additionalParam">
    /// The number that a level gives the element: hits, uses, an amount; each kind has its own meaning.
    /// </param>
    /// <param name="dynamicElementType">What a kind collects whose target the level chooses.</param>
    public static Element Create(
        ElementType type,
        ElementColor color,
        int seed = 0,
        int additionalParam = 0,
        Direction direction = Direction.Right,
        ElementType dynamicElementType = ElementType.None,
        ElementColor dynamicElementColor = ElementColor.None)
    {
        var kind = ElementCatalog.Find(type) ?? throw new NotImplementedException($"Creating element {type} is not implemented!");
        var element = kind.Make(new ElementOrder(type, color, seed, additionalParam, direction, dynamicElementType, dynamicElementColor));
        element.Color = kind.FixedColor ?? color;
        element.Type = kind.FixedType ?? type;
        element.Traits = kind.Traits;
        element.Id = ElementIds.Take();
        element.OnInit();
        return element;
    }

    /// <summary>An emptied cell.</summary>
    public static Element CreateEmpty() => Create(ElementType.None, ElementColor.None);

    /// <summary>Makes a new element of a blanked one that keeps no state of its own: a plain piece or a gold tile.</summary>
    internal Element Renew(ElementType type, ElementColor color)
    {
        (Type, Color, Id, WasCreatedFromGenerator) = (type, color, ElementIds.Take(), false);
        return this;
    }
}
