namespace Noxa;

/// <summary>Shows a strip of an episode's land, as wide as the image beside it.</summary>
public sealed class EpisodeLandSetter : Component
{
    public int EpisodeId = 1;

    /// <summary>A small picture of its own: the map's ten would fill the memory.</summary>
    private Texture? shown;

    public void Configure()
    {
        int episode = EpisodeId;
        StartRoutine(EpisodeTextures.LoadStrip(episode, land => Show(episode, land)));
    }

    protected override void OnDestroy() => shown?.Dispose();

    private void Show(int episode, Texture land)
    {
        // The list may have moved on meanwhile.
        if (episode != EpisodeId || GetComponent<Image>() is not { } image)
        {
            land.Dispose();
            return;
        }
        shown?.Dispose();
        shown = land;
        var size = image.RectTransform.Size;
        float height = land.Width * size.Y / Math.Max(1, size.X);
        image.Sprite = new Sprite(land, new Rect(0, (land.Height - height) / 2, land.Width, height));
    }
}
