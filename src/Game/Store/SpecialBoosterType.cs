namespace Noxa;

/// <summary>What the booster machine can hold. The server speaks of them by number.</summary>
public enum SpecialBoosterType
{
    EmptySlot = -1,
    Unknown = 0,
    PermanentStellarField = 1,
    Wand = 2,
    MagicTornado = 3,
    StarBall = 4,
    GoldMixture = 5,
    ColorFeathers = 6,
    TrippleWand = 7,
    Dynamite = 8,
    Bomb = 9,
    DoubleStellarField = 10,
    StrongStellarField = 11,
    StellarCircle = 12,
    MeteorCircle = 13,
}
