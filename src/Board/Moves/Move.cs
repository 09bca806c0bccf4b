namespace Noxa.Switcher;

/// <summary>A swap of two cells. Moves are equal when their cells are, whatever they are worth.</summary>
public sealed class Move(Position from, Position to, int value = 0) : IEquatable<Move>
{
    private const int CommonSide = 16;

    /// <summary>Every search finds dozens of moves. They never change, so all boards share those between neighbours.</summary>
    private static readonly Move[] Common = MakeCommon();

    public Position From { get; } = from;

    public Position To { get; } = to;

    public int Value { get; } = value;

    public static bool operator ==(Move? left, Move? right) => left is null ? right is null : left.Equals(right);

    public static bool operator !=(Move? left, Move? right) => !(left == right);

    /// <summary>The swap with the cell to the right or with the one below.</summary>
    public static Move ToNeighbour(Position from, bool horizontal, int value) => value == 0 && from.x < CommonSide && from.y < CommonSide
        ? Common[(from.y * CommonSide + from.x) * 2 + (horizontal ? 0 : 1)]
        : new Move(from, from + Step(horizontal), value);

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

    private static Position Step(bool horizontal) => horizontal ? new(1, 0) : new(0, 1);

    private static Move[] MakeCommon()
    {
        var moves = new Move[CommonSide * CommonSide * 2];
        for (int i = 0; i < moves.Length; i++)
        {
            var from = new Position(i / 2 % CommonSide, i / 2 / CommonSide);
            moves[i] = new Move(from, from + Step(i % 2 == 0));
        }
        return moves;
    }
}
