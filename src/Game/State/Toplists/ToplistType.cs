/*
 * Selects in Toplists between a level's scores and the hat counts.
 */
namespace Noxa;

public enum ToplistType
{
    Score = 0,
    Hats = 1,
}
