using System.Collections;

namespace Noxa;

/// <summary>Shows the picture of the played level's episode on the backdrop beside it, which covers any window with it.</summary>
public sealed class GameBackground : Component
{
    public void SetTexture(Texture texture) => GetComponent<Backdrop>()!.Sprite = new Sprite(texture);

    protected override void Start() => StartRoutine(LoadBackgroundAsync());

    private IEnumerator LoadBackgroundAsync()
    {
        while (EpisodeTextures.instance is null || Game.instance is null) yield return null;
        var (textures, game) = (EpisodeTextures.instance, Game.instance);
        if (game.IsLevelEditor && FindDesignersChoice() is { } picked)
        {
            SetTexture(picked);
            yield break;
        }
        // A level that is being edited belongs to no episode.
        int episode = (game.IsLevelEditor ? Level.Min : game.CurrentLevel).EpisodeId;
        if (!textures.IsBackgroundLoaded(episode)) yield return textures.LoadBackground(episode);
        if (textures.GetBackground(episode) is { } picture)
        {
            SetTexture(picture);
            GetComponent<Backdrop>()!.Sights = LevelSights.Of(episode);
        }
        else
        {
            Logger.LogError($"Failed to load background for episode {episode}");
            SceneObject.Active = false;
        }
    }

    private static Texture? FindDesignersChoice() =>
        JSImageLoader.ReadTexture(Machine.Preferences.GetString(JSImageLoader.KEY_IN_MEMORY) ?? "");
}
