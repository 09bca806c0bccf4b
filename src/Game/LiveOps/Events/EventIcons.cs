namespace Noxa;

public sealed partial class Coins
{
    /// <summary>What the coin event collects.</summary>
    public enum CoinIcon
    {
        Coin = 0,
        Clover = 1,
    }
}

public sealed partial class SpecialItems
{
    /// <summary>What the event of special items collects.</summary>
    public enum ItemIcon
    {
        GoldCoin = 0,
        Valentine = 1,
        Clover2 = 2,
        EasterEgg = 3,
        Cake = 4,
        Sun = 5,
        BeachBall = 6,
        School = 7,
        Pumpkin = 8,
        BlackFriday = 9,
        ChristmasBall = 10,
        Firework = 11,
        PolarBear = 12,
        SilverCoin = 13,
    }
}
