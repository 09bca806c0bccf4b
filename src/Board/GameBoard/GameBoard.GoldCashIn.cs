/*
 * Declares the cashing in of gold tiles as calls that fit together by type: FindColors takes
 * positions and returns colours, FindMatchingElementsOnGoldTiles takes colours and returns
 * positions, so one can feed the other. The calls that take step data return nothing.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void CollectAndClearGoldTiles(GameBoardStepData stepData) => throw new NotImplementedException();

    public void CreateGoldTiles(GameBoardStepData stepData) => throw new NotImplementedException();

    public List<Position> GoldTileFilter(List<Position> elementPositions) => throw new NotImplementedException();

    public List<ElementColor> FindColors(List<Position> elementPositions) => throw new NotImplementedException();

    public List<Position> FindMatchingElementsOnGoldTiles(List<ElementColor> colors) => throw new NotImplementedException();

    public void ClearGoldTiles(GameBoardStepData stepData) => throw new NotImplementedException();
}
