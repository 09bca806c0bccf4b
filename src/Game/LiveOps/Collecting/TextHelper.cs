namespace Noxa;

public static class TextHelper
{
    private const string TRANS_ITEM_CLOVERS = "item.name.clovers";
    private const string TRANS_ITEM_COINS = "item.name.silver_coins";

    /// <summary>What the coin event collects, in the player's language.</summary>
    public static string GetCoinItemName(Coins.CoinIcon icon)
    {
        string key = icon == Coins.CoinIcon.Clover ? TRANS_ITEM_CLOVERS : TRANS_ITEM_COINS;
        return Texts.instance?.Get(key) ?? key;
    }
}
