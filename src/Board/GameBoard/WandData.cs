/*
 * Holds the board passed to its constructor and declares the operations on a list of wand targets:
 * static tests on an element and its cell, and instance methods that fill, read, change and empty
 * the list by index. The static tests get the board as an argument where they need one; the
 * instance methods have the GameBoard field within reach. Every method body throws
 * NotImplementedException, so constructing an instance completes, but a call to any method ends in
 * that exception.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>The targets that wands, tornadoes and their like have chosen and that the next collection step hits.</summary>
public sealed class WandData(GameBoard board)
{
    private readonly GameBoard GameBoard = board;

    public static bool IsActivable(Position p, Element? e, GameBoard board) => throw new NotImplementedException();

    public static bool VerifySwappable(Position p, Element e, GameBoard board) => throw new NotImplementedException();

    public static bool IsTileCollectable(Element? element) => throw new NotImplementedException();

    public void Add(Element? booster, Position p, Element e, BoosterType type) => throw new NotImplementedException();

    public int GetCount() => throw new NotImplementedException();

    public bool IsEmpty() => throw new NotImplementedException();

    public Position GetPosition(int i) => throw new NotImplementedException();

    public Element GetElement(int i) => throw new NotImplementedException();

    public Element? GetBoosterElement(int i) => throw new NotImplementedException();

    public BoosterType GetBoosterType(int i) => throw new NotImplementedException();

    public void Set(int i, Element e) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();

    public void VerifyChain(Element e, Position p, out Element eResult, out Position pResult) => throw new NotImplementedException();

    public List<Element> FiltrOnlyWandActivables(List<Element> availableFields, GameBoardStepData stepData) => throw new NotImplementedException();
}
