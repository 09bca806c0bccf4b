namespace Noxa;

/// <summary>What the level asks of the player's belongings and progress.</summary>
public sealed partial class GameBoardController
{
    private bool StellarFieldUsed;

    private static int CoinsOfEvent => 0;

    private static int SpecialItemsOfEvent => 0;

    private static int ScoreForStars(Level level, int stars) => 0;

    private static int AmountOf(ProductId product) => 1;

    private static void Consume(ProductId product, int amount, ConsumeItemCallback? callback) => callback?.Invoke(ConsumeItemResult.Success);

    private static bool IsTutorialDone(string name) => false;

    private static void SetTutorialDone(string name)
    {
    }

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
