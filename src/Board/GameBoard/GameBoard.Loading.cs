/*
 * Declares the update after loading, which is private and so callable only within GameBoard.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private void UpdateAfterLoading() => throw new NotImplementedException();
}
