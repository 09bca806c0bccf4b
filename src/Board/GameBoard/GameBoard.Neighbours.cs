/*
 * Declares lookups around cells and the activation of neighbours. GetNeighbours and
 * GetElementNeighbours both take and return lists of positions, so the result of one can serve as
 * input to the other. GetNeighbouringCombinationsCount is static and gets its matches and
 * combinations from the caller.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public List<Position> GetNeighbours(List<Position> elementPositions) => throw new NotImplementedException();

    public void HandleNeighbourActivation(
        GameBoardStepData stepData,
        Position position,
        bool byBonus) => throw new NotImplementedException();

    public List<Position> GetElementNeighbours(
        List<Position> elementPositions,
        Position elementPosition) => throw new NotImplementedException();

    public static int GetNeighbouringCombinationsCount(
        List<Match> neighbouringMatches,
        List<Combination> combinations) => throw new NotImplementedException();

    public List<Position> GetAllFieldsForElement(Position elementPosition) => throw new NotImplementedException();
}
