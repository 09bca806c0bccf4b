namespace Noxa.Switcher;

/// <summary>One goal of a level. The colour matters for plain pieces only.</summary>
public sealed class Requirement(ElementType type, ElementColor color, int amount)
{
    public ElementType Type { get; } = type;

    public ElementColor Color { get; } = color;

    /// <summary>How many are still to be collected.</summary>
    public int Amount { get; set; } = amount;

    public static bool IsElementARequirement(Element element, Requirement r) => IsElementARequirement(element.Type, element.Color, r);

    public static bool IsElementARequirement(ElementType type, ElementColor color, Requirement r) =>
        type == r.Type && (type != ElementType.Pillow || color == r.Color);
}
