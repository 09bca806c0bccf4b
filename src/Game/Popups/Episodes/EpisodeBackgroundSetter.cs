using System.Collections;

namespace Noxa;

/// <summary>Shows what lies behind an episode's levels in an image.</summary>
public sealed class EpisodeBackgroundSetter : Component
{
    public int EpisodeId = 1;

    /// <summary>The image beside it unless another is set.</summary>
    public Image? Background;

    public void Configure() => StartRoutine(LoadBackgroundAsync());

    private IEnumerator LoadBackgroundAsync()
    {
        while (EpisodeTextures.instance is null) yield return null;
        var textures = EpisodeTextures.instance;
        int episode = EpisodeId;
        if (!textures.IsBackgroundLoaded(episode)) yield return textures.LoadBackground(episode);
        Background ??= GetComponent<Image>();
        // Somebody may have asked for another one meanwhile.
        if (episode != EpisodeId) yield break;
        if (!Background.IsAlive()) Logger.LogError("Background is null here!");
        else if (textures.GetBackground(episode) is not { } texture) Logger.LogError($"Can't load background for ep: {episode}");
        else Background.Sprite = new Sprite(texture);
    }
}
