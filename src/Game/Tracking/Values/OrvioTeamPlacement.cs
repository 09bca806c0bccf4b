/*
 * Types the two placement strings, startApp and endGame, as records compared by value.
 */
namespace Noxa.Backend;

public sealed record OrvioTeamPlacement(string Placement)
{
    public static readonly OrvioTeamPlacement START_APP = new("startApp");
    public static readonly OrvioTeamPlacement END_GAME = new("endGame");
}
