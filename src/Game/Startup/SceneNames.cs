namespace Noxa;

/// <summary>
/// The screens. Their names carry meaning: whatever contains <see cref="InGame"/> counts as part of a level, and the map's scene and its
/// root object are called alike.
/// </summary>
public static class SceneNames
{
    public const string Startup = "Startup";
    public const string StartScreen = "StartScreen";
    public const string Map = "MapRoot";
    public const string InGame = "InGame";
    public const string InGameNightmare = "InGameNightmare";
    public const string LevelEditor = "LevelEditor";
    public const string EpisodeEditor = "EpisodeEditor";
    public const string ElementPreviews = "ElementPreviews";
    public const string Loading = "Loading";
    public const string InGameLoading = "InGameLoading";
}
