/*
 * Declares the refill step, which GameBoardUpdater calls right after MovePillows.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public int SpawnNewPillows() => throw new NotImplementedException();
}
