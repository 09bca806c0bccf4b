namespace Noxa.Backend.Internal;

/// <summary>The answers in which a test may change events.</summary>
public enum ABTestEventCall
{
    Unknown = 0,
    Init = 1,
    Sync = 2,
    EndGame = 3,
    Win = 4,
    Lose = 5,
    BuyItem = 6,
}
