namespace Noxa;

/// <summary>The pictures among which players choose theirs.</summary>
public partial interface IPlayerAvatars
{
    void SetBaseUrl(string baseUrl);

    void AddDefault(string url, string crc);
}
