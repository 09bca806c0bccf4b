/*
 * Builds the object tree of one board: a depth mask at the edge, the cells, the tiles, the pieces
 * and the boosters, all under a single root. Build makes the children first and then adds the
 * root's components; the setup of GameBoardController hangs further components on the children and
 * keeps references to them. The same method backs the template that the controller receives, so a
 * board made from it has the same shape.
 */
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The board with everything that lies in its own space.</summary>
public static class BoardBuilder
{
    /// <summary>
    /// Nine cells each way, used as the size of the board's collider.
    /// </summary>
    private static readonly Vector2 Size = new(9 * BoardSpace.CellWidth, 9 * BoardSpace.CellHeight);

    private static readonly Template Again = new("Board", Build);

    public static SceneObject Build()
    {
        var edge = new SceneObject("Edge").With<DepthMask>();
        edge.Transform.LocalPosition = new Vector3(0, 0, BoardSpace.EdgeDepth);
        // The frame reaches beyond the board's edge.
        var background = new SceneObject("Cells");
        background.Transform.LocalPosition = new Vector3(0, 0, BoardSpace.DepthInFront);
        var tiles = new SceneObject("Tiles");
        var elements = new SceneObject("Elements");
        var boosters = new SceneObject("Boosters");
        var board = new SceneObject("Board").Containing(edge, background, tiles, elements, boosters);
        board.Add<GameBoardCollider>(it => it.Size = Size);
        board.Add<ActionHandler>();
        board.Add<GameBoardTutorialController>();
        board.Add<PhysicalQuitButtonController>(it => it.ActivateAction = ActionTemplates.AskToLeaveLevel);
        board.Add<LatePaymentThanks>();
        board.Add<CloseGuard>();
        board.Add<GameBoardController>(it =>
        {
            it.BoardTemplate = Again;
            it.OnOutOfMoves = ActionTemplates.OfferMoves;
            it.BackgroundTiles = background.Add<GameBoardBackgroundTiles>();
            it.TilesElements = tiles.Add<GameBoardTiles>(floor => floor.ZMask = edge.Transform);
            // Pieces take the edge's transform as their mask, as the tiles do. Making the pool
            // data also prepares the voices and starts prefetching sounds, so each Build does that
            // too.
            it.Elements = elements.Add<GameBoardElements>(
                pieces => (pieces.ZMask, pieces.DefaultPoolData) = (edge.Transform, BoardPreload.Make()));
            it.BoosterUIController = boosters.Add<BoosterUIController>();
            it.Elements.TutorialArrow = boosters.Add<InGameTutorialArrow>();
        });
        return board;
    }
}
