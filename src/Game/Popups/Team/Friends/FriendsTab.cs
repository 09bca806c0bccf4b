/*
 * Builds the friends tab: a list of members above a row with the chest, the offer and the invite
 * button. It returns the configurator, whose Configure fills the list from the Entry template.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

internal static class FriendsTab
{
    private static readonly Template Entry = new("Friend", () =>
    {
        // Made first, because the row's layout and its configurator need the same text.
        var level = Say("popup.orvio_team_friends.level", Lettering.Caption with { Size = 26 }, "").Left().Size(380, 34);
        return TeamPopup.Member(new OrvioTeamFriendEntryConfigurator { ActualLevel = level.GetComponent<LocalizedText>()! }, 380, level)
            .SceneObject;
    });

    public static OrvioTeamFriendsConfigurator Build()
    {
        var chest = Figure(Pictures.Interface.Chest, 88);
        // The offer with a reward must stay first, since the configurator shows frame 1 for it and
        // frame 2 for the plain one.
        var tab = new OrvioTeamFriendsConfigurator
        {
            FriendsTemplate = Entry,
            OrvioChestIcon = chest.SceneObject,
            InviteSwitcher = Make<FrameSwitcher>("Offer").Fill()
                .Containing(Offer("popup.orvio_team_friends.invite_reward"), Offer("popup.orvio_team_friends.invite_plain")),
        };
        var invite = BlueButton(Say("popup.orvio_team_friends.invite", Lettering.OnBlue with { Size = 30 })).Size(184, 88).Invites();
        Column(16,
            TeamPopup.List(out tab.ContentHolder, out tab.Empty, Pictures.Interface.Team, "popup.orvio_team_friends.empty"),
            Row(12, chest, tab.InviteSwitcher, invite).Height(104).NeedsLink("invite")).Fill().With(tab);
        return tab;
    }

    private static Text Offer(string key) => Say(key, Lettering.Label with { Size = 26 }).Left().Wrap().Fill();
}
