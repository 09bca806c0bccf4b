/*
 * Declares the board's generator calls in two styles: the Update calls answer with a bool, the
 * Request calls return nothing. UpdateGeneratorElement and UpdateGeneratorTile accept a null
 * element.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateGenerators(bool generateBeforeMove, bool afterSwappables) => throw new NotImplementedException();

    public bool UpdateGeneratorElement(Element? e) => throw new NotImplementedException();

    public bool UpdateGeneratorTile(Element? element) => throw new NotImplementedException();

    public Element GetGeneratedElementFromGenerator(
        IGenerator generator,
        int additionalParam,
        Direction direction,
        Element? previousElement) => throw new NotImplementedException();

    /// <summary>
    /// The two overloads differ in their first argument: this one is for a caller that holds the
    /// generator itself, the other for one that knows just its ElementType.
    /// </summary>
    public void RequestGeneration(Element generator, Position toPosition) => throw new NotImplementedException();

    public void RequestGeneration(ElementType generatorType, Position toPosition) => throw new NotImplementedException();

    public int GetNeededAmountOfType(ElementType elType, ElementColor elColor) => throw new NotImplementedException();

    public void RequestRandomCageSpawn(ElementType type, bool spawnImmediate) => throw new NotImplementedException();
}
