/*
 * Declares the removal of a chain, given as IProceduralChain, starting from a position within a
 * step.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void RemoveProceduralChain(
        IProceduralChain chain,
        Position position,
        GameBoardStepData stepData,
        bool searchReverse) => throw new NotImplementedException();
}
