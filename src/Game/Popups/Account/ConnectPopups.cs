/*
 * Builds the popup that invites the player to log in and those that tell how it went. The
 * connected and signed-in popups share Outcome, which puts a welcome and a farewell picture into
 * one panel and gives its configurator the parts to switch between. Both therefore serve for
 * logging out too, with the Disconnected keys. The failure popup has fixed content and no
 * configurator.
 */
using Noxa.Assets;
using Noxa.Design;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Why to log in, and how it went.</summary>
public static class ConnectPopups
{
    public const string PlayWithFriends = "PopupPlayWithFriends";
    public const string Connected = "PopupConnected";
    public const string SignedIn = "PopupSignedIn";
    public const string Failed = "PopupConnectFailed";

    [Scene(PlayWithFriends)]
    public static PopupPanel BuildPlayWithFriends()
    {
        // Kept in a variable because it is used twice: as a row of the panel, and for its
        // LocalizedText, which the configurator gets as RewardText.
        var reward = Say("popup.play_with_friends.reward", Lettering.Label with { Size = 34, Color = Palette.Score }, "")
            .Named("Promise").FillWidth();
        return Popup("popup.play_with_friends.header",
                Company(), Explain("popup.play_with_friends.description"), reward,
                MainButton("connect.button", 48).Size(448, 112).Connects("play_with_friends").ClosesPopup())
            .Closable().FilledBy(new PlayWithFriendsPopupConfigurator { RewardText = reward.GetComponent<LocalizedText>() });
    }

    [Scene(Connected)]
    public static PopupPanel BuildConnected() => Outcome(Company(), new FacebookConnectedPopupConfigurator
    {
        ConnectedHeaderKey = "popup.connected.header", ConnectedDescriptionKey = "popup.connected.description",
        DisconnectedHeaderKey = "popup.disconnected.header", DisconnectedDescriptionKey = "popup.disconnected.description",
    });

    [Scene(SignedIn)]
    public static PopupPanel BuildSignedIn() =>
        Outcome(RewardPopups.Shine(Picture(Pictures.Interface.Key, 180)), new AppleConnectedPopupConfigurator
        {
            ConnectedHeaderKey = "popup.signed_in.header", ConnectedDescriptionKey = "popup.signed_in.description",
            DisconnectedHeaderKey = "popup.signed_out.header", DisconnectedDescriptionKey = "popup.signed_out.description",
        });

    [Scene(Failed)]
    public static PopupPanel BuildFailed() =>
        Popup("popup.connect_failed.header", Picture(Pictures.Interface.CloudSad, 220),
            Explain("popup.connect_failed.description"), Okay());

    /// <summary>
    /// The panel is built for the connected case, with the Connected texts and the farewell asleep.
    /// The Disconnected keys aren't read here; they stay in the configurator.
    /// </summary>
    private static PopupPanel Outcome(Component welcome, BaseConnectedPopupConfigurator configurator)
    {
        var (farewell, description) = (Figure(Pictures.Characters.Guide, 240).Asleep(), Explain(configurator.ConnectedDescriptionKey));
        // The panel has to be built before the next step, which takes its Title for the
        // configurator.
        var panel = Popup(configurator.ConnectedHeaderKey, welcome, farewell, description, Okay());
        (configurator.Header, configurator.Description) = (panel.Title, description.GetComponent<LocalizedText>());
        // The two entries carry opposite flags, so the welcome and the farewell take turns and
        // don't show together.
        configurator.FrameSwitcher =
            new PopupFrameCustomizer { Customs = [new(welcome.SceneObject, true, false), new(farewell.SceneObject, false, true)] };
        // The switcher is attached to the panel as well as held by the configurator, so both refer
        // to the same one.
        return panel.With(configurator.FrameSwitcher).FilledBy(configurator);
    }

    /// <summary>
    /// Makes new figures at each call, so the invitation and the connected popup have their own.
    /// The fox and the hamster stand 150 to either side of the middle.
    /// </summary>
    private static RectTransform Company() => RewardPopups.Shine(
        Figure(Pictures.Elements.FoxLarge, 190).At(Corner.Middle, -150, 20),
        Figure(Pictures.Elements.HamsterLarge, 190).At(Corner.Middle, 150, 20),
        Figure(Pictures.Board.PillowRedLarge, 170).At(Corner.Middle, 0, 40),
        Picture(Pictures.Interface.Heart, 80).At(Corner.Middle, 0, -84));
}
