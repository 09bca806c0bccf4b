namespace Noxa.Switcher;

/// <summary>What a new element shall be; the arguments of <see cref="Element.Create"/>.</summary>
public readonly record struct ElementOrder(
    ElementType Type,
    ElementColor Color,
    int Seed,
    int Param,
    Direction Direction,
    ElementType DynamicType,
    ElementColor DynamicColor)
{
    /// <summary>A counter of as many hits as the level asks for.</summary>
    public ElementTriggerCount Counter => new(Param);
}
