/*
 * Declares the parts of a collection step. Those that work on the current step get its
 * GameBoardStepData from the caller, while RemoveCollectors and UpdateSpecialMovableElements take
 * nothing and have only the board's own state to go by.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void CollectDataFromMatchedPosition(GameBoardStepData stepData) => throw new NotImplementedException();

    public void CheckIfThereIsSomethingToRemove(GameBoardStepData stepData) => throw new NotImplementedException();

    public void FindShootingPillowsIds(GameBoardStepData stepData) => throw new NotImplementedException();

    public void CollectToBoard(GameBoardStepData stepData) => throw new NotImplementedException();

    public void CollectToCollectors(GameBoardStepData stepData, bool research) => throw new NotImplementedException();

    public void RemoveCollectors() => throw new NotImplementedException();

    public void UpdateReplaceableElements(GameBoardStepData stepData) => throw new NotImplementedException();

    public void UpdateSpecialMovableElements() => throw new NotImplementedException();
}
