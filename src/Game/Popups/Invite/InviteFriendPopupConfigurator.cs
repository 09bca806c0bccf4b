/*
 * Passes on an invite link with the player's id by messenger, Facebook or the general share
 * dialog, and shows the rewards through its base class. The three ways are reported at different
 * moments: the messenger when sharing succeeds, Facebook when its answer says that it is done, and
 * the dialog as soon as it has been called.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Offers the ways to pass on a link that names the player as the inviter.</summary>
public sealed class InviteFriendPopupConfigurator : InviteRewardsConfigurator
{
    private const string Place = InviteController.LinkPlace;

    public Button? MessengerShareButton;
    public Button? FbShareButton;
    public FlowAction? OnShareFailed;

    private static string OwnId => $"{Player.instance?.Id}";

    public void MessengerShare()
    {
        if (NativeShare.instance?.Share<MessengerShare>("", Place, OwnId) == true) Report("messenger");
    }

    public void FBShare()
    {
        if (Facebook.instance is not { IsInitialized: true } network) return;
        // Stays locked until the answer comes, so a second click can't start another share.
        FbShareButton?.Interactable = false;
        network.LinkShare(Place, OwnId, answer =>
        {
            // A finished share is reported even if the popup has been closed meanwhile; what
            // follows touches the popup and needs it alive.
            if (answer.IsDone) Report("facebook");
            if (!this.IsAlive()) return;
            FbShareButton?.Interactable = true;
            if (answer.HasError) this.Run(OnShareFailed);
        });
    }

    public void Share()
    {
        if (NativeShare.instance is not { } share) return;
        share.ShareDialog(Texts.instance!.Get("share.invite.message"), Place, OwnId);
        Report("native");
    }

    protected override void Configure(object? action)
    {
        base.Configure(action);
        // A desktop has no messenger that takes links, and a button that can never be pressed only puzzles.
        bool hasMessenger = NativeShare.instance?.IsSharePossible<MessengerShare>() == true;
        MessengerShareButton?.Interactable = hasMessenger;
        MessengerShareButton?.SceneObject.Active = hasMessenger;
    }

    protected override void GiveUp()
    {
        base.GiveUp();
        InviteController.instance?.FailToOpenInvitePopup();
    }

    private static void Report(string mode) => TrackingEvents.instance?.RewardInvite(Place, mode);
}
