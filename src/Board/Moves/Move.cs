namespace Noxa.Switcher;

/// <summary>A swap of two cells. Moves are equal when their cells are, whatever they are worth.</summary>
public sealed class Move(Position from, Position to, int value = 0) : IEquatable<Move>
{
    public Position From { get; } = from;

    public Position To { get; } = to;

    public int Value { get; } = value;

    public static bool operator ==(Move? left, Move? right) => left is null ? right is null : left.Equals(right);

    public static bool operator !=(Move? left, Move? right) => !(left == right);

    public bool IsPossible()
    {
        var step = To - From;
        return step.x * step.x + step.y * step.y < 2;
    }

    public bool IsEmpty() => From == default && To == default;

    public bool Equals(Move? other) => other is not null && From == other.From && To == other.To;

    public override bool Equals(object? obj) => Equals(obj as Move);

    public override int GetHashCode() => unchecked(From.GetHashCode() * 31 + To.GetHashCode());

    public override string ToString() => $"{From} -> {To} [{Value}]";

    public JsonNode ToJSON() => JsonNode.NewArray(JsonNode.NewArray(From.x, From.y), JsonNode.NewArray(To.x, To.y));
}
