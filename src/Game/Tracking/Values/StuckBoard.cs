namespace Noxa.Backend;

/// <summary>A board on which nothing goes on, told in such detail that it can be played again.</summary>
/// <param name="PlayerActivity">All that the player did.</param>
/// <param name="State">What the board was doing.</param>
public sealed record StuckBoard(
    string PlayerActivity, string State, bool StellarField, int Seed, string? Hash, Level Level, bool Nightmare, bool Coins,
    string CoinType, bool SpecialItems, string SpecialItemsType, int AmuletMoves,
    IEnumerable<SpecialBoosterDefinition> UnlockedSpecialBoosters, IEnumerable<string> TutorialsDone);
