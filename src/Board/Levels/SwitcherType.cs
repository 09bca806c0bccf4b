/*
 * Fixes the numbers that level files store for switchers, so existing values must not shift; gaps
 * such as 7 to 9 are no members.
 */
namespace Noxa.Switcher;

/// <summary>The numbers of switchers in level files.</summary>
public enum SwitcherType
{
    None = 0,
    Gift = 1,
    WoodenCage = 2,
    Ice = 3,
    Suitcase = 4,
    MetalCage = 5,
    CartoonBoxMascot = 6,
    FrozenStarLock = 10,
    MagicKeyLock = 11,
    Rock = 13,
    TNTBarrel = 14,
    FuturisticDoor = 15,
    Climber = 20,
    MetalHead = 21,
    Wall = 22,
    RubyBox = 23,
    Lychee = 24,
    JellyCake = 25,
    Fossil = 26,
    Tent = 27,
    Ivy = 28,
}
