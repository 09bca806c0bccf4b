namespace Noxa;

/// <summary>What the level asks of the player's belongings and progress.</summary>
public sealed partial class GameBoardController
{
    private static int ScoreForStars(Level level, int stars) => Universe.instance?.GetLevel(level)?.GetScoreForStars(stars) ?? 0;

    private static int AmountOf(ProductId product) => PlayerInventory.instance?.GetItemAmount(product) ?? 0;

    /// <summary>
    /// What the item does has begun already: whether it could be taken changes nothing. Designers try things out for free.
    /// </summary>
    private static void Consume(ProductId product)
    {
        if (!Game.IsLevelEditor) PlayerInventory.instance?.ConsumeItem(product, 1, static _ => { });
    }

    private static bool IsTutorialDone(string name) => Tutorials.instance?.IsDone(name) == true;

    private static void SetTutorialDone(string name) => Tutorials.instance?.SetDone(name);

    /// <summary>Loads the ads that the player may want to see when the moves run out.</summary>
    private static void InitAds(string endSwipePlacement)
    {
        PreloadAd(endSwipePlacement);
        if (Player.instance is { Lives: 0 }) PreloadAd("noLives");
        PreloadAd("flyingBM");
        PreloadAd("amuletReward");
    }

    private static void PreloadAd(string place)
    {
        if (Ads.instance?.PreloadAd(place) == true) Logger.LogWarning($"Preloading {place}!");
    }
}
