namespace Noxa;

/// <summary>There is nothing to choose from.</summary>
internal sealed class NoAvatars : IPlayerAvatars
{
    public void SetBaseUrl(string baseUrl)
    {
    }

    public void AddDefault(string url, string crc)
    {
    }
}
