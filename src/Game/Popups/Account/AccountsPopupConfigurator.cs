/*
 * Fills the account popup from the AccountsPopup action: it shows the section of the login in use
 * and remembers which kind of removal fits. ShowConfirm later passes that kind on to the removal
 * question. While enabled it also listens for OnAccountRemove, and closes its popup when that is
 * raised.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells how the player is known, and leads to the removal of all that.</summary>
public sealed class AccountsPopupConfigurator : PopupConfigurator
{
    /// <summary>The sections of the two logins.</summary>
    public SceneObject? FB_Button, Apple_Button;

    /// <summary>For those who have neither.</summary>
    public SceneObject? NoAccount;

    public ShowPermanentRemovalConfirmPopup? RemovalConfirm;

    private AccountRemovalType RemovalType = AccountRemovalType.Devices;

    protected override bool CanConfigure => true;

    public void ShowConfirm()
    {
        if (RemovalConfirm is null) return;
        // The removal type goes into a copy, so the shared RemovalConfirm keeps its own.
        var question = DataAsset.Copy(RemovalConfirm);
        question.RemovalType = RemovalType;
        Actions.RunAction(question);
    }

    public void TrackFBDisconnect() => TrackingEvents.instance?.NetworkSocialLogout("facebook");

    public void TrackAppleDisconnect() => TrackingEvents.instance?.NetworkSocialLogout("apple");

    protected override void Configure(object? action)
    {
        // With another action, or none, the sections and the removal type stay as they were.
        if (action is not AccountsPopup accounts) return;
        FB_Button?.Active = accounts.ShowFacebook;
        Apple_Button?.Active = accounts.ShowApple;
        NoAccount?.Active = !accounts.ShowFacebook && !accounts.ShowApple;
        // Only an Apple login has a removal type of its own; Facebook and no login at all both use
        // Devices.
        RemovalType = accounts.ShowApple ? AccountRemovalType.Apple : AccountRemovalType.Devices;
        TrackingEvents.instance?.PopupNetworkAccounts(accounts.ShowApple ? "apple" : "facebook");
    }

    protected override void OnEnable() => PermanentRemovalConfirmPopupConfigurator.OnAccountRemove += AccountRemoved;

    protected override void OnDisable() => PermanentRemovalConfirmPopupConfigurator.OnAccountRemove -= AccountRemoved;

    private void AccountRemoved() => Actions.CloseThisPopup();
}
