using System.Collections;

namespace Noxa;

/// <summary>The pictures of people: those of the game, among which players choose theirs, and those that come from elsewhere.</summary>
public interface IPlayerAvatars
{
    /// <summary>More pictures are there; the sprites handed out before must be asked for again.</summary>
    event Action? OnAtlasUpdated;

    /// <summary>The addresses of the game's own pictures, each with its checksum.</summary>
    IReadOnlyDictionary<string, string> AllInGameAvatars { get; }

    /// <summary>Each of the game's own pictures has come, or has failed.</summary>
    bool InGameAvatarsDownloadCompleted { get; }

    bool AllAvatarsDownloadCompleted { get; }

    /// <summary>From now on the server may be asked for its list.</summary>
    void AllowFetch();

    /// <summary>Fetches the pictures of people who are new.</summary>
    void UpdateAvatars(IPlayerProfiles profiles);

    /// <summary>The server has listed its pictures, in this run or an earlier one.</summary>
    bool IsReady();

    /// <summary>The server was asked for its list in vain.</summary>
    bool HasError();

    void SetBaseUrl(string baseUrl);

    void AddDefault(string url, string crc);

    /// <summary>None while the picture isn't there.</summary>
    Sprite? Get(string? url);

    Sprite? Get(PlayerId id);

    Sprite? Get(FacebookId id);

    string GetFBAvatarUrl(FacebookId id, int resolution);

    /// <summary>The picture of the social network, for those who use none of the game's.</summary>
    string? GetFallbackFBAvatarUrl(PlayerId id, int resolution);

    /// <summary>
    /// Fetches a picture for a place of its own, past the cache. The callback owns its texture, and isn't called after a failure.
    /// </summary>
    IEnumerator DownloadAsyncSprite(string? url, Action<Sprite> callback);

    IEnumerator DownloadAsyncSprite(PlayerId id, int resolution, Action<Sprite> callback);
}
