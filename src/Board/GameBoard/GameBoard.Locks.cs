/*
 * Declares the handling of one IDependencyLocker at a position, answered with a bool.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool HandleDependencyLocker(IDependencyLocker e, Position pos, bool ommitCheck) => throw new NotImplementedException();
}
