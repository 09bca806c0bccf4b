namespace Noxa.StateFlow;

/// <summary>
/// The game's actions as they are set up by its designers. Never run one of these: copy it with <see cref="DataAsset.Copy"/>, or let an
/// <see cref="ActionHandler"/> do so. Each area adds its own in a file of its own.
/// </summary>
public static partial class ActionTemplates
{
    public static readonly SwitchToStartScreen ToStartScreen = new()
    {
        TargetScene = SceneNames.StartScreen,
        LoadingScene = SceneNames.Loading,
    };

    public static readonly SwitchToMap ToMap = new()
    {
        TargetScene = SceneNames.Map,
        LoadingScene = SceneNames.Loading,
        InGameLoadingScene = SceneNames.InGameLoading,
    };

    public static readonly SwitchToGame ToGame = new()
    {
        TargetScene = SceneNames.InGame,
        TargetNightmareScene = SceneNames.InGameNightmare,
        LoadingScene = SceneNames.InGameLoading,
    };

    /// <summary>For the designers' build, which brings the editor's scene along.</summary>
    public static readonly SwitchToLevelEditor ToLevelEditor =
        new() { TargetScene = SceneNames.LevelEditor, LoadingScene = SceneNames.Loading };

    public static readonly SwitchToLevelEditor ToEpisodeEditor = new()
    {
        TargetScene = SceneNames.EpisodeEditor,
        LoadingScene = SceneNames.Loading,
    };

    public static readonly SwitchToLevelEditor ToElementPreviews = new()
    {
        TargetScene = SceneNames.ElementPreviews,
        LoadingScene = SceneNames.Loading,
    };

    public static readonly SwitchToGameFromEditor ToGameFromEditor = new()
    {
        TargetScene = SceneNames.InGame,
        TargetNightmareScene = SceneNames.InGameNightmare,
        LoadingScene = SceneNames.InGameLoading,
    };

    /// <summary>From the start screen on. Its loading scenes are those of the switches that follow, which take them away.</summary>
    public static readonly MobileStart Play = new()
    {
        LoadingScene = SceneNames.Loading,
        InGameLoadingScene = SceneNames.InGameLoading,
    };

    /// <summary>Templates lead to one another, also in circles: they are joined when all of them are there.</summary>
    static ActionTemplates()
    {
        ToMap.EventToActionMap = MapEvents();
        ToGame.BundleMapping = ToGameFromEditor.BundleMapping = BundleToElement.ReadShipped();
        (Play.ShowMap, Play.StartGameLevel) = (ToMap, ToGame);
        (StartLevel.OnSuccess, StartLevel.OnFailure, StartLevel.OnError) = (ToGame, ShowNoLives, ShowError);
        (EndLevel.OnError, EndLevel.ReturnToLevelEditor, AfterLoss.OnSwitchToMap) = (ShowError, ToLevelEditor, ToMap);
        RemoveAccount.OnFailure = ShowError;
        JoinPurchases();
        JoinAds();
        JoinFeatures();
        JoinFriends();
    }
}
