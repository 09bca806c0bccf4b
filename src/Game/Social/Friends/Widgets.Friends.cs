using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>What the screens with friends on them have in common.</summary>
public static partial class Widgets
{
    /// <summary>For the first four places.</summary>
    public static Sprite[] Crowns() =>
        [.. new[] { Pictures.Interface.Crown, Pictures.Interface.CrownSilver, Pictures.Interface.CrownBronze, Pictures.Interface.CrownBlue }
            .Select(Sprite)];

    /// <summary>Is not there in a build without a social network.</summary>
    public static T NeedsNetwork<T>(this T it) where T : Component => it.With(new DisableUntilFacebookInitIsReady());

    /// <summary>Is there only while the player is logged in at the social network.</summary>
    public static T NeedsLogin<T>(this T it) where T : Component =>
        it.With(new FacebookLoginActivator { ManagedObjects = [it.SceneObject] });

    /// <summary>Is not there in a build that has no link for the place.</summary>
    public static T NeedsLink<T>(this T it, string place) where T : Component => it.With(new NeedsShareLink { Place = place });

    /// <summary>A blue button with a picture before its word.</summary>
    public static Button PictureButton(string picture, string key, float size = 34) =>
        BlueButton(Picture(picture, 52), Say(key, Lettering.OnBlue with { Size = size })).Height(88);

    /// <summary>Somebody's name: whole where it fits, else cut. Set it through the shortener.</summary>
    public static Text PersonName(float width, out TextShortener shortener, float size = 34) =>
        Write("", Lettering.Label with { Size = size }).Named("Name").Size(width, size * 1.4f).With(shortener = new TextShortener());

    /// <summary>A line of a list of people: the picture, and whatever stands beside it.</summary>
    public static Image PersonRow(AvatarUI avatar, params ReadOnlySpan<Node> beside) =>
        Area(Sprite(Pictures.Interface.Rounded), Color.White)
            .Height(104).Containing(Row(16, avatar).Containing(beside).Fill((12, 0)));

    /// <summary>Stands in a list that has nothing to show.</summary>
    public static Stack Nobody(string picture, Text words) =>
        Column(16, Picture(picture, 140), words.Wrap().FillWidth()).Named("Empty").Align(Align.Center).Fill(40);

    /// <summary>Makes the button connect with the social network, and shows the gold that the first time brings.</summary>
    /// <param name="it">The button.</param>
    /// <param name="place">For the reports.</param>
    public static Button Connects(this Button it, string place)
    {
        var amount = Write("", Lettering.OnGold with { Size = 28 });
        var reward = Row(0, Picture(Pictures.Interface.GoldBar, 56), amount).Named("Reward").Hug().At(Corner.TopRight, -32, 0);
        var setup = ConnectSetup(place);
        (setup.RewardIndicator, setup.RewardCounter, setup.SetDefaultCounterText) = (reward.SceneObject, amount, true);
        return it.Named("Connect").Containing(reward).With(setup).Does(setup.QueueAction);
    }

    public static FacebookConnectSetup ConnectSetup(string place) =>
        new() { ActionToQueue = ActionTemplates.Connect, ActionName = place, OnSuccessSceneReload = ActionTemplates.ToMap };

    /// <summary>Makes the button invite friends, over the popup that is open.</summary>
    public static Button Invites(this Button it)
    {
        const string Place = "invite";
        var handler = new InviteHandler
        {
            RewardInvite = ActionTemplates.ShowInvite, FacebookInvite = ActionTemplates.InviteAtNetwork,
            LinkKey = Place, RunImmediately = true,
        };
        return it.Named("Invite").With(handler).Does(handler.InviteAction).NeedsLink(Place);
    }

    /// <summary>The ways to log in, side by side; each goes when the player has no use for it.</summary>
    public static Stack LoginButtons()
    {
        var setup = new AppleSignInSetup { ActionToQueue = ActionTemplates.SignIn };
        var connect = PictureButton(Pictures.Interface.Team, "connect.button").Width(320).Connects("start");
        var signIn = PictureButton(Pictures.Interface.Key, "connect.sign_in").Named("SignIn").Width(320)
            .With(setup).Does(setup.QueueAction);
        return Row(16, Row(connect).Named("Network").NeedsNetwork(), signIn).Named("Logins").Align(Align.Center)
            .With(new SocialButtonHider { FacebookConnectButton = connect.SceneObject, AppleConnectButton = signIn.SceneObject });
    }

    /// <summary>The same among the settings, where they are ticked and lead out again. They close their popup.</summary>
    public static Stack LoginOptions()
    {
        var network = new FacebookOptionButtonController
        {
            DisabledImage = Tick(), ConnectSetup = ConnectSetup("settings"), DisconnectAction = ActionTemplates.ShowAccount,
        };
        var system = new AppleOptionButtonController
        {
            DisabledImage = Tick(),
            ConnectSetup = new AppleSignInSetup { ActionToQueue = ActionTemplates.SignIn },
            DisconnectAction = new AccountsPopup { Popup = AccountPopups.Account, ShowApple = true },
        };
        return Row(16,
                PictureButton(Pictures.Interface.Team, "connect.friends").Named("Network").FillWidth().Containing(network.DisabledImage)
                    .With(network.ConnectSetup).With(network).Does(network.Click).ClosesPopup().NeedsNetwork(),
                PictureButton(Pictures.Interface.Key, "connect.account").Named("SignIn").FillWidth().Containing(system.DisabledImage)
                    .With(system.ConnectSetup).With(system).Does(system.Click).ClosesPopup())
            .Named("Logins").With(new DisableUntilFacebookInitIsReady { IsReplacedBySignIn = true });

        static Image Tick() => Picture(Pictures.Interface.Check, 48).Named("Connected").At(Corner.TopRight, -12, 8);
    }

    /// <summary>The map's way to what friends have sent.</summary>
    public static Button InboxButton()
    {
        var count = Write("", Lettering.Plain with { Size = 26 });
        var badge = Badge(count).Named("Count").At(Corner.TopRight, -10, 12);
        var way = new MapNotificationsButtonController
        {
            OnShowNotifications = ActionTemplates.ShowInbox, OnNotConnected = ActionTemplates.SuggestConnecting,
        };
        return RoundButton(Picture(Pictures.Interface.Mail, 60), 96).Named("Inbox").Containing(badge).With(way).Does(way.Open)
            .With(new FacebookRequestCounter { CounterHolder = badge.SceneObject, CounterText = count }).NeedsNetwork();
    }

    /// <summary>
    /// Leaves the popup of lives for the friends who could give one. The map follows, since the popup may lie over a lost level.
    /// </summary>
    public static Button AskFriendsButton()
    {
        var ask = new AskForLivesButtonController
        {
            OnAsk = ActionTemplates.ShowAskForLives, OnNotConnected = ActionTemplates.SuggestConnecting,
            OnNoInternet = ActionTemplates.ShowNoInternet,
        };
        return PictureButton(Pictures.Interface.Team, "popup.more_lives.ask").Named("AskFriends").With(ask).NeedsNetwork().Does(() =>
        {
            ask.Actions().CloseThisPopupAndQueueAction(ActionTemplates.ToMap);
            ask.AskForLives();
        });
    }

    /// <summary>Stands beside the button that leads on, and is hidden where nothing can be posted.</summary>
    public static StoryTick StoryChoice()
    {
        var tick = new StoryTick { Toggle = Switch().Named("Story") };
        Column(4, Say("story.tell", Lettering.Caption with { Size = 22 }).Wrap().FillWidth().Height(56), tick.Toggle)
            .Named("StoryChoice").Width(112).With(tick);
        return tick;
    }
}
