/*
 * Declares the falling of pieces and the queries about it. IsAvailable and CanFall take bare x and
 * y, while GetPillowAtPositionForFallingInto takes a Position, uses the Pillows layer by default
 * and may return null.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public int MovePillows() => throw new NotImplementedException();

    public Element? GetPillowAtPositionForFallingInto(
        Position pos,
        BoardLayer boardLayer = BoardLayer.Pillows) => throw new NotImplementedException();

    public bool IsAvailable(int x, int y) => throw new NotImplementedException();

    public bool CanFall(int x, int y) => throw new NotImplementedException();

    public bool PillowsStillFalling() => throw new NotImplementedException();

    public bool HasEmptyCells() => throw new NotImplementedException();
}
