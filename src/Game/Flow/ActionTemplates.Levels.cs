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
    public static readonly LevelPopup PlayLevel = new() { Popup = LevelStartPopup.Name };

    /// <summary>Offers extra moves.</summary>
    public static readonly LevelOutOfMoves OfferMoves = new() { Popup = OutOfMovesPopup.Name };

    /// <summary>Goes where the player wants to go after a lost level.</summary>
    public static readonly QueueTryAgainAction AfterLoss = new() { OnTryAgain = PlayLevel };

    public static readonly LevelEnd EndLevel = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        // A lost level has no last show.
        CanShowPopups = true,
        OnSuccess = new LevelPopup { Popup = LevelResultPopups.Won },
        OnFailure = new LevelPopup { Popup = LevelResultPopups.Failed },
    };
}
