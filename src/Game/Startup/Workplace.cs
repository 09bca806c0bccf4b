namespace Noxa;

/// <summary>What a run is for. Only the game has terms, a login and a map.</summary>
public enum Workplace
{
    Game,
    LevelEditor,
    EpisodeEditor,

    /// <summary>Takes a picture of all that the editor offers, and ends.</summary>
    ElementPreviews,
}
