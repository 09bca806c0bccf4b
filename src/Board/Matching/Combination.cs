namespace Noxa.Switcher;

/// <summary>Matches that share cells.</summary>
public sealed class Combination
{
    public List<Match> Matches { get; } = [];

    public List<Position> MatchedPositions { get; } = [];

    /// <summary>The cells that count for the score.</summary>
    public int Length { get; set; }
}
