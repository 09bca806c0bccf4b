namespace Noxa;

/// <summary>What the level asks of the player's belongings and progress. A level on its own, without a player, has one of everything.</summary>
public sealed partial class GameBoardController
{
    private bool StellarFieldUsed;

    private static int CoinsOfEvent => 0;

    private static int SpecialItemsOfEvent => 0;

    private static int ScoreForStars(Level level, int stars) => Universe.instance?.GetLevel(level)?.GetScoreForStars(stars) ?? 0;

    private static int AmountOf(ProductId product) => PlayerInventory.instance?.GetItemAmount(product) ?? 1;

    private static void Consume(ProductId product, int amount, ConsumeItemCallback? callback)
    {
        callback ??= static _ => { };
        if (PlayerInventory.instance is { } inventory) inventory.ConsumeItem(product, amount, callback);
        else callback(ConsumeItemResult.Success);
    }

    private static bool IsTutorialDone(string name) => Tutorials.instance?.IsDone(name) == true;

    private static void SetTutorialDone(string name) => Tutorials.instance?.SetDone(name);

    private static void InitAds(string endSwipePlacement) => PreloadAd(endSwipePlacement);

    private static void PreloadAd(string place)
    {
    }

    private void UseStellarField(Level level)
    {
        if (Options.instance is not { UseStellarFieldBooster: true } || level.ToInt() <= LastLevelWithoutStellarField) return;
        StellarFieldUsed = false;
    }
}
