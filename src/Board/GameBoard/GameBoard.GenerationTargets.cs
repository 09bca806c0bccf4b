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

    public void GetElementsPossibleToGenerateBonusOn(
        IBonusGenerator generator,
        List<Element> allPillowsOnBoard,
        List<Element> allowedElements,
        List<Element> fallbackElements) => throw new NotImplementedException();

    public Direction GetShortestRandomDirection(Position position) => throw new NotImplementedException();

    public int CalculateAllFieldsInDirection(Position position, Direction direction) => throw new NotImplementedException();

    public List<Element> GetElementsInShape(Position pos, bool[,] shape) => throw new NotImplementedException();

    public bool CheckLineForElements(Position from, Position direction, ElementType type) => throw new NotImplementedException();

    public void NotifyGeneratorIfLineIsEmptyInDirection(ILineDependantGenerator f, Position from) => throw new NotImplementedException();

    public void UpdateAvailablePillows(IMovable? movable, bool countMatched) => throw new NotImplementedException();
}
