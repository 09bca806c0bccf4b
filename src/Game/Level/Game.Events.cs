/*
 * Decides which event pieces a level carries and whether the player keeps them at its end.
 * TakeEvents asks the coin and special item events about the current level, lets a forced name
 * take precedence, and stores the findings in properties. The icon is settled first, and the
 * dictionaries then turn it into the element type. The CanCollect methods judge by that type and
 * by how the level ended.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>What the running events put into the level.</summary>
public sealed partial class Game
{
    private const int RewardWithCoins = 3;

    /// <summary>
    /// An icon missing here becomes ElementType.Coin in SetupCoinType.
    /// </summary>
    private static readonly Dictionary<Coins.CoinIcon, ElementType> CoinIconToElement = new()
    {
        [Coins.CoinIcon.Coin] = ElementType.Coin,
        [Coins.CoinIcon.Clover] = ElementType.Clover,
    };

    private static readonly Dictionary<SpecialItems.ItemIcon, ElementType> TreasureItemIconToElement = new()
    {
        [SpecialItems.ItemIcon.GoldCoin] = ElementType.SpecialItem,
    };

    public bool HasCoins { get; private set; }

    public Coins.CoinIcon CoinIcon { get; private set; }

    public ElementType CoinType { get; private set; } = ElementType.Coin;

    /// <summary>
    /// Follows CoinIcon, so calling SetupCoinType on its own leaves it unchanged.
    /// </summary>
    public string CoinTypeName => CoinIcon.ToString();

    /// <summary>Each won level brings these on top.</summary>
    public int ExtraCoins { get; private set; }

    /// <summary>The offer of extra moves brings coins.</summary>
    public bool HasCoinsEndSwipe { get; private set; }

    public int CoinsOfEvent => coins.TotalAmount;

    public int SpecialItemsOfEvent => specialItems.TotalAmount;

    public bool HasSpecialItems { get; private set; }

    public SpecialItems.ItemIcon SpecialItemIcon { get; private set; }

    public ElementType SpecialItemsType { get; private set; } = ElementType.SpecialItem;

    public string SpecialItemsTypeName => SpecialItemIcon.ToString();

    /// <summary>Names an icon that puts coins onto the next level, event or not.</summary>
    public string ForcedCoinType { get; private set; } = "";

    public string ForcedSpecialItemType { get; private set; } = "";

    /// <summary>Lost levels keep their coins, but not their clovers.</summary>
    public bool CanCollectCoins(LevelEndReason reason) => reason == LevelEndReason.Success || CoinType != ElementType.Clover;

    public bool CanCollectSpecialItems(LevelEndReason reason) =>
        reason == LevelEndReason.Success || SpecialItemsType != ElementType.SpecialItem;

    /// <summary>
    /// Takes effect with the next TakeEvents; an empty name leaves the choice to the event.
    /// </summary>
    public void ForceCoinType(string name) => ForcedCoinType = name;

    public void ForceSpecialItemType(string name) => ForcedSpecialItemType = name;

    public void SetupCoinType(Coins.CoinIcon coinIcon) => CoinType = CoinIconToElement.GetValueOrDefault(coinIcon, ElementType.Coin);

    public void SetupSpecialItemType(SpecialItems.ItemIcon itemIcon) =>
        SpecialItemsType = TreasureItemIconToElement.GetValueOrDefault(itemIcon, ElementType.SpecialItem);

    /// <returns>The usual one for a name that no icon has.</returns>
    private static T FindIcon<T>(string name) where T : struct, Enum => EnumName.TryParse(name, out T icon) ? icon : default;

    private void TakeEvents()
    {
        // A forced name switches coins on without a running event. "Clover" gives the Clover icon
        // and then the Clover type, so a lost level keeps none. A name that no icon has still sets
        // HasCoins, with the default icon.
        HasCoins = coins.IsActive(CurrentLevel, IsNightmare) || ForcedCoinType != "";
        HasSpecialItems = specialItems.IsActive(CurrentLevel, IsNightmare) || ForcedSpecialItemType != "";
        CoinIcon = ForcedCoinType == "" ? coins.CurrentCoinIcon : FindIcon<Coins.CoinIcon>(ForcedCoinType);
        SpecialItemIcon = ForcedSpecialItemType == ""
            ? specialItems.CurrentItemIcon
            : FindIcon<SpecialItems.ItemIcon>(ForcedSpecialItemType);
        SetupCoinType(CoinIcon);
        SetupSpecialItemType(SpecialItemIcon);
        // Depends on HasCoins from above, so a level with forced coins gets the extra ones too.
        ExtraCoins = HasCoins ? coins.ExtraCoinsPromoAmount : 0;
        HasCoinsEndSwipe = HasCoins && coins.CollectingForReward(RewardWithCoins);
    }
}
