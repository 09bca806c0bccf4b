using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    public static readonly LevelStart StartLevel = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        ReloadAction = new ReloadGame(),
    };

    /// <summary>Offers to play a level.</summary>
    public static readonly LevelPopup PlayLevel = new() { Popup = LevelPopups.Play };

    public static readonly LevelEnd EndLevel = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        // A lost level has no last show.
        CanShowPopups = true,
        OnSuccess = new LevelPopup { Popup = LevelPopups.Won },
        OnFailure = new LevelPopup { Popup = LevelPopups.Failed },
    };
}
