namespace Noxa.StateFlow;

/// <summary>
/// The game's actions as they are set up by its designers. Never run one of these: copy it with <see cref="DataAsset.Copy"/>, or let an
/// <see cref="ActionHandler"/> do so.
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
}
