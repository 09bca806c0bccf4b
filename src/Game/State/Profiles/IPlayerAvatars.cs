namespace Noxa;

/// <summary>The pictures among which players choose theirs.</summary>
public interface IPlayerAvatars
{
    void SetBaseUrl(string baseUrl);

    void AddDefault(string url, string crc);

    /// <summary>More pictures are there.</summary>
    event Action? OnAtlasUpdated;

    /// <summary>The player's picture, or none while it isn't there.</summary>
    Sprite? Get(PlayerId id);

    Sprite? Get(string url);

    /// <summary>From now on pictures may be fetched.</summary>
    void AllowFetch();

    /// <summary>Fetches the pictures of people who are new.</summary>
    void UpdateAvatars(IPlayerProfiles profiles);
}
