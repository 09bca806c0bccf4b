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
    private bool isMoved;

    /// <summary>The game's own layout is shown, though there is another one.</summary>
    public bool HidesDraft { get; private set; }

    /// <summary>There is more than what was last saved.</summary>
    public bool HasUnsaved => File.Exists(UnsavedFile);

    /// <summary>Where the layout is saved. The game's own is never touched.</summary>
    public string DraftFile =>
        Path.Combine(Machine.Folders.PersistentData, "Game", "Map", "Episodes", $"Episode{EpisodeId}", $"Episode{EpisodeId}.json");

    /// <summary>What was moved and not saved lies beside what was.</summary>
    private string UnsavedFile => Path.ChangeExtension(DraftFile, ".unsaved.json");

    /// <param name="asShipped">Shows the game's own layout though there is a draft. That is a look only, until something is saved.</param>
    /// <exception cref="FormatException">The draft is no layout.</exception>
    public void Preview(bool asShipped = false)
    {
        StopRoutine(loading);
        Target?.SceneObject.Destroy();
        Target = null;
        string? draft = Array.Find([UnsavedFile, DraftFile], File.Exists);
        (isMoved, HidesDraft) = (false, asShipped && draft is not null);
        string text = asShipped || draft is null ? EpisodeLayouts.Read()[EpisodeId - 1] : File.ReadAllText(draft);
        loading = StartRoutine(PreviewRoutine(EpisodeData.Deserialize(text)));
    }

    public void Move(Transform thing, Vector3 place)
    {
        isMoved |= thing.Position != place;
        thing.Position = place;
    }

    /// <summary>What was moved is there again when the episode is next shown, and what was saved stays as it is.</summary>
    public void Keep()
    {
        if (isMoved) Write(UnsavedFile);
    }

    /// <summary>Goes back to what was last saved.</summary>
    public void Forget()
    {
        if (HasUnsaved) File.Delete(UnsavedFile);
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
