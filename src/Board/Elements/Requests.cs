namespace Noxa.Switcher;

/// <summary>Asks that a generator, or any generator of a kind, puts its next element into a cell.</summary>
public class GenerateElementRequest
{
    public Element? Generator;
    public ElementType GeneratorType;
    public Position RequestedPosition;
}

/// <summary>Asks that a mover goes to a cell.</summary>
public class MoveElementRequest
{
    public Element? MovingElement;
    public Position RequestedPosition;
}
