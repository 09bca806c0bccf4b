/*
 * Tells how a LevelRun stands each time its board has settled.
 */
namespace Noxa.Switcher;

public enum LevelOutcome
{
    Playing,
    Won,
    OutOfMoves,
    NoMoreMoves,
}
