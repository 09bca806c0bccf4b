/*
 * Declares the calls for boosters that are themselves elements of the board, so they come in as
 * Element, singly or in a list, and not as a BoosterType. GetCollectorsColors and
 * IsElementRequired are queries.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void NotifyMatchedBoosters(GameBoardStepData stepData) => throw new NotImplementedException();

    public int HandleOnBoardBoosters(List<Element> boosters) => throw new NotImplementedException();

    public void OnBoardBoosterActivation(Element booster) => throw new NotImplementedException();

    public void OnBoardWandBoosterActivation(Element booster, List<Element> availableFields) => throw new NotImplementedException();

    public List<ElementColor> GetCollectorsColors() => throw new NotImplementedException();

    public bool IsElementRequired(Element element) => throw new NotImplementedException();
}
