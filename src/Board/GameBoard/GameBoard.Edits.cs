/*
 * Declares the edits of the board's cells and a static id lookup in a list.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void RemoveElement(Position position, int id, BoardLayer layer) => throw new NotImplementedException();

    public void SetElement(Element newElement, Position position) => throw new NotImplementedException();

    public bool ReplaceElement(Position position, int id, Dictionary<int, Element> replacedElements) => throw new NotImplementedException();

    public void RemoveCollectedElements(GameBoardStepData stepData) => throw new NotImplementedException();

    /// <summary>
    /// IsMatched passes the element's id, -1 and the step's Matched list and returns the answer
    /// unchanged, so a change here also alters which pieces UpdateAvailablePillows offers.
    /// </summary>
    public static bool ListContainsId(int id, int switcherId, List<ElementData> elementsData) => throw new NotImplementedException();
}
