namespace Noxa;

/// <summary>What a designer's level takes from a recorded game, in place of the designer's own events and boosters.</summary>
public sealed partial class Game
{
    private IReadOnlyCollection<SpecialBoosterDefinition>? designersBoosters;

    /// <summary>The level on which the replayed game was recorded.</summary>
    public Level? ReplayedLevel { get; set; }

    /// <summary>The level whose number decides the rules.</summary>
    public Level RulesLevel => ReplayedLevel ?? CurrentLevel;

    /// <param name="coin">Null for a game without coins.</param>
    /// <param name="item">Null for a game without special items.</param>
    /// <param name="boosters">What the booster machine has brought.</param>
    public void SetupExtras(Coins.CoinIcon? coin, SpecialItems.ItemIcon? item, IReadOnlyCollection<SpecialBoosterDefinition> boosters)
    {
        (HasCoins, CoinIcon) = (coin is not null, coin ?? default);
        (HasSpecialItems, SpecialItemIcon) = (item is not null, item ?? default);
        SetupCoinType(CoinIcon);
        SetupSpecialItemType(SpecialItemIcon);
        SetupSpecialBoosters(designersBoosters = boosters);
    }
}
