/*
 * Plays through signing in, cancelling, expiry, disconnecting and removing the account, and checks
 * which popup appears and what is left afterwards. A test begins a sandbox with the scenario it
 * needs, clicks its way to the sign-in, answers the company's sheet and then compares `Open` with
 * the expected popup. `Sandbox.Server.Control` changes the server's side in the middle of a run.
 * `Host.Find` throws when a control is missing, so a bare call to it is a check as well.
 */
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>Signing in to the social network and out of it, by clicks, and what each brings.</summary>
public sealed class ConnectingTests : FriendsRun
{
    [Fact]
    public void AnExpiredLoginAndALostServerLeaveAMessageAndAWorkingGame()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Host.Click("Network/Connect");
        // A cancelled sheet must lead to the same message as a failed login, and the start screen
        // must then allow a second attempt.
        Company.AnswerSheet(Game, "Cancel");
        Assert.Equal(ConnectPopups.Failed, Open);
        Game.Click("OK");
        Connect(Anna);

        Sandbox.Server.Control("expire");
        AskEverybody();
        // The expired login brings a second sheet after the one that `AskEverybody` answers. Even
        // when it is accepted, the first request counts as not sent and has to be made again.
        Company.AnswerSheet(Game);
        Assert.Equal(InboxPopup.NotSent, Open);
        Game.Click("OK");
        AskEverybody();
        Game.Click("Inbox");
        // Five lives from the start and six that came in through the inbox, so the repeated
        // request has got through.
        Assert.Equal(5 + 6, Player.instance!.Lives);
        Game.Click("Close");

        // From here on no call is answered. Asking must end in a message, and a level must still
        // start.
        Sandbox.Server.Dispose();
        AskEverybody();
        Assert.Equal(InboxPopup.NotSent, Open);
        Game.Click("OK", "Map/Play", "Panel/Play");
        Host.WaitUntil(() => Game.Screen == SceneNames.InGame, 120);

        void AskEverybody()
        {
            Occasions.Open(Game, ActionTemplates.ShowAskForLives);
            Game.WaitForRest();
            Host.Click("Send");
            Company.AnswerSheet(Game);
        }
    }

    [Fact]
    public void WhoDoesNotSignInAgainPlaysOnWithTheServerButWithoutFriends()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Connect(Anna);
        var player = Player.instance!.Id;
        Sandbox.Server.Control("expire");
        Occasions.Open(Game, ActionTemplates.ShowAskForLives);
        Game.WaitForRest();
        Host.Click("Send");
        Company.AnswerSheet(Game);
        // The second sheet asks for a new login. Cancelling it gives up the network but not the
        // game's own session.
        Company.AnswerSheet(Game, "Cancel");
        CloseUntil(null);
        Assert.Equal(ErrorCause.NoError, Sandbox.Synchronize());
        Sandbox.Server.Control("logout");
        // The result is ignored, because this attempt runs into the ended session. The next one
        // has to succeed, with the same player as before.
        Sandbox.Synchronize();
        Assert.Equal(ErrorCause.NoError, Sandbox.Synchronize());
        Assert.Equal((false, player), (Facebook.instance!.IsLoggedIn, Player.instance.Id));
    }

    /// <summary>As in a hotel, where whatever is asked gets the same page.</summary>
    [Fact]
    public void ALoginPageInTheNetworksPlaceLeavesAMessage()
    {
        using var hotel = new Backend.TestServer { Answer = _ => new("<html>Welcome! Your room number, please?</html>") };
        Begin(Scenario.Quiet);
        // Starts the game again with the other server, whose replies are a web page whatever the
        // path.
        Sandbox.Open(server: hotel.Url);
        Host.Click("Network/Connect");
        Host.WaitUntil(() => Open == ConnectPopups.Failed, 20);
    }

    [Fact]
    public void LoggingOutAndRemovingTheAccountLeaveNothingBehind()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Connect(Anna);
        Sandbox.Server.Control("mail", "friend=1&type=ASK");
        Game.Click("Inbox", "Close");
        // Shows that the friend's avatar is on the map, which gives its absence after
        // disconnecting a meaning.
        Host.Find("Avatar6");

        Game.Click("Settings", "Network", "Disconnect");
        Assert.Equal(ConnectPopups.Connected, Open);
        CloseUntil(null);
        // The login is gone on both sides: the game is logged out with no requests left, and the
        // network's book holds no login.
        Assert.Equal((false, 0, 0), (Facebook.instance!.IsLoggedIn, Requests.instance!.Count, Book.Logins.Count));
        Assert.Equal([Player.instance!.Id], PlayerProfiles.instance!.AllProfiles);
        Assert.Throws<InvalidOperationException>(() => Host.Find("Avatar6"));

        Game.Click("Settings");
        Host.Click("Network");
        Company.AnswerSheet(Game, account: Anna);
        CloseUntil(ConnectPopups.Connected);
        Occasions.CloseAll(Game);
        // The friend returns with the new login, so the removal below again has something to clear
        // away.
        Host.Find("Avatar6");
        Game.Click("Settings", "Account", "Remove");
        Host.Click("Row/Remove");
        // Removing the account ends the game by itself, and the files and accounts are examined
        // after that.
        Host.WaitUntil(() => Host.IsOver);
        Assert.False(Directory.Exists(PlayerAvatarsCache.TextureCachePath));
        Assert.DoesNotContain(Sandbox.Server.Use(realm => realm.Accounts), account => account.Name == Anna);
        Sandbox.Open();
        // Level 1 instead of the `Start` that the device began with proves that the progress is
        // gone, too.
        Assert.Equal((false, 1), (Facebook.instance!.IsLoggedIn, PlayerProgress.instance!.CurrentLevel.ToInt()));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void WhoIsSignedInTwiceHearsWhatIsLeftToDeleteAndIsLedThere()
    {
        Begin(Scenario.Quiet);
        Game.Click("Play");
        CloseUntil(null);
        // Both ways of signing in end at the same account, so it has two logins to give up.
        foreach (string signIn in (string[])["SignIn", "Network"])
        {
            Game.Click("Settings");
            Host.Click(signIn);
            Company.AnswerSheet(Game, account: Anna);
            CloseUntil(null);
        }
        Game.Click("Settings", "Account", "Remove");
        Host.Click("Row/Remove");
        Settle();
        // The first removal leaves the other login, and the popup's button leads on to the page
        // where the same steps are repeated.
        Assert.Equal(AccountPopups.LoginLeft, Open);
        Game.Click("GoOn", "Remove");
        Host.Click("Row/Remove");
        Settle();
        // The system's own list of sign-ins is not the game's to change.
        Assert.Equal(AccountPopups.NotRevoked, Open);
        Host.Click("OK");
        Host.WaitUntil(() => Host.IsOver);
        Assert.DoesNotContain(Sandbox.Server.Use(realm => realm.Accounts), account => account.Name == Anna);
        Sandbox.Open();
        Assert.Equal(1, PlayerProgress.instance!.CurrentLevel.ToInt());
    }

    [Fact]
    public void TheSecondSignInBringsTheProgressToAnotherDeviceUntilItIsWithdrawn()
    {
        Begin(Scenario.Quiet);
        // The second device is opened without a level, so the `Start` it shows after signing in
        // has come from the account.
        foreach (string device in (string[])["first", "second"])
        {
            Sandbox.Open(device);
            Host.Click("Logins/SignIn");
            Company.AnswerSheet(Game, account: Anna);
            Assert.Equal((ConnectPopups.SignedIn, Start), (Open, PlayerProgress.instance!.CurrentLevel.ToInt()));
        }
        Sandbox.Open("second");
        Assert.True(AppleSignIn.instance!.IsLoggedIn);
        // The device learns of the withdrawal at its next start. It then counts as signed out but
        // can still synchronize.
        Sandbox.Server.Control("revoke");
        Sandbox.Open("second");
        Assert.False(AppleSignIn.instance!.IsLoggedIn);
        Assert.Equal(ErrorCause.NoError, Sandbox.Synchronize());
    }

    [Fact]
    public void WhoConnectsOnTheMapHearsOfItBeforeTheGift()
    {
        Begin(Scenario.Shipped.Only("friends", "connectWelcome"));
        Game.Click("Play");
        CloseUntil(null);
        Game.Click("Settings");
        Host.Click("Network");
        Company.AnswerSheet(Game, account: Anna);
        // Settles without closing anything. `CloseUntil` would also pass if the gift had come
        // first, and the order is the point here.
        Settle();
        Assert.Equal(ConnectPopups.Connected, Open);
        Game.Click("OK");
        CloseUntil(GiftPopups.Gift);
    }

    [Fact]
    public void TheGiftForConnectingComesAloneAndTheOfferToGreetFriendsWaitsForItsTurn()
    {
        Begin(Scenario.Shipped.Only("friends", "connectWelcome", "newsOneByOne"));
        // The popups stay, since closing them would throw away the gift that is checked next.
        Connect(Anna, closesPopups: false);
        CloseUntil(GiftPopups.Gift);
        Game.Click("Take");
        Settle();
        Assert.Equal(LevelStartPopup.Name, Open);
        Game.Click("Panel/Close");
        // The first of these levels brings a booster.
        foreach (var (level, news) in new[] { (Start, RewardPopups.ItemUnlocked), (Start + 1, FriendListPopups.Send) })
        {
            Win(level, 90_000);
            Assert.Equal(news, Open);
            Occasions.CloseAll(Game);
        }
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void ConnectingAndInvitingAreRewardedAndTheMapCountsTheGold()
    {
        Begin(Scenario.Shipped.Only("friends", "connectWelcome")
            .With("""{"invitation":{"rewards":[{"id":106,"amount":30},{"id":80,"amount":6},{"id":80,"amount":4}]}}"""));
        int gold = Player.instance!.Gold;
        Connect(Anna, closesPopups: false);
        CloseUntil(FriendListPopups.Send);
        // The toggle follows the rows: it goes off as soon as one friend is deselected and on
        // again when none is missing.
        var all = Host.Find("All").GetComponent<Toggle>()!;
        Game.Click("Ida Larkspur");
        Assert.False(all.IsOn);
        Game.Click("Ida Larkspur");
        Assert.True(all.IsOn);
        // With everybody selected, the first click clears the list and the second leaves one
        // friend.
        Game.Click("All", "Ida Larkspur");
        Host.Click("Send");
        Company.AnswerSheet(Game);
        // The sender is 9003, not Anna's 7001, so what lies in the book is the friend's answer.
        Assert.Equal("9003", Assert.Single(Book.Requests).From);
        CloseUntil(null);
        Game.Click("Map/Play", "Invite", "Copy");
        Assert.Equal(InvitePopups.Copied, Open);

        Sandbox.Open("guest");
        // The copied link ends in the id of the player who invites, so the text after the last
        // equals sign is that id. The guest's next start carries the invitation to the server.
        InviteController.instance!.SetId(new PlayerId(long.Parse(Clipboard.Text.Split('=')[^1])));
        Sandbox.Open("guest");
        Return("first");
        CloseUntil(InvitePopups.Reward);
        Game.Click("Take");
        CloseUntil(null);
        // Gives the counter on the map time to catch up with the balance before the two are
        // compared.
        Host.Wait(5);
        // The invitation's two entries with id 80 give 6 + 4 = 10, and 20 come from connecting.
        Assert.Equal(gold + 20 + 10, Player.instance!.Gold);
        Assert.Equal($"{Player.instance.Gold}", Host.Find<GoldCounter>().GetComponent<Text>()!.Value);
        Assert.True(Player.instance.IsImmortal);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void ConnectingFromAWonLevelLeadsOnToTheMapWhereAStoryCanBePosted()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Game.Click("Play");
        CloseUntil(null);
        Game.Click("Map/Play", "Panel/Play");
        Host.Find<GameBoardController>().DebugWinGame(9000);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Settle();
        // The sign-in starts on the result popup. When everything is closed, the player must
        // arrive on the map and not remain in the level.
        Host.Click("Offer/Connect");
        Company.AnswerSheet(Game);
        Assert.Equal(ConnectPopups.Connected, Open);
        CloseUntil(null);
        Assert.Equal(SceneNames.Map, Game.Screen);

        Occasions.Open(Game, "EpisodeDone");
        Game.Click("Story");
        Host.PressKey(KeyCode.Return);
        Settle();
        Assert.Equal(("quillmeretales:complete", null), (Assert.Single(Book.Postings).What, Open));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void WithoutANetworkOnlyTheSecondSignInIsShown()
    {
        // With no maker for its SDK, the game runs as if the network did not exist, while the
        // other sign-in stays.
        Begin(Scenario.Quiet, new RunSetup { Furnish = () => Facebook.MakeSdk = null });
        // Relies on `Find` throwing for a control that is not there.
        void IsMissing(string name) => Assert.Throws<InvalidOperationException>(() => Host.Find(name));
        IsMissing("Connect");
        Host.Find("SignIn");
        Game.Click("Play");
        CloseUntil(null);
        IsMissing("Inbox");
        (FlowAction Popup, string Control)[] places =
        [
            (ActionTemplates.ShowSettings, "Logins/Network"), (ActionTemplates.ShowNoLives, "AskFriends"),
            (Occasions.Make("Play"), "Toplist/Friends"),
            (Occasions.Make("EpisodeDone"), "Story"),
        ];
        foreach (var (popup, control) in places)
        {
            Occasions.Open(Game, popup);
            Settle();
            IsMissing(control);
            // The settings are the one place in the list that must still offer the second sign-in.
            if (popup == ActionTemplates.ShowSettings) Host.Find("SignIn");
            Occasions.CloseAll(Game);
        }
        Assert.Empty(Game.Errors);
    }
}
