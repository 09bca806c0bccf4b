/*
 * Builds the popups for inviting friends: the ways to share a link, the rewards earned and the
 * notice about a copied link. The first two create their configurator before the layout, because
 * both need the same widgets. Rewards makes the slots and stores them in the configurator, which
 * puts in the icons and amounts when the popup is configured.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Bringing friends into the game, and the thanks for it.</summary>
public static class InvitePopups
{
    public const string Invite = "PopupInvite";
    public const string Reward = "PopupInviteReward";
    public const string Copied = "PopupLinkCopied";

    [Scene(Invite)]
    public static PopupPanel BuildInvite()
    {
        // A failed share is followed by the same action as a life that could not be sent.
        var configurator = new InviteFriendPopupConfigurator { OnShareFailed = ActionTemplates.SendLife.OnFailure };
        configurator.MessengerShareButton =
            PictureButton(Pictures.Interface.Chat, "popup.invite.messenger").Named("Messenger").Width(448)
                .Does(configurator.MessengerShare);
        configurator.FbShareButton =
            PictureButton(Pictures.Interface.Share, "story.share").Named("Share").Width(448).Does(configurator.FBShare).NeedsLogin();
        return Popup("popup.invite.header",
                Rewards(configurator), Explain("popup.invite.description"),
                Column(24,
                    configurator.MessengerShareButton, configurator.FbShareButton,
                    MainButton("popup.invite.copy", 44).Named("Copy").Size(448, 112).Does(configurator.Share))
                .NeedsLink(InviteController.LinkPlace))
            .Closable().FilledBy(configurator);
    }

    [Scene(Reward)]
    public static PopupPanel BuildReward()
    {
        var configurator = new InviteFriendRewardPopupConfigurator();
        // InviteFriendRewardPopupConfigurator sets GetReward for the close buttons, so the first
        // click on the button below lets the rewards fly, and the popup closes after that.
        return Popup("popup.invite_reward.header",
                Rewards(configurator).Sounding(Sounds.GiftOpen), Explain("popup.invite_reward.description"),
                MainButton("button.take").Named("Take").Size(448, 120).With(new CloseButtonConfigurator()))
            .FilledBy(configurator);
    }

    [Scene(Copied)]
    public static PopupPanel BuildCopied() =>
        Popup("popup.link_copied.header", Picture(Pictures.Interface.Mail, 180), Explain("popup.link_copied.description"), Okay());

    private static RectTransform Rewards(InviteRewardsConfigurator configurator)
    {
        // Two slots mean that at most two rewards are shown. They must be set before the row below
        // reads them.
        configurator.ConfigurableRewards = [Slot(), Slot()];
        return RewardPopups.Shine(Row(64,
            [.. configurator.ConfigurableRewards.Select(slot => (Node)slot.ItemSpawner)]).Fill(new Padding(0, 0, 0, 40)));
    }

    /// <summary>
    /// Makes an empty place for one reward. The spawner needs the holder to know where the icon
    /// goes, and the configurator writes the amount separately.
    /// </summary>
    private static InviteRewardsConfigurator.RewardData Slot()
    {
        var amount = Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = 56 }).Named("Amount").At(Corner.Bottom, 0, 28);
        var holder = Make<RectTransform>("Icon").Fill();
        var spawner = Make<ItemSpawner>("Reward").Size(160, 160).Containing(holder, amount);
        spawner.IconHolder = holder.SceneObject;
        return new(spawner, amount);
    }
}
