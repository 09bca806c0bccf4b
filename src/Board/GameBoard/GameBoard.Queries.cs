/*
 * Declares the board's lookups by cell, id, type, colour and behaviour. The swap checks and the
 * generators of this class reach pieces through them, by cell while they walk the grid and by id
 * once they hold an element.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public Element?[,] GetBoardForLayer(BoardLayer layer) => throw new NotImplementedException();

    public Element? GetPillowAtPosition(Position position, BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();

    /// <summary>
    /// UpdateGeneratorElement and RequestRandomCageSpawn compare the result with Position.INVALID
    /// before they build on it.
    /// </summary>
    public Position GetPillowPosition(int id, BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();

    public List<Element> GetAllElementsOfType(
        ElementType type,
        bool alsoInCages,
        bool alsoWithBonuses,
        bool withTiles) => throw new NotImplementedException();

    public List<Element> GetAllElementsWithBehaviour<T>(bool alsoInCages) => throw new NotImplementedException();

    public void FindElementsWithBehaviour<T>(bool alsoInCages, List<Element> result) => throw new NotImplementedException();

    public Element? GetFirstElementOfType(ElementType type, ElementColor color, bool alsoInCages) => throw new NotImplementedException();

    private Position[] CalculateCenter() => throw new NotImplementedException();
}
