/*
 * Reads the pictures of loading screens and owns them by screen id. LoadScreen has to run to its
 * end before GetScreen can find the picture, and a texture lives until one of the unload methods
 * disposes it.
 */
using System.Collections;

namespace Noxa;

/// <summary>The pictures of the loading screens, read when one is shown.</summary>
public sealed class LoadingScreenTextures
{
    private const string Folder = "LoadingScreens";
    private const string Name = "LoadingScreenMobile";

    public static LoadingScreenTextures? instance;

    private readonly Dictionary<int, Texture> ScreenTextures = [];

    public IEnumerator LoadScreen(int screenId) => EpisodeTextures.DownloadTexture(GetUrlFor($"{Name}{screenId}.png"), texture =>
    {
        // Disposes an earlier texture of the same id, which would otherwise drop out of the
        // dictionary undisposed.
        UnloadScreen(screenId);
        ScreenTextures[screenId] = texture;
    });

    public Texture? GetScreen(int screenId) => ScreenTextures.GetValueOrDefault(screenId);

    public bool IsScreenLoaded(int screenId) => GetScreen(screenId) is { IsDisposed: false };

    public void UnloadScreen(int screenId)
    {
        if (ScreenTextures.Remove(screenId, out var texture)) texture.Dispose();
    }

    public void UnloadScreens()
    {
        foreach (var texture in ScreenTextures.Values) texture.Dispose();
        ScreenTextures.Clear();
    }

    /// <summary>
    /// For screen 3 the name is LoadingScreenMobile3.png, in the LoadingScreens folder below the
    /// streaming assets.
    /// </summary>
    public static string GetUrlFor(string name) => $"{Machine.Folders.StreamingAssets}/{Folder}/{name}";
}
