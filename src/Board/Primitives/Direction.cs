/*
 * Numbers single directions and two-way axes, with separate values for none and undefined.
 */
namespace Noxa.Switcher;

public enum Direction
{
    NotDefined = -1,
    None = 0,
    Down = 1,
    Up = 4,
    Left = 5,
    Right = 6,
    UpDown = 7,
    LeftRight = 8,
}
