namespace Noxa.Switcher;

/// <summary>The help that comes with bought extra moves.</summary>
public enum EndSwipeType
{
    None = 0,
    StellarField = 1,
    GoldMixture = 2,
    Coin = 3,
}
