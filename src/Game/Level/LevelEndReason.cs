/*
 * Lists the ways in which an attempt at a level can end, each with a fixed number.
 */
namespace Noxa;

public enum LevelEndReason
{
    Success = 0,
    OutOfMoves = 1,
    ScoreToLow = 2,
    NoMoreMatches = 3,
    Error = 4,
    UserQuit = 10,
}
