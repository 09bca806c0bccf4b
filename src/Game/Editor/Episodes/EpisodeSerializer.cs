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
    private bool isMoved, isShippedOne;

    /// <summary>What is shown differs from what a next start would show.</summary>
    public bool IsChanged => isMoved || (isShippedOne && File.Exists(DraftFile));

    /// <summary>Where the layout is written. The game's own is never touched.</summary>
    public string DraftFile =>
        Path.Combine(Machine.Folders.PersistentData, "Game", "Map", "Episodes", $"Episode{EpisodeId}", $"Episode{EpisodeId}.json");

    /// <param name="asShipped">Shows the game's own layout though there is a draft. That stays until the next save.</param>
    /// <exception cref="FormatException">The draft is no layout.</exception>
    public void Preview(bool asShipped = false)
    {
        StopRoutine(loading);
        Target?.SceneObject.Destroy();
        Target = null;
        (isMoved, isShippedOne) = (false, asShipped || !File.Exists(DraftFile));
        string text = isShippedOne ? EpisodeLayouts.Read()[EpisodeId - 1] : File.ReadAllText(DraftFile);
        loading = StartRoutine(PreviewRoutine(EpisodeData.Deserialize(text)));
    }

    public void Move(Transform thing, Vector3 place)
    {
        isMoved |= thing.Position != place;
        thing.Position = place;
    }

    /// <summary>The next start shows what is shown now. The game's own layout needs no draft.</summary>
    public void Keep()
    {
        if (isMoved) Serialize();
        else if (IsChanged) File.Delete(DraftFile);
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
