/*
 * Builds the popups about the player's account: the account itself, its permanent removal, and two
 * notices. The builders lay out the widgets and hang handlers and flow actions on the buttons,
 * while the configurators given to FilledBy supply what depends on the player. The account popup
 * leads on to the removal question through ShowConfirm, and the login notice leads back to the
 * account popup.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>How the game knows the player, and how it forgets them.</summary>
public static class AccountPopups
{
    public const string Account = "PopupAccount";
    public const string Removal = "PopupAccountRemoval";
    public const string NotRevoked = "PopupAccountNotRevoked";
    public const string LoginLeft = "PopupAccountLoginLeft";

    /// <summary>Who plays without an account should know where their progress is.</summary>
    [Scene(Account)]
    public static PopupPanel BuildAccount()
    {
        // Made before the widgets because the buttons take its methods as handlers; the sections
        // are then stored in it so that it can switch them when the popup is filled.
        var configurator = new AccountsPopupConfigurator { RemovalConfirm = ActionTemplates.ConfirmRemoval };
        configurator.NoAccount = Explain("popup.account.description").SceneObject;
        configurator.FB_Button = Login("popup.account.connected", "Disconnect", configurator.TrackFBDisconnect, ActionTemplates.Disconnect);
        configurator.Apple_Button = Login("popup.account.signed_in", "SignOut", configurator.TrackAppleDisconnect, ActionTemplates.SignOut);
        return Popup("popup.account.header",
                Figure(Pictures.Characters.Guide, 220), configurator.NoAccount, configurator.FB_Button, configurator.Apple_Button,
                Write("", Lettering.Caption).Height(40).With(new VersionAndUserDisplayer()),
                PlainButton("popup.account.remove", 30).Named("Remove").Size(448, 88).Does(configurator.ShowConfirm), Okay())
            .Closable()
            .FilledBy(configurator);
    }

    /// <summary>Nothing is saved any more once everything is deleted, so the game ends with it.</summary>
    [Scene(NotRevoked)]
    public static PopupPanel BuildNotRevoked() => Popup("popup.account_not_revoked.header",
        Figure(Pictures.Characters.Guide, 220), Explain("popup.account_not_revoked.description").Height(192),
        Okay().Does(() =>
        {
            // The press ends the run only when the saved data is given up; without a current run
            // nothing is ended.
            if (SavedData.IsGivenUp) GameRun.Current?.End();
        }));

    /// <summary>The levels come back from this device as long as anybody is signed in.</summary>
    [Scene(LoginLeft)]
    public static PopupPanel BuildLoginLeft() => Popup("popup.account_login_left.header",
        Figure(Pictures.Characters.Guide, 220), Explain("popup.account_login_left.description").Height(192),
        MainButton("popup.account_login_left.go_on", 40).Named("GoOn").Size(448, 112)
            .With(new ButtonAction { ClosesPopup = true, Runs = ActionTemplates.ShowAccount })).Closable();

    /// <summary>
    /// Remove and Keep differ in more than their handlers: Keep reports a cancel and is told to
    /// close the popup, while Remove leaves what follows to the configurator, which holds
    /// RemoveAction for it.
    /// </summary>
    [Scene(Removal)]
    public static PopupPanel BuildRemoval()
    {
        var configurator = new PermanentRemovalConfirmPopupConfigurator { RemoveAction = ActionTemplates.RemoveAccount };
        var support = PlainButton("popup.account_removal.support", 30).Named("Support").Size(448, 88).Does(configurator.OpenUrl);
        configurator.SupportButton = support.SceneObject;
        var panel = Popup("popup.account_removal.header",
                Picture(Pictures.Interface.HeartBroken, 190), Explain("popup.account_removal.description"), support,
                Row(16,
                    PlainButton("popup.account_removal.remove").Named("Remove").Size(280, 96).Does(configurator.Remove)
                        .With(new OffLimitsToMonkeys()),
                    MainButton("popup.account_removal.keep", 40).Named("Keep").Size(280, 96).Does(configurator.TrackCancel).ClosesPopup())
                .Align(Align.Center)).Closable();
        // Leaving by the close button is reported as a cancel, just as Keep is. The button is
        // taken to exist because Closable was called above.
        panel.Close!.Does(configurator.TrackCancel);
        return panel.FilledBy(configurator);
    }

    /// <summary>
    /// A section starts asleep, and AccountsPopupConfigurator wakes it if its login is the one in
    /// use. Its button has two jobs: report sends the tracking event, and the ButtonAction closes
    /// the popup and runs the flow that logs out.
    /// </summary>
    private static SceneObject Login(string description, string name, System.Action report, FlowAction leave) => Column(24,
            Explain(description),
            PictureButton(Pictures.Interface.Exit, "popup.account.log_out").Named(name).Width(448).Does(report)
                .With(new ButtonAction { ClosesPopup = true, Runs = leave }))
        .Asleep().SceneObject;
}
