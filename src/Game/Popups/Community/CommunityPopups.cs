/*
 * Builds the popups that invite players to a page, a group or a chat. All of them end in Suggest,
 * which lays out the pictures, the text and one button; External comes before it for those that a
 * web page could replace. The configurator is made first, because the button calls its method, and
 * the finished button goes back into its Button field so that it can be hidden when there is no
 * address.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Places outside the game where its players meet.</summary>
public static class CommunityPopups
{
    public const string Fanpage = "PopupFanpage";
    public const string Like = "PopupLike";
    public const string Group = "PopupGroup";
    public const string ChatBot = "PopupChatBot";
    public const string WebChatBot = "PopupChatBotWeb";

    [Scene(Fanpage)]
    public static PopupPanel BuildFanpage()
    {
        var configurator = new FanpageSuggestionPopupConfigurator();
        return Suggest("fanpage", Pictures.Interface.Gift, configurator, configurator.OpenUrlIfNotNull, out configurator.Button);
    }

    [Scene(Like)]
    public static PopupPanel BuildLike()
    {
        // Sharing and the check for a link must name the same place, hence one constant for both.
        const string Place = "like";
        var link = new ShareLinkButton { NoInternetAction = ActionTemplates.ShowNoInternet };
        var share = PictureButton(Pictures.Interface.Share, "story.share").Named("Share").Width(448)
            .With(link).Does(() => link.ShareLink(Place));
        // The two conditions sit on different widgets: the link is asked for the button, the login
        // for the column around it.
        return External("like", Pictures.Interface.Heart, new LikeSuggestionConfigurator())
            .Containing(Column(share.NeedsLink(Place)).NeedsLogin());
    }

    [Scene(Group)]
    public static PopupPanel BuildGroup() => External("group", Pictures.Interface.Team, new AddToGroupHTMLPopupConfigurator());

    [Scene(WebChatBot)]
    public static PopupPanel BuildWebChatBot() => External("chat_bot", Pictures.Interface.Chat, new ChatBotSuggestionConfigurator());

    [Scene(ChatBot)]
    public static PopupPanel BuildChatBot()
    {
        var configurator = new ChatBotSuggestionMobileConfigurator();
        return Suggest("chat_bot", Pictures.Interface.Chat, configurator, configurator.OpenURL, out configurator.Button);
    }

    private static PopupPanel External(string topic, string picture, ExternalLinkConfigurator configurator)
    {
        // The configurator and the popup must hold the same frame object, so it is made here and
        // passed to both.
        var frames = new Design.PopupFrameCustomizer { TotalFrames = 1 };
        configurator.Framer = frames;
        return Suggest(topic, picture, configurator, configurator.OpenURL, out configurator.Button).With(frames);
    }

    /// <summary>
    /// The topic is part of three text keys: "group" needs popup.community.group.header,
    /// .description and .button. A new topic needs all three.
    /// </summary>
    private static PopupPanel Suggest(string topic, string picture, PopupConfigurator configurator,
        System.Action open, out SceneObject? button)
    {
        // One click both opens the address and closes the popup.
        var visit = MainButton($"popup.community.{topic}.button", 48).Named("Visit").Size(448, 112).Does(open).ClosesPopup();
        button = visit.SceneObject;
        return Popup($"popup.community.{topic}.header",
                RewardPopups.Shine(Figure(Pictures.Characters.Guide, 240).At(Corner.Middle, -70, 0),
                    Picture(picture, 150).At(Corner.Middle, 130, -30).Turn(-10)),
                Explain($"popup.community.{topic}.description"), visit)
            .Closable().FilledBy(configurator);
    }
}
