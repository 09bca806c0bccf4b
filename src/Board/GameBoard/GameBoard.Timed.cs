/*
 * Declares the update of timed elements, which answers with a bool.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateTimedElements() => throw new NotImplementedException();
}
