/*
 * Holds the shared settings for showing and removing an account and for asking for a rating. They
 * are templates, so a copy is run and not the object itself.
 */
using Noxa.Ui;

namespace Noxa.StateFlow;

public static partial class ActionTemplates
{
    public static readonly AccountsPopup ShowAccount = new() { Popup = AccountPopups.Account, FollowsLogin = true };

    /// <summary>Asks whether the player really wants to lose everything.</summary>
    public static readonly ShowPermanentRemovalConfirmPopup ConfirmRemoval = new() { Popup = AccountPopups.Removal };

    /// <summary>
    /// RemovalType keeps its default here although LoadingStart branches on it, so whoever runs a
    /// copy sets it first.
    /// </summary>
    public static readonly PermanentlyRemove RemoveAccount = new()
    {
        LoadingScene = LoadingPopupScene.Name,
        QueueOnFailedAppleRevoke = new InteractivePopup { Popup = AccountPopups.NotRevoked },
        OnLoginLeft = new InteractivePopup { Popup = AccountPopups.LoginLeft },
    };

    public static readonly RateApp Rate = new() { LoadingScene = LoadingPopupScene.Name };

    /// <summary>Asks how the player likes the game.</summary>
    public static readonly InteractivePopup AskForRating = new() { Popup = RatingPopup.Name };
}
