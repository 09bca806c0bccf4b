/*
 * Loads the episode's background if needed when the component starts, and hands it to the Backdrop
 * on the same object; without a picture the sprite stays as it was and an error is logged.
 */
using System.Collections;

namespace Noxa;

/// <summary>Shows the picture of the played level's episode on the backdrop beside it.</summary>
public sealed class EpisodeBackdrop : Component
{
    protected override void Start()
    {
        if (EpisodeTextures.instance is { } textures && Game.instance is { } game) StartRoutine(Show(textures, game.CurrentLevel.EpisodeId));
    }

    private IEnumerator Show(EpisodeTextures textures, int episode)
    {
        if (!textures.IsBackgroundLoaded(episode)) yield return textures.LoadBackground(episode);
        if (textures.GetBackground(episode) is { } picture) GetComponent<Backdrop>()!.Sprite = new Sprite(picture);
        else Logger.LogError($"Failed to load background for episode {episode}");
    }
}
