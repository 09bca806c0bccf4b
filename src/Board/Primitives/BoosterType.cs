/*
 * Numbers the boosters that a caller can have activated at a cell, as LevelRun.UseBooster does.
 */
namespace Noxa.Switcher;

public enum BoosterType
{
    None = 0,
    Grabber = 1,
    Shuffle = 2,
    GoldMixture = 3,
    Wand = 4,
    MagicTornado = 5,
    StarBall = 6,
    TrippleWand = 7,
    Dynamite = 8,
    Bomb = 9,
    StellarCircle = 10,
    MeteorCircle = 11,
}
