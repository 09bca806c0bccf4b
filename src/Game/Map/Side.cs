/*
 * Tells left from right; Left is the default value.
 */
namespace Noxa;

public enum Side
{
    Left,
    Right,
}
