/*
 * Declares the calls that lay gold tiles, starting from a match, from a position and a direction,
 * or from a generator or booster. GoldTileGeneratorCreateTiles, GoldMixtureBooster and
 * GoldTileGeneratorBooster have the same parameter list, with a nullable startFrom, so the
 * compiler will not notice if one is called in place of another.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void CreateGoldTilesByMatch(GameBoardStepData stepData, Match match) => throw new NotImplementedException();

    /// <summary>
    /// The direction is a Position here but a Direction in GoldTileGeneratorCreateTiles;
    /// DirectionToPositionDirection, which the chain code uses, turns the second into the first.
    /// </summary>
    public void ExpandGoldTilesFromPosition(
        GameBoardStepData stepData,
        Position start,
        Position direction) => throw new NotImplementedException();

    public bool GoldTileFromDirection(
        Element element,
        GameBoardStepData stepData,
        Position direction,
        Position cell,
        Element? tile,
        bool canHaveTileUnderneath,
        bool alwaysInform) => throw new NotImplementedException();

    public void ActivateElementOn(
        Position pos,
        Position direction,
        bool neighbourActivation,
        GameBoardStepData stepData) => throw new NotImplementedException();

    public void GoldTileGeneratorCreateTiles(
        GameBoardStepData stepData,
        bool activateFromBoard,
        Position[]? startFrom,
        Direction direction) => throw new NotImplementedException();

    public void GoldMixtureBooster(
        GameBoardStepData stepData,
        bool activateFromBoard,
        Position[]? startFrom,
        Direction direction) => throw new NotImplementedException();

    public void GoldTileGeneratorBooster(
        GameBoardStepData stepData,
        bool activateFromBoard,
        Position[]? startFrom,
        Direction direction) => throw new NotImplementedException();

    public bool IsBoosterActivationPossibleOnField(int x, int y) => throw new NotImplementedException();

    public void HandleTileCollection(Element? e, Position pos, bool force) => throw new NotImplementedException();

    /// <summary>
    /// UpdateAvailablePillows asks this only when matched pieces are to be left out and IsMatched
    /// has already said no; true keeps the piece out of pillowsOnBoard.
    /// </summary>
    public bool IsCollectedByGoldTile(Element element) => throw new NotImplementedException();
}
