/*
 * Describes one bonus of a level by its cell, type and axis, and turns the constructor's direction
 * into a one-cell step in which y grows downwards, so Up becomes (0, -1).
 */
namespace Noxa.Switcher;

public sealed class PresetBonus(Position position, ElementType bonusType, BonusElement.BonusFullAxis axis, Direction direction)
{
    public Position Position { get; set; } = position;

    public ElementType BonusType { get; set; } = bonusType;

    public BonusElement.BonusFullAxis Axis { get; set; } = axis;

    /// <summary>The direction as a step from cell to cell; (0, 0) for none.</summary>
    public Position PositionDirection { get; set; } = direction switch
    {
        Direction.Down => new(0, 1),
        Direction.Up => new(0, -1),
        Direction.Left => new(-1, 0),
        Direction.Right => new(1, 0),
        _ => default,
    };
}
