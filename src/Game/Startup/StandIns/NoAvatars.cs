/*
 * Gives null for each avatar, asked for by player or by address, drops whatever would fetch or add
 * one, and keeps no handlers for OnAtlasUpdated.
 */
namespace Noxa;

/// <summary>There is nothing to choose from.</summary>
internal sealed class NoAvatars : IPlayerAvatars
{
    public event Action? OnAtlasUpdated
    {
        add { }
        remove { }
    }

    public Sprite? Get(PlayerId id) => null;

    public Sprite? Get(string url) => null;

    public void AllowFetch()
    {
    }

    public void UpdateAvatars(IPlayerProfiles profiles)
    {
    }

    public void SetBaseUrl(string baseUrl)
    {
    }

    public void AddDefault(string url, string crc)
    {
    }
}
