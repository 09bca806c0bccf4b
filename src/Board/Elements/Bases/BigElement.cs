namespace Noxa.Switcher;

/// <summary>One element that stands in several cells.</summary>
public abstract class BigElement : Element
{
    private Position startPosition;
    private bool wasSpawned;

    public static bool IsAtStartPosition(Element? element, Position position) =>
        element is BigElement big && big.startPosition == position;

    /// <summary>The cells it covers, counted from its top left one: columns first, then rows.</summary>
    public abstract bool[,] GetShape();

    /// <summary>From its own cell to the one from which its products start.</summary>
    public virtual Position GetStartSpawningPositionOffset() => default;

    /// <summary>Added to the cell on which a product lands.</summary>
    public virtual Position GetEndSpawningPositionOffset() => default;

    public Position GetStartPosition() => startPosition;

    public void SetStartPosition(Position position)
    {
        startPosition = position;
        wasSpawned = true;
    }

    public bool WasSpawned() => wasSpawned;
}
