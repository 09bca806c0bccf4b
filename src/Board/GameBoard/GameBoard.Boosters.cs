/*
 * Declares the calls around a BoosterType and the position it is used on.
 * IsBoosterActivationPossible takes the same type and position as ActivateBooster, so a caller can
 * put the question with the arguments it will then activate with. The boosterElement parameters
 * are nullable, so an activation need not come with an element.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void ActivateBooster(BoosterType boosterType, Position position, Element? boosterElement) => throw new NotImplementedException();

    public void ActivateGrabber(Position position) => throw new NotImplementedException();

    public bool ShuffleBooster(
        bool shouldNotify,
        int tryCount,
        bool moveBlockers,
        bool moveCagedPillows) => throw new NotImplementedException();

    public void AddToMagicWand(
        Element? boosterElement,
        Position position,
        Element? e,
        BoosterType boosterType) => throw new NotImplementedException();

    public void MagicWandBoosterHandle() => throw new NotImplementedException();

    public bool IsBoosterActivationPossible(BoosterType boosterType, Position position) => throw new NotImplementedException();

    public List<int> GetBoosterSuggestion() => throw new NotImplementedException();

    public bool SwapWouldActivateBooster(Position prevPos, Position pos) => throw new NotImplementedException();

    public void NotifyAllElementsAboutPlayerUsingBoosters(BoosterType type) => throw new NotImplementedException();
}
