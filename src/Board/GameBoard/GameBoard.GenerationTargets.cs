/*
 * Narrows the board down to the pieces a generator or a movable element may choose from.
 * UpdateAvailablePillows rebuilds the shared pillowsOnBoard list, either from the whole board or
 * from the cells a movable may enter. GetElementsPossibleToGenerateBonusOn splits a list of pieces
 * passed to it into first choices and fallbacks. pillowsOnBoard reflects just the latest rebuild,
 * so use it before the next one.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void GetElementsPossibleToGenerateOn(
        IGenerator generator,
        List<Element> allPillowsOnBoard,
        List<Element> allowedElements,
        List<Element> fallbackElements) => throw new NotImplementedException();

    public bool CanGenerateOnElement(
        IGenerator generator,
        Element generatedElement,
        bool[,]? generatedShape,
        bool colorRestrictionGenerator,
        Element e) => throw new NotImplementedException();

    /// <summary>Prefers pieces without a bonus.</summary>
    public void GetElementsPossibleToGenerateBonusOn(
        IBonusGenerator generator,
        List<Element> allPillowsOnBoard,
        List<Element> allowedElements,
        List<Element> fallbackElements)
    {
        // Both result lists belong to the caller and are emptied first, so neither may be the same
        // list as allPillowsOnBoard, whose pieces would be gone before the loop reads them.
        allowedElements.Clear();
        fallbackElements.Clear();
        foreach (var element in allPillowsOnBoard)
            (GetBonusAtPosition(GetPillowPosition(element.Id)) is null ? allowedElements : fallbackElements).Add(element);
        // With no plain piece at hand, those with a bonus become the choice. Of five pieces with
        // two bonuses, allowedElements gets three and fallbackElements two; if all five carry one,
        // both lists end up with the same five. An empty input leaves both empty.
        if (allowedElements.Count == 0) allowedElements.AddRange(fallbackElements);
    }

    public Direction GetShortestRandomDirection(Position position) => throw new NotImplementedException();

    public int CalculateAllFieldsInDirection(Position position, Direction direction) => throw new NotImplementedException();

    public List<Element> GetElementsInShape(Position pos, bool[,] shape) => throw new NotImplementedException();

    public bool CheckLineForElements(Position from, Position direction, ElementType type) => throw new NotImplementedException();

    public void NotifyGeneratorIfLineIsEmptyInDirection(ILineDependantGenerator f, Position from) => throw new NotImplementedException();

    /// <summary>Gathers the plain pieces to choose from, column by column.</summary>
    /// <param name="movable">Leaves only the cells to which it may move.</param>
    /// <param name="countMatched">False leaves out what the current step collects.</param>
    public void UpdateAvailablePillows(IMovable? movable, bool countMatched)
    {
        // The list is emptied and refilled, not replaced, so code that still holds it from an
        // earlier call sees its content change.
        pillowsOnBoard.Clear();
        if (movable is not null)
        {
            // Pieces come in the order of the returned positions, and a position listed twice
            // would add its piece twice.
            foreach (var position in GetPositionsAllowedToMoveTo(movable)) AddIfAvailable(GetPillowAtPosition(position));
            return;
        }
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) AddIfAvailable(gameBoard[x, y]);

        void AddIfAvailable(Element? element)
        {
            // An empty cell drops out here, since null does not equal Pillow. The test looks at
            // the type of the element handed in, so it does not open a cage to find a pillow
            // inside. With countMatched true, the two checks against the current step are skipped.
            if (element?.Type == ElementType.Pillow && (countMatched || (!IsMatched(element) && !IsCollectedByGoldTile(element)))) pillowsOnBoard.Add(element);
        }
    }
}
