using System.Collections;
using System.Numerics;

namespace Noxa;

/// <summary>Shows an episode as its layout says, and writes the layout anew from where things stand afterwards.</summary>
public sealed partial class EpisodeSerializer : Component
{
    public int EpisodeId = 1;
    public Template EpisodeTemplate = null!;

    /// <summary>The episode that is shown.</summary>
    public Transform? Target;

    private Routine? loading;

    /// <summary>Where the layout is written. The game's own is never touched.</summary>
    public string DraftFile =>
        Path.Combine(Machine.Folders.PersistentData, "Game", "Map", "Episodes", $"Episode{EpisodeId}", $"Episode{EpisodeId}.json");

    /// <summary>Shows the draft, or without one the game's own layout.</summary>
    /// <exception cref="FormatException">The draft is no layout.</exception>
    public void Preview()
    {
        StopRoutine(loading);
        Target?.SceneObject.Destroy();
        Target = null;
        string text = File.Exists(DraftFile) ? File.ReadAllText(DraftFile) : EpisodeLayouts.Read()[EpisodeId - 1];
        loading = StartRoutine(PreviewRoutine(EpisodeData.Deserialize(text)));
    }

    /// <summary>A player's progress would hide most of an episode, and what moves by itself would be saved half-way.</summary>
    private static void Expose(SceneObject episode)
    {
        episode.GetComponentInChildren<EpisodeBackgroundConfigurator>()!.MaterialSwapper.Swap(false);
        episode.GetComponentInChildren<EpisodeCloudsConfigurator>(includeInactive: true)!.Cover();
        foreach (var part in episode.GetComponentsInChildren<Component>(includeInactive: true))
            if (part is CloudDrift or PinPop or LevelPinConfigurator or EpisodeLockConfigurator) part.Enabled = false;
        foreach (var pin in episode.GetComponentsInChildren<LevelPinConfigurator>(includeInactive: true))
        {
            var look = pin.GetComponentInChildren<MapPinHolder>()!;
            look.Locked(locked: false, active: false);
            look.ShowNightmare(enabled: false, completed: false);
            (look.LevelNumber.Text, pin.Transform.LocalScale) = (pin.Level.ToString(), Vector3.One);
        }
    }

    private IEnumerator PreviewRoutine(EpisodeData data)
    {
        var textures = EpisodeTextures.instance ??= new EpisodeTextures();
        if (!textures.IsMapLoaded(EpisodeId)) yield return textures.LoadMap(EpisodeId);
        var episode = EpisodeTemplate.Instantiate(Transform);
        MapEpisodeAsyncLoader.LayOut(episode, data, textures.GetMap(EpisodeId));
        Expose(episode);
        Target = episode.Transform;
    }
}
