using Noxa.Engine;
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>Friends, by clicks, against the development server and its social network.</summary>
public sealed class FriendsTests : IDisposable
{
    private const string Anna = "Anna Reed", Ben = "Ben Holm";
    private const int Start = 5;

    private SandboxGame sandbox = null!;

    private Rehearsal Game => sandbox.Game;

    private TestHost Host => sandbox.Host;

    private static string? Open => (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName;

    private NetworkBook Book => sandbox.Server.Use(realm => realm.Feature<SocialNetwork>().Book);

    public void Dispose() => sandbox.Dispose();

    [Fact]
    public void TwoPlayersSeeEachOtherAndOneBeatsAndPassesTheOther()
    {
        var ben = MeetAsTwo();
        Assert.Equal(new Level(Start), Host.Find($"Avatar{ben}").GetComponent<MapAvatar>()!.Level);
        sandbox.Server.Use(realm => realm.Account(ben.Id).Scores[Start - 1] = 40_000);
        Toplists.instance!.DebugResetLocal();

        Assert.Equal(["Ben", "Anna"], Win(Start - 1, 90_000));
        Assert.Equal(FriendPopups.Beaten, Open);
        Assert.Equal(["Anna", "Ben", "40,000"], new[] { "Player/Name", "Friend/Name", "Friend/Score" }.Select(TextOf));
        Host.Click("Share");
        Company.AnswerSheet(Game);
        Assert.Equal(new Posting("7001", "https://example.org/play?from=beaten", "7002"), Assert.Single(Book.Postings));
        Occasions.CloseAll(Game);

        Win(Start, 90_000);
        CloseUntil(FriendPopups.Passed);
        Host.Click("Tell");
        Company.AnswerSheet(Game);
        Assert.Equal("7002", Assert.Single(Book.Requests).To);
        CloseUntil(null);

        Occasions.Open(Game, new FriendBeaten { Popup = FriendPopups.Passed, FriendIds = [ben] });
        Game.Click("Story");
        Company.AnswerSheet(Game);
        Assert.Equal(new Posting("7001", "quillmeretales:pass", null), Book.Postings[^1]);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheHeartOnAFriendsPictureSendsOneLifeADay()
    {
        var ben = MeetAsTwo();
        var friend = Host.Find($"Avatar{ben}").GetComponent<MapAvatar>()!;
        Host.MoveTo(Camera.Main!.WorldToScreen(friend.Heart!.Transform.Position));
        friend.AvatarController.UnfoldGroup(friend.Level);
        Host.Wait(1.2);
        Host.Click(Camera.Main.WorldToScreen(friend.Heart.Transform.Position));
        Company.AnswerSheet(Game);

        Assert.Equal(("7002", false), (Assert.Single(Book.Requests).To, friend.Heart.SceneObject.Active));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void LivesAreAskedForSentAndArriveOnce()
    {
        MeetAsTwo();
        ((IPlayerState)Player.instance!).AddLives(-3, asExtraLives: false);
        Return("first");
        Game.Click("Lives/Plus", "AskFriends");
        Host.Click("Send");
        Company.AnswerSheet(Game);

        Return("ben");
        Assert.Equal((InboxPopup.Name, 5), (Open, Player.instance!.Lives));
        Host.Click("Accept");
        Company.AnswerSheet(Game);
        Assert.NotEqual(InboxPopup.Name, Open);

        Return("first");
        Assert.Equal((InboxPopup.Name, 3), (Open, Player.instance!.Lives));
        Host.Click("SendAll");
        Company.AnswerSheet(Game, "Cancel");
        Return("first");
        Assert.Equal((0, 3), (Requests.instance!.Count, Player.instance!.Lives));
        Assert.Empty(Book.Requests);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void ALifeThatTheServerAnnouncesLiesInTheInboxOnTheNextVisitToTheMap()
    {
        var ben = MeetAsTwo();
        ((IPlayerState)Player.instance!).AddLives(-3, asExtraLives: false);
        sandbox.Send((int)EventId.LifeReceiveFromFriend, $$"""{"ids":[{{ben}}]}""");
        Assert.Equal(1, Requests.instance!.Count);
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ToStartScreen));
        Game.WaitForRest();
        Game.Click("Play");
        Settle();
        Assert.Equal(InboxPopup.Name, Open);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void AWonLevelIsPostedAsAStoryWhereThatIsOffered()
    {
        sandbox = new SandboxGame(
            Scenario.Quiet, Start, new RunSetup { Settings = [JsonNode.NewObject(("sandbox.offers_stories", "1"))] });
        Connect(Anna);
        Win(Start, 90_000);
        Company.AnswerSheet(Game);
        Assert.Equal(new Posting("7001", "quillmeretales:complete", null), Assert.Single(Book.Postings));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void AnExpiredLoginAndALostServerLeaveAMessageAndAWorkingGame()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Host.Click("Logins/Connect");
        Company.AnswerSheet(Game, "Cancel");
        Assert.Equal(ConnectPopups.Failed, Open);
        Game.Click("OK");
        Connect(Anna);

        sandbox.Server.Control("expire");
        AskEverybody();
        Company.AnswerSheet(Game);
        Assert.Equal(InboxPopup.NotSent, Open);
        Game.Click("OK");
        AskEverybody();
        Game.Click("Inbox");
        Assert.Equal(5 + 6, Player.instance!.Lives);
        Game.Click("Close");

        sandbox.Server.Dispose();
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
    public void LoggingOutAndRemovingTheAccountLeaveNothingBehind()
    {
        Begin(Scenario.Shipped.Only("friends"));
        Connect(Anna);
        sandbox.Server.Control("mail", "friend=1&type=ASK");
        Game.Click("Inbox", "Close");
        Host.Find("Avatar6");

        Game.Click("Settings", "Network", "Disconnect");
        Assert.Equal(ConnectPopups.Connected, Open);
        CloseUntil(null);
        Assert.Equal((false, 0, 0), (Facebook.instance!.IsLoggedIn, Requests.instance!.Count, Book.Logins.Count));
        Assert.Equal([Player.instance!.Id], PlayerProfiles.instance!.AllProfiles);
        Assert.Throws<InvalidOperationException>(() => Host.Find("Avatar6"));

        Game.Click("Settings");
        Host.Click("Network");
        Company.AnswerSheet(Game, account: Anna);
        CloseUntil(ConnectPopups.Connected);
        Occasions.CloseAll(Game);
        Host.Find("Avatar6");
        Game.Click("Settings", "Account", "Remove");
        Host.Click("Row/Remove");
        Host.WaitUntil(() => Host.IsOver);
        Assert.False(Directory.Exists(PlayerAvatarsCache.TextureCachePath));
        Assert.DoesNotContain(sandbox.Server.Use(realm => realm.Accounts), account => account.Name == Anna);
        sandbox.Open();
        Assert.Equal((false, 1), (Facebook.instance!.IsLoggedIn, PlayerProgress.instance!.CurrentLevel.ToInt()));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheSecondSignInBringsTheProgressToAnotherDeviceUntilItIsWithdrawn()
    {
        Begin(Scenario.Quiet);
        foreach (string device in (string[])["first", "second"])
        {
            sandbox.Open(device);
            Host.Click("Logins/SignIn");
            Company.AnswerSheet(Game, account: Anna);
            Assert.Equal((ConnectPopups.SignedIn, Start), (Open, PlayerProgress.instance!.CurrentLevel.ToInt()));
        }
        sandbox.Open("second");
        Assert.True(AppleSignIn.instance!.IsLoggedIn);
        sandbox.Server.Control("revoke");
        sandbox.Open("second");
        Assert.False(AppleSignIn.instance!.IsLoggedIn);
        Assert.Equal(ErrorCause.NoError, sandbox.Synchronize());
    }

    [Fact]
    public void ConnectingAndInvitingAreRewardedAndTheMapCountsTheGold()
    {
        Begin(Scenario.Shipped.Only("friends", "connectWelcome")
            .With("""{"invitation":{"rewards":[{"id":106,"amount":30},{"id":80,"amount":6},{"id":80,"amount":4}]}}"""));
        int gold = Player.instance!.Gold;
        Connect(Anna, closesPopups: false);
        CloseUntil(FriendListPopups.Send);
        Game.Click("All", "Ida Larkspur");
        Host.Click("Send");
        Company.AnswerSheet(Game);
        Assert.Equal("9003", Assert.Single(Book.Requests).From);
        CloseUntil(null);
        Game.Click("Map/Play", "Invite", "Copy");
        Assert.Equal(InvitePopups.Copied, Open);

        sandbox.Open("guest");
        InviteController.instance!.SetId(new PlayerId(long.Parse(Clipboard.Text.Split('=')[^1])));
        sandbox.Open("guest");
        Return("first");
        CloseUntil(InvitePopups.Reward);
        Game.Click("Take");
        CloseUntil(null);
        Host.Wait(5);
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
    public void WithoutANetworkNothingOfItIsShown()
    {
        sandbox = new SandboxGame(Scenario.Quiet, Start, new RunSetup { Settings = [JsonNode.NewObject(("facebook.graph_url", ""))] });
        void IsMissing(string name) => Assert.Throws<InvalidOperationException>(() => Host.Find(name));
        IsMissing("Logins");
        Game.Click("Play");
        CloseUntil(null);
        IsMissing("Inbox");
        (FlowAction Popup, string Control)[] places =
        [
            (ActionTemplates.ShowSettings, "Logins"), (ActionTemplates.ShowNoLives, "AskFriends"),
            (Occasions.Make("Play"), "Toplist/Friends"),
            (Occasions.Make("EpisodeDone"), "Story"),
        ];
        foreach (var (popup, control) in places)
        {
            Occasions.Open(Game, popup);
            Settle();
            IsMissing(control);
            Occasions.CloseAll(Game);
        }
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void FiveHundredFriendsAreAllReachedWithAFewRows()
    {
        var friends = Enumerable.Range(1, 500)
            .Select(i => $$"""{"id":{{i}},"name":"F{{i}} Ёж","socialId":"9{{i}}0","level":{{6 + i % 30}}}""");
        Begin(Scenario.Quiet.With($$"""{"friends":[{{string.Join(',', friends)}}]}"""));
        Connect(Anna);
        Game.Click("Map/Play");
        var list = Host.Find<ScrollView>();
        HashSet<string> seen = [];
        for (int frames = 0; list.GetLastId() < 499; frames++)
        {
            Assert.True(frames < 2000);
            list.ScrollRect.HorizontalNormalizedPosition = 1;
            seen.UnionWith(ShownPlaces());
            Host.Step();
        }
        Assert.Equal((500, 9), (seen.Union(ShownPlaces()).Count(), list.Content.ChildCount));
        Game.Click("Panel/Close");

        Occasions.Open(Game, ActionTemplates.ShowAskForLives);
        Game.Click("All", "Search");
        Host.Type("f487 ёЖ");
        Game.Click("F487 Ёж");
        Assert.Equal([new PlayerId(487)], Host.Find<SearchableFriendsList>().GetSelected());
    }

    private void Begin(Scenario scenario) => sandbox = new SandboxGame(scenario, Start);

    /// <summary>Leaves Anna on her map.</summary>
    /// <returns>Ben, who plays on the device "ben".</returns>
    private PlayerId MeetAsTwo()
    {
        Begin(Scenario.Quiet);
        sandbox.Open("ben", Start);
        Connect(Ben);
        var ben = Player.instance!.Id;
        sandbox.Open();
        Connect(Anna);
        return ben;
    }

    /// <summary>From the start screen to the map.</summary>
    private void Connect(string account, bool closesPopups = true)
    {
        Host.Click("Logins/Connect");
        Company.AnswerSheet(Game, account: account);
        Assert.Equal(ConnectPopups.Connected, Open);
        Game.Click("OK", "Play");
        if (closesPopups) CloseUntil(null);
    }

    private void Return(string device)
    {
        sandbox.Open(device);
        Game.Click("Play");
        Settle();
        if (Open == LevelStartPopup.Name) Game.Click("Panel/Close");
    }

    private void Settle()
    {
        Host.Wait(2);
        Game.WaitForRest();
    }

    private void CloseUntil(string? popup)
    {
        List<string?> seen = [];
        for (Settle(); Open != popup; Settle())
        {
            seen.Add(Open);
            Assert.True(Open is not null && seen.Count < 10, $"No {popup} came after {string.Join(", ", seen)}.");
            var close = PopupHost.instance!.SceneObject.GetComponentsInChildren<PopupPanel>().Last().Close;
            Host.PressKey(close is { SceneObject.Active: true } ? KeyCode.Escape : KeyCode.Return);
        }
    }

    /// <returns>Who stood in the level's top list before.</returns>
    private string[] Win(int level, int score)
    {
        var play = DataAsset.Copy(ActionTemplates.PlayLevel);
        play.Level = new Level(level);
        Occasions.Open(Game, play);
        Settle();
        string[] places = ShownPlaces();
        Game.Click("Panel/Play");
        Host.Find<GameBoardController>().DebugWinGame(score);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Settle();
        Assert.Equal("Anna", ShownPlaces()[0]);
        Game.Click("Continue");
        Settle();
        return places;
    }

    private string[] ShownPlaces() =>
        [.. Host.Find<ToplistConfigurator>().SceneObject.GetComponentsInChildren<ToplistEntryConfigurator>()
            .Select(place => place.PlayerName.Value)];

    private string TextOf(string path) => Host.Find(path).GetComponent<Text>()!.Value;
}
