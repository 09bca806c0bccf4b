using System.Globalization;

namespace Noxa;

/// <summary>The services that playing levels needs.</summary>
public sealed partial class SystemInitializer
{
    private const string HasCustomSeed = "Noxa.HasCustomSeed";
    private const string CustomSeed = "Noxa.CustomSeed";

    private void CreateSeed()
    {
        var seeds = new Seed();
        if (PlayerPrefs.GetInt(HasCustomSeed, 0) != 1) return;
        string? text = PlayerPrefs.GetString(CustomSeed, "");
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int seed)) seeds.ForceCustomSeed(seed);
        else Logger.LogWarning($"The setting {CustomSeed} holds '{text}', which is no number: levels keep their own seeds.");
    }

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
        var tests = new ABTestProcessor(Game.instance!, ABTests.instance!, Tracking);
        ((Session)GameSession!).OnABTestsSet += tests.ProcessGeneralABTests;
        Game.instance!.OnStart += tests.ProcessGameABTests;
    }
}
