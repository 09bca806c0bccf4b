/*
 * Creates the game object and what surrounds a level: seed, tracker, textures and test processing.
 * CreateGame needs the session, LastPlayedLevel, the tracker and the session services;
 * CreateABTestProcessor comes last, because it hooks into both the game and the session.
 */
namespace Noxa;

/// <summary>The services that playing levels needs.</summary>
public sealed partial class SystemInitializer
{
    private static void CreateSeed()
    {
        if (!new Seed(takesOrders: DebugViewRoot.instance is not null).FollowPreferences())
            Logger.LogWarning($"The setting {Seed.SeedsKey} holds no numbers: levels keep their own seeds.");
    }

    /// <summary>
    /// Makes a new object at each call, so the session and the game each hold their own, over the
    /// same asset bundles.
    /// </summary>
    private static IGameResources CreateGameResources() => new GameResources(AssetBundles.instance!, Host);

    private void CreateGameTracker() => GameTracker.instance = new GameTracker(PlayerPrefs, ProgressState, Tracking);

    private void CreateGame()
    {
        var features = SessionServices;
        Game.instance = new Game(
            Session.instance!, Tracking, CreateGameResources(), features.Coins, features.SpecialItems, LastPlayedLevel.instance!,
            AmuletBoosters, features.SpecialBoosters, TutorialsState, features.GoldMine, GameTracker.instance!, features.Team,
            TryAgainSettings.Instance!);
    }

    private static void CreateEpisodeTextures() => EpisodeTextures.instance = new EpisodeTextures();

    private static void CreateLoadingScreenTextures() => LoadingScreenTextures.instance = new LoadingScreenTextures();

    private void CreateABTestProcessor()
    {
        // Tests are processed at two moments: general ones when the session sets them, and game
        // ones when a game starts.
        var tests = new ABTestProcessor(Game.instance!, ABTests.instance!, Tracking);
        ((Session)GameSession!).OnABTestsSet += tests.ProcessGeneralABTests;
        Game.instance!.OnStart += tests.ProcessGameABTests;
    }
}
