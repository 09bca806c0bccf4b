/*
 * Declares the calls for caged elements and for those that jump between cages.
 * FindCageAvailableForJump yields a nullable cage and a flag, which fit the cageToJump and
 * isAnyCageOnBoard parameters of JumpToAntoherCage, so the search goes first.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void HandleElementInCage(
        CageElement c,
        Position pos,
        BoardLayer layer,
        GameBoardStepData stepData) => throw new NotImplementedException();

    public void ApplyUncagedElements(List<CagedElementData> toUncage) => throw new NotImplementedException();

    public CageElement? FindCageAvailableForJump(
        ICageJumping jumper,
        CageElement? currentCage,
        CageLookupMethod method,
        out bool hasAnyCageOfTypeOnBoard) => throw new NotImplementedException();

    public bool JumpToAntoherCage(
        ICageJumping jumper,
        CageElement? currentCage,
        CageElement? cageToJump,
        Position pos,
        bool isAnyCageOnBoard,
        GameBoardStepData stepData) => throw new NotImplementedException();
}
