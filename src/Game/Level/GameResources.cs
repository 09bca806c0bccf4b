/*
 * Fetches a level's numbered JSON file and hands its moves and board text to a callback, while
 * tutorials come straight from the asset bundles. Loadlevel lets the host run LoadLevel, which
 * waits for DownloadLevel. That one calls back only with a fetched text, so a text that is still
 * null after the wait means the download failed.
 */
using System.Collections;

namespace Noxa;

public sealed class GameResources(IAssetBundles assetBundles, IRoutineHost routineHost) : IGameResources
{
    private const int DownloadTimeoutSeconds = 6;
    private const int LastTestedLevel = 60;
    private const string TutorialPrefix = "Tutorial";

    public void Loadlevel(Level level, bool abTest, LevelLoaded callback) => routineHost.HostRoutine(LoadLevel(level, abTest, callback));

    public string? LoadTutorial(Level level) => LoadTutorial(level.ToInt().ToString());

    public string? LoadTutorial(string specialName) => assetBundles.LoadAsset<string>(TutorialPrefix + specialName);

    /// <summary>Without a readable file the callback gets no moves: whoever waits for the level must hear of it.</summary>
    public static IEnumerator LoadLevel(Level level, bool abTest, LevelLoaded callback)
    {
        int number = level.ToInt();
        string? text = null;
        // Only levels up to 60 have a variant to ask for: with abTest, level 60 fetches
        // LevelAB60.json, but level 61 fetches Level61.json.
        yield return DownloadLevel(
            GetUrlFor($"{(abTest && number <= LastTestedLevel ? "LevelAB" : "Level")}{number}.json"), found => text = found);
        if (text is null)
        {
            callback(0, null);
            yield break;
        }
        if (!JsonNode.TryParse(text, out var file))
        {
            Logger.LogError("Fatal error! Unable to load level!");
            callback(0, null);
            yield break;
        }
        // A file without data still passes on its moves, with null as the board.
        callback(file["moves"].AsInt, file["data"] is { IsNothing: false } data ? data.AsText : null);
    }

    public static IEnumerator DownloadLevel(string url, Action<string> callback) => WebRequestExtensions.Fetch(
        () => new ContentRequest(url) { TimeoutSeconds = DownloadTimeoutSeconds },
        (request, _) =>
        {
            callback(request.Text);
            return true;
        },
        (_, _) => Logger.LogError("Failed to download level: " + url));

    public static string GetUrlFor(string name) => $"{Machine.Folders.StreamingAssets}/Levels/{name}";
}
