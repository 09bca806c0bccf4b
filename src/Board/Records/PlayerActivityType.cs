/*
 * Numbers the actions; records store these numbers, so changing one misreads saved records.
 */
namespace Noxa.Switcher;

public enum PlayerActivityType
{
    Swap = 1,
    HandGrabber = 2,
    Tornado = 3,
    GoldMixture = 4,
    EndSwipe = 5,
    FaultySwap = 6,
    MagicTornado = 7,
    StarBall = 8,
    MagicWand = 9,
}
