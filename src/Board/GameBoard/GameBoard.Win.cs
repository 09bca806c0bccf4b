/*
 * Declares the step that turns leftover moves into step data.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public GameBoardStepData ResolveWin(int movesLeft) => throw new NotImplementedException();
}
