namespace Noxa;

/// <summary>Simple services that answer until the real ones take their places in the table.</summary>
public sealed partial class SystemInitializer
{
    private const string LevelLimit = "level.limit";

    private static IGameResources CreateGameResources() => new GameResources(AssetBundles.instance!, Host);

    private void CreateProgress() => PlayerProgress.instance = new PlayerProgress(LastPlayedLevel.instance!, Config.GetInt(LevelLimit));

    private static void CreateSession() => Session.instance = new FreePlaySession(CreateGameResources(), PlayerProgress.instance!);
}
