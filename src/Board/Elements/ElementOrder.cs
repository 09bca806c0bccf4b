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
    /// <summary>The way it faces; a level may leave that out.</summary>
    public Direction Facing => FacingOr(Direction.Right);

    public Direction FacingOr(Direction usual) =>
        Direction is Direction.Down or Direction.Up or Direction.Left or Direction.Right ? Direction : usual;
}
