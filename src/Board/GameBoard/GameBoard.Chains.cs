namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void SpawnChain(Element e) => throw new NotImplementedException();

    public void RemoveProceduralChain(
        IProceduralChain chain,
        Position position,
        GameBoardStepData stepData,
        bool searchReverse) => throw new NotImplementedException();
}
