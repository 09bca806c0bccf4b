/*
 * Declares the updates that go with a step: notices of a match to elements and tiles, and the
 * turns of cage jumpers and of triggered, clonable, generating and dependent elements.
 * UpdateCageJumpers, UpdateTriggeredElements and UpdateDependencyElements answer with a bool that
 * the caller can act on; the others return nothing.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void NotifyElementsAboutMatch(GameBoardStepData stepData) => throw new NotImplementedException();

    public void NotifyTilesAboutMatch(GameBoardStepData stepData) => throw new NotImplementedException();

    public bool UpdateCageJumpers(GameBoardStepData stepData, bool uncoditionalUpdate) => throw new NotImplementedException();

    public bool UpdateTriggeredElements(bool onStableBoard) => throw new NotImplementedException();

    public void UpdateClonableElements(GameBoardStepData stepData) => throw new NotImplementedException();

    public void UpdateClonableTiles(GameBoardStepData stepData) => throw new NotImplementedException();

    public void UpdateImmediateGenerators(GameBoardStepData stepData) => throw new NotImplementedException();

    public bool UpdateDependencyElements(bool withKeyCheck) => throw new NotImplementedException();

    public void UpdateActivationDependantElementsBeforeCollection() => throw new NotImplementedException();

    public void UpdateDestroyWhenNoElementIsPresent() => throw new NotImplementedException();
}
