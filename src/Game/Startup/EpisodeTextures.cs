using System.Collections;

namespace Noxa;

/// <summary>The large pictures of the episodes: their part of the map, and what lies behind their levels.</summary>
public sealed class EpisodeTextures
{
    public delegate void DownloadSuccess(Texture texture);

    /// <summary>Pixels of an episode's pictures for a unit of the stage.</summary>
    public const float LandDensity = 1.625f;

    private const int DownloadTimeoutSeconds = 90;
    private const float PixelsPerStageUnit = 1.5f;
    private const float StripDensity = 4.4f;
    private const string MapName = "worldLand";
    private const string StripName = "landStrip";
    private const string BackgroundName = "gameBackground";

    public static EpisodeTextures? instance;

    /// <summary>May name an episode twice: each load takes one away.</summary>
    private readonly List<int> MapsLoading = [];
    private readonly Dictionary<int, Texture> MapTextures = [];
    private readonly Dictionary<int, Texture> GameBackgrounds = [];

    /// <summary>Pictures that nobody can ask for any more, but that the map may still show until its scene is gone.</summary>
    private readonly List<Texture> outgoing = [];

    public IEnumerator LoadMap(int episodeId)
    {
        MapsLoading.Add(episodeId);
        try
        {
            yield return Download(GetUrlFor(MapName + episodeId + ".jpg"), LandDensity, texture => Keep(MapTextures, episodeId, texture));
        }
        finally
        {
            // After a failure too: the next who needs it may try again.
            MapsLoading.Remove(episodeId);
        }
    }

    /// <summary>The middle of a land, for lists of many. Whoever gets it disposes it.</summary>
    public static IEnumerator LoadStrip(int episodeId, DownloadSuccess callback) =>
        Download(GetStripUrl(episodeId), StripDensity, callback);

    public static string GetStripUrl(int episodeId) => GetUrlFor(StripName + episodeId + ".jpg");

    public bool IsMapLoaded(int episodeId) => MapTextures.ContainsKey(episodeId);

    public bool IsMapLoadedOrLoading(int episodeId) => IsMapLoaded(episodeId) || MapsLoading.Contains(episodeId);

    public Texture? GetMap(int episodeId) => MapTextures.GetValueOrDefault(episodeId);

    public void UnloadMap(int episodeId) => Unload(MapTextures, episodeId);

    /// <summary>Forgets all maps. Those around the player's level are still seen: they go with <see cref="FreeUnused"/>.</summary>
    public void UnloadMaps()
    {
        int current = PlayerProgress.instance?.CurrentLevel.EpisodeId ?? 0;
        foreach (var (episode, texture) in MapTextures)
        {
            if (Math.Abs(episode - current) <= 1) outgoing.Add(texture);
            else texture.Dispose();
        }
        MapTextures.Clear();
    }

    public IEnumerator LoadBackground(int episodeId) =>
        Download(GetUrlFor(BackgroundName + episodeId + ".jpg"), LandDensity, texture => Keep(GameBackgrounds, episodeId, texture));

    public bool IsBackgroundLoaded(int episodeId) => GameBackgrounds.ContainsKey(episodeId);

    public Texture? GetBackground(int episodeId) => GameBackgrounds.GetValueOrDefault(episodeId);

    public void UnloadBackground(int episodeId) => Unload(GameBackgrounds, episodeId);

    public void UnloadBackgrounds()
    {
        foreach (var texture in GameBackgrounds.Values) texture.Dispose();
        GameBackgrounds.Clear();
    }

    /// <summary>Part of the sweep between two screens.</summary>
    public void FreeUnused()
    {
        foreach (var texture in outgoing) texture.Dispose();
        outgoing.Clear();
    }

    /// <summary>Calls back only when there is a picture.</summary>
    public static IEnumerator DownloadTexture(string url, DownloadSuccess callback) => Download(url, PixelsPerStageUnit, callback);

    public static string GetUrlFor(string name) => $"{Machine.Folders.StreamingAssets}/Episodes/{name}";

    private static IEnumerator Download(string url, float density, DownloadSuccess callback) => WebRequestExtensions.Fetch(
        () => new ContentRequest(url) { TimeoutSeconds = DownloadTimeoutSeconds, Convert = data => PictureFile.Read(data, density) },
        (request, _) =>
        {
            if (request.Content<PictureFile>() is not { } picture) return false;
            callback(new Texture(picture));
            return true;
        },
        (_, _) => Logger.LogError("Failed to download texture: " + url));

    private static void Keep(Dictionary<int, Texture> table, int episodeId, Texture texture)
    {
        Unload(table, episodeId);
        table[episodeId] = texture;
    }

    private static void Unload(Dictionary<int, Texture> table, int episodeId)
    {
        if (table.Remove(episodeId, out var texture)) texture.Dispose();
    }
}
