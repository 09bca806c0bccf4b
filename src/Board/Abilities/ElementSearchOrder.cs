/*
 * Lets collectors and movers' landing places choose their order among their kind.
 */
namespace Noxa.Switcher;

public enum ElementSearchOrder
{
    Normal = 0,
    Reversed = 1,
}
