using System.Collections;

namespace Noxa;

/// <summary>Shows a strip of an episode's land, as wide as the image beside it.</summary>
public sealed class EpisodeLandSetter : Component
{
    public int EpisodeId = 1;

    public void Configure() => StartRoutine(Load(EpisodeId));

    private IEnumerator Load(int episode)
    {
        if (EpisodeTextures.instance is not { } textures) yield break;
        if (!textures.IsMapLoadedOrLoading(episode)) yield return textures.LoadMap(episode);
        while (!textures.IsMapLoaded(episode) && textures.IsMapLoadedOrLoading(episode)) yield return null;
        // The list may have moved on meanwhile.
        if (episode != EpisodeId || textures.GetMap(episode) is not { } land || GetComponent<Image>() is not { } image) yield break;
        var size = image.RectTransform.Size;
        float height = land.Width * size.Y / Math.Max(1, size.X);
        image.Sprite = new Sprite(land, new Rect(0, (land.Height - height) / 2, land.Width, height));
    }
}
