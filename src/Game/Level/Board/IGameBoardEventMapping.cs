using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Connects the board's events with the views.</summary>
public interface IGameBoardEventMapping
{
    /// <param name="delayed">While the starting board is built.</param>
    void RegisterEvents(IGameBoard gameBoard, GameBoardElements elements, GameBoardTiles tiles, bool delayed);

    void UnregisterEvents(IGameBoard gameBoard, GameBoardElements elements, GameBoardTiles tiles, bool delayed);

    IEnumerator WaitUntilDone();
}
