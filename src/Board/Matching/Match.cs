namespace Noxa.Switcher;

/// <summary>A line of equal pieces: horizontal ones run to the left from their right end, vertical ones down from their top.</summary>
public sealed class Match(Position position, Position direction, int length)
{
    public Position Position { get; } = position;

    public Position Direction { get; } = direction;

    public int Length { get; } = length;

    public Position this[int index] => new(Position.x + index * Direction.x, Position.y + index * Direction.y);
}
