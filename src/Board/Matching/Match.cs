namespace Noxa.Switcher;

/// <summary>A line of equal pieces: horizontal ones run to the left from their right end, vertical ones down from their top.</summary>
public readonly record struct Match(Position Position, Position Direction, int Length)
{
    public Position this[int index] => new(Position.x + index * Direction.x, Position.y + index * Direction.y);
}
