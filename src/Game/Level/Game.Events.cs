namespace Noxa;

/// <summary>What the running events put into the level.</summary>
public sealed partial class Game
{
    public Coins.CoinIcon CoinIcon { get; private set; }

    public SpecialItems.ItemIcon SpecialItemIcon { get; private set; }

    /// <summary>The offer of extra moves brings coins.</summary>
    public bool HasCoinsEndSwipe { get; private set; }

    /// <summary>A recorded level to be played again, or nothing.</summary>
    public string PlayerActivity { get; set; } = "";
}
