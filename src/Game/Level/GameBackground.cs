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
        int episode = game.CurrentLevel.EpisodeId;
        if (!textures.IsBackgroundLoaded(episode)) yield return textures.LoadBackground(episode);
        if (textures.GetBackground(episode) is { } picture) SetTexture(picture);
        else if (game.IsLevelEditor) ShowDesignersChoice();
        else
        {
            Logger.LogError($"Failed to load background for episode {episode}");
            SceneObject.Active = false;
        }
    }

    private void ShowDesignersChoice()
    {
        if (JSImageLoader.ReadTexture(Machine.Preferences.GetString(JSImageLoader.KEY_IN_MEMORY) ?? "") is { } picked) SetTexture(picked);
    }
}
