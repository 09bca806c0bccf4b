namespace Noxa.Tests.Backend;

/// <summary>What a player was told they have bought or collected.</summary>
/// <param name="Player">Whose gold and coins it is about.</param>
internal sealed record Deal(long Player, int Wands, int Coins)
{
    /// <summary>Nothing as long as the player has not heard, which may be for ever when the game is killed.</summary>
    public bool? IsDone { get; set; }
}
