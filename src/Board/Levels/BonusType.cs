namespace Noxa.Switcher;

/// <summary>The numbers of bonuses in level files.</summary>
public enum BonusType
{
    StellarField = 0,
    ColorFeathers = 1,
    StellarFieldInfinite = 2,
    ColorFeathersBooster = 3,
    DoubleStellarField = 4,
    StrongStellarField = 5,
    StellarCircle = 6,
    MeteorCircle = 7,
}
