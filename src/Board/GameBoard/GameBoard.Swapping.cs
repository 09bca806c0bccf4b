/*
 * Declares the swap of two cells, with an optional tile position, and a position lookup for
 * spawning.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void SwapPillows(
        Position from,
        Position to,
        bool shouldNotifySwap,
        Position? clearTile = null) => throw new NotImplementedException();

    public Position GetPillowPositionForSpawn(int id, BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();
}
