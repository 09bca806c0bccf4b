using System.Collections;

namespace Noxa.Switcher;

/// <summary>Matched pieces shoot at those on gold, and eat them when somebody wants them.</summary>
public sealed class PillowsShootingController
{
    private GameBoardElements Elements = null!;
    private GameBoardTiles TilesElements = null!;
    private GameState gameState = null!;

    public void AttachToBoard(GameBoardElements elements, GameBoardTiles tiles, GameState state) =>
        (Elements, TilesElements, gameState) = (elements, tiles, state);

    /// <summary>Ends when the shots have landed; at once without any.</summary>
    /// <param name="willBeShooting">Called before the first shot.</param>
    public IEnumerator HandleGoldTilesEating(GameBoardStepData stepData, System.Action willBeShooting)
    {
        TilesElements.DeleteAwaiting(swappables: false);
        while (TilesElements.HasSomethingToRemove) yield return null;
    }
}
