/*
 * Leads a newcomer, two members sharing a server, and groups of prepared friends through profile,
 * requests and weekly ranking. A test first fills the sandbox, directly or through Begin, because
 * the helpers and Dispose read it. Device names stand for players: Begin joins Anna on "first",
 * MeetAsTwo adds Ben on "ben" and goes back to Anna. Return reopens the game for a device and
 * clears the popups, so that the next click meets the bare map.
 */
using System.Numerics;
using Noxa.Gallery;
using Noxa.OrvioTeam;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>The team and the player's profile, by clicks, against the development server.</summary>
public sealed class TeamTests : IDisposable
{
    private const int Start = 14;

    /// <summary>
    /// The week tests count on these rewards: 10 gold for Anna in first place, 2 of product 3 for
    /// Ben in second. The two items give two ask buttons, one needing a single helper and the other
    /// three.
    /// </summary>
    private const string Rules = """
        {"refusedNames":["Rude"],"team":{"rewards":[{"id":80,"amount":10},{"id":3,"amount":2}]},
         "requests":{"items":[{"id":4,"amount":2,"required":1,"waitSeconds":900},{"id":102,"amount":3,"required":3,"waitSeconds":600}]}}
        """;

    private SandboxGame sandbox = null!;

    private Rehearsal Game => sandbox.Game;

    private TestHost Host => sandbox.Host;

    /// <summary>
    /// Null when the current action is no interactive popup or there is none, which the tests take
    /// as the bare map.
    /// </summary>
    private static string? Open => (Flow.instance!.CurrentAction as InteractivePopup)?.SceneName;

    private string Tab => Host.Find<OrvioTeamConfigurator>().CurrentTabName;

    private bool OwlSpeaks => Host.World.Scenes.Find(TutorialOverlay.Name) is not null;

    /// <summary>
    /// True while at least one element of the map's display carries a modifier, as it does between
    /// a prize's arrival and its being taken. False afterwards shows that nothing was left behind.
    /// </summary>
    private static bool HoldsBack =>
        Enum.GetValues<MapUiController.HudElementType>().Any(type => MapUiController.instance!.GetModifiers(type).Count > 0);

    public void Dispose()
    {
        // Copied first, as the game goes with the sandbox, and judged last, so that a failing
        // check can't keep the sandbox from being disposed.
        string[] errors = [.. Game.Errors];
        sandbox.Dispose();
        Assert.Empty(errors);
    }

    [Fact]
    public void ANewcomerChoosesNameAndPictureAndTheOtherSeesBoth()
    {
        sandbox = new SandboxGame(Scenario.Parse(Rules), Start);
        ToMap();
        Game.Click("Team", "Continue");
        Assert.False(Host.Find("SaveName").GetComponent<Button>()!.Interactable);
        // Too early, but no reason to stop writing.
        Host.PressKey(KeyCode.Return);
        // The blanks around the name must be gone in the account, which is later compared with
        // "Anna Reed".
        Host.Type("  Anna Reed ");
        Host.PressKey(KeyCode.Return);
        ListenToOwl();
        Game.Click("Portrait", "Grid/dog", "SavePicture", "OwnName");
        // Typed but not saved, so closing must drop it, while the picture saved just before stays.
        Host.Type("Abandoned");
        Game.Click("Close", "Continue");
        // Whoever asked for the team gets there.
        Assert.Equal(
            (TeamPopup.Name, "Anna Reed", "dog.png"), (Open, sandbox.Account(it => it.Name), sandbox.Account(it => it.Avatar)));
        Settle();
        Assert.Equal(["Anna Reed"], Ranking());
        Game.Click("Close", "SafeArea/MiniMap");
        // Exactly one episode of the map is the current one; there the player's picture shows and
        // the general avatar object is off.
        var here = Assert.Single(Host.Find<MiniMapPopupConfigurator>().SceneObject.GetComponentsInChildren<MiniMapEpisode>(),
            episode => episode.Current.Active);
        Assert.Equal((PlayerAvatars.instance!.Get(sandbox.Server.Url + "avatars/dog.png"), false),
            (here.OwnPicture.Sprite, here.AvatarObject.Active));

        Join("ben", "Ben");
        Game.Click("Team", "Tabs/Friends");
        var friend = Assert.Single(Rows<OrvioTeamFriendEntryConfigurator>());
        // Ben sees the last name cut to its initial: "Anna Reed" becomes "Anna R."
        Assert.Equal("Anna R.", friend.MemberName.GetComponent<Text>()!.Value);
        Assert.Same(PlayerAvatars.instance!.Get(sandbox.Server.Url + "avatars/dog.png"), friend.Avatar.AvatarImage!.Sprite);
    }

    [Fact]
    public void WhoJoinsWhileAnotherPlaysIsSoonInTheirWeek()
    {
        Begin(Scenario.Parse(Rules));
        // Speaks to the server directly, so Ben can join and win while Anna's game stays open. She
        // must learn of him without reopening.
        var ben = new Caller(sandbox.Server.Url, 'b');
        ben.Ask("api/profile", "name=Ben");
        ben.Win(1);
        sandbox.Play(Start);
        Host.WaitUntil(() => OrvioTeamManager.instance!.GetPlayersIdsSortedByWeeklyTotals(9).Contains(new PlayerId(ben.Id)), 20);
    }

    [Fact]
    public void WinningItsLevelOnTheBoardOpensTheTeamAndSaysSo()
    {
        // Winning this level is what unlocks the team: it is locked before the board and open
        // after the result.
        const int Last = 10;
        sandbox = new SandboxGame(Scenario.Parse(Rules), Last);
        ToMap();
        Assert.False(OrvioTeamManager.instance!.IsUnlocked());
        Game.Click("Map/Play", "Panel/Play");
        Host.Find<GameBoardController>().DebugWinGame(90_000);
        Host.WaitUntil(() => Open == LevelResultPopups.Won, 60);
        Game.Click("Continue");
        Settle();
        Assert.Equal((TeamInfoPopups.Benefits, true), (Open, OrvioTeamManager.instance.IsUnlocked()));
        ToRest();
        Game.Click("Team", "Continue");
        // A player without a profile is led there before seeing the team.
        Assert.Equal(ProfilePopup.Name, Open);
    }

    [Fact]
    public void ARefusedNameIsReplacedForANewcomerAndLeavesAMemberTheirs()
    {
        sandbox = new SandboxGame(Scenario.Parse(Rules), Start);
        ToMap();
        Game.Click("Team", "Continue");
        Host.Type("Rude");
        Game.Click("SaveName");
        ListenToOwl();
        // Read from the server's account, so the replacement is known to be saved and not just
        // shown.
        string given = sandbox.Account(it => it.Name)!;
        Assert.Matches("^[A-Z][a-z]+ (Pillow|Friend|Mate|Pal|Buddy)$", given);

        Game.Click("OwnName");
        // Setting the value replaces the whole text, so exactly the refused name is sent. This
        // time there is a name to keep, and no new one is made up.
        Host.Find<InputField>().Value = "Rude";
        Game.Click("SaveName");
        ListenToOwl();
        Assert.Equal(given, Host.Find("OwnName/Name").GetComponent<Text>()!.Value);
        Game.Click("Continue");
        Assert.Equal((TeamPopup.Name, given), (Open, sandbox.Account(it => it.Name)));
    }

    [Fact]
    public void WhatCannotBeSavedIsSaidAndChangesNothing()
    {
        Begin(Scenario.Parse(Rules));
        string? face = MyProfile.Instance!.GetAvatar();
        Host.Find<MapAvatar>().OnClickAvatar();
        Game.Click("Next");
        // Gone after the picture is chosen and before it is saved, so the save has nobody to
        // reach.
        sandbox.Server.Dispose();
        Game.Click("Continue");
        Host.WaitUntil(() => Open == NoticePopups.NoInternet, 120);
        Game.Click("OK");
        Assert.Equal((null, face), (Open, MyProfile.Instance.GetAvatar()));
        // Losing the server may leave errors that belong to this test; Dispose would fail on them.
        Game.Errors.Clear();
    }

    [Fact]
    public void TheNetworkBringsAProfileAndFriendsToSendLivesToAndTakesItsPictureAlong()
    {
        sandbox = new SandboxGame(Scenario.Shipped.Only("friends").With(Rules), Start);
        ToMap();
        Game.Click("Team");
        Host.Click("Connect");
        Company.AnswerSheet(Game);
        // Closes one popup after another until none follows. The profile must not be among them,
        // since the network has already brought name and picture.
        for (Settle(); Open is not null; Settle())
        {
            Assert.NotEqual(ProfilePopup.Name, Open);
            ((InteractivePopup)Flow.instance!.CurrentAction!).Close();
        }
        Assert.Equal((true, AvatarType.EXTERNAL), (MyProfile.Instance!.IsSetup(), MyProfile.Instance.GetAvatarType()));

        // Marked as done so that the owl doesn't come between the player and the button.
        Tutorials.instance!.SetDone(OrvioTeamConfigurator.FirstLaunchTutorial);
        Game.Click("Team");
        var heart = Host.Find("SendLife").GetComponent<Button>()!;
        Host.Click(heart.SceneObject);
        Company.AnswerSheet(Game);
        Assert.Equal((TeamPopup.Name, false), (Open, heart.Interactable));
        // The scenario's friends answer at once.
        Assert.Equal("9001", Assert.Single(sandbox.Server.Use(realm => realm.Feature<SocialNetwork>().Book.Requests)).From);

        string? name = MyProfile.Instance.GetName();
        Game.Click("Panel/Close", "Settings", "Network", "Disconnect");
        Settle();
        // Disconnecting keeps the name but turns the picture from the network's into one of the
        // server's own, whose address ends with the account's avatar.
        Assert.Equal((name, AvatarType.CUSTOM), (MyProfile.Instance.GetName(), MyProfile.Instance.GetAvatarType()));
        Assert.EndsWith(sandbox.Account(it => it.Avatar)!, MyProfile.Instance.GetAvatar());
    }

    [Fact]
    public void ItemsAreAskedForHelpedWithAndCollectedOnce()
    {
        // Leaves Anna's game open. Four lives are then taken away to make room for those she
        // collects at the end.
        MeetAsTwo();
        ((IPlayerState)Player.instance!).AddLives(-4, asExtraLives: false);
        Game.Click("Team", "Tabs/Requests");
        foreach (var ask in Rows<OrvioTeamAskButtonConfigurator>()) Press(ask.Button);
        // The waits are 900 and 600 seconds, so even the shorter one still has more than 500 left
        // after the clicks.
        Assert.All(Rows<OrvioTeamAskButtonConfigurator>(), ask => Assert.True(!ask.Button.Interactable && ask.Counter.GetTimeLeft() > 500));
        Assert.Equal([false, false], Rows<OrvioTeamRequestEntryConfigurator>().Select(row => row.ActionButton.Interactable));

        Return("ben");
        Assert.Equal("2", Host.Find("Team/Count").GetComponentInChildren<Text>()!.Value);
        Game.Click("Team", "Tabs/Requests");
        // The rows are looked up anew for each help, because a request that was helped with leaves
        // the list. After two, it is empty.
        for (int helped = 0; helped < 2; helped++)
            Press(Rows<OrvioTeamRequestEntryConfigurator>().First(row => row.ActionButton.Interactable).ActionButton);
        Assert.NotNull(Host.Find("Empty"));

        Return("first");
        Game.Click("Team", "Tabs/Requests");
        // Only one of the two can be collected yet. The lives still lack helpers, so their row
        // stays and its button is off.
        foreach (var row in Rows<OrvioTeamRequestEntryConfigurator>()) Press(row.ActionButton);
        var lives = Assert.Single(Rows<OrvioTeamRequestEntryConfigurator>()).ActionButton;
        Assert.False(lives.Interactable);
        // A third player helps directly at the server; the next call fetches the list, so that the
        // open game learns of it and the button comes on.
        new Caller(sandbox.Server.Url, 'c').Ask("api/request", $"code=4&itemId={ProductId.ExtraEnergy.Id}&userId={Player.instance!.Id}");
        sandbox.Ask((session, answer) => session.RequestCenter(false, ProductId.Invalid, 0, (id, result, _, _) => answer(id, result)));
        Press(lives);
        Game.Click("Panel/Close");
        Settle();
        Assert.Equal((2, 3, false), (PlayerInventory.instance!.GetItemAmount(ProductId.Amulet), Player.instance!.Lives, HoldsBack));

        // Reopening reads the state anew: still 2 and nothing ready means that the collected items
        // were neither lost nor paid twice.
        Return("first");
        Assert.Equal((2, 0),
            (PlayerInventory.instance!.GetItemAmount(ProductId.Amulet), OrvioTeamManager.instance!.GetReadyPlayerRequests()));
    }

    [Fact]
    public void AWeekEndsAndPaysEachTheirOwn()
    {
        MeetAsTwo();
        // Anna wins two levels and Ben one, which puts her first.
        sandbox.Play(Start);
        sandbox.Play(Start + 1);
        Return("ben");
        sandbox.Play(Start);
        // Read from Ben but used for both, so it relies on the two owning the same gold and items
        // here.
        var (gold, balls) = Belongings();
        // Seven days of 86,400 seconds, enough to end the week.
        sandbox.Server.Control("clock", "seconds=604800");

        // Opened by hand and not with Return, which would close the news and take the prize before
        // they are checked.
        sandbox.Open("first");
        Game.Click("Play");
        Settle();
        Assert.Equal((OrvioTeamConfigurator.News, true), (Tab, HoldsBack));
        Assert.Equal(["Anna", "Ben"], Rows<OrvioTeamNewsEntryConfigurator>().Take(2).Select(NameOf));
        Game.Click("Panel/Close", "Take");
        ToRest();
        Assert.Equal(((gold + 10, balls), false), (Belongings(), HoldsBack));

        Return("ben");
        Assert.Equal(((gold, balls + 2), false), (Belongings(), HoldsBack));
        // A second visit must not pay again.
        Return("ben");
        Assert.Equal((gold, balls + 2), Belongings());

        static (int, int) Belongings() => (Player.instance!.Gold, PlayerInventory.instance!.GetItemAmount(new ProductId(3)));
    }

    [Fact]
    public void AWeekThatEndsBeforeThePlayersEyesMakesWayForItsResults()
    {
        MeetAsTwo();
        sandbox.Play(Start);
        Return("first");
        Game.Click("Team");
        Settle();
        Assert.Equal(OrvioTeamConfigurator.Weekly, Tab);
        sandbox.Server.Control("clock", "seconds=604800");
        // The game's clock goes along with the server's, because here the week has to end while
        // the popup is open.
        Host.Clock.UtcNow += TimeSpan.FromDays(7);
        // The check inside runs at each look, so a counter that shows the gold too early fails at
        // once. Afterwards the player already owns 10 while the counter still held 0.
        Host.WaitUntil(() =>
        {
            // The prize comes before its news can be shown.
            Assert.Equal("0", Host.Find<GoldCounter>().GetComponent<Text>()!.Value);
            return HoldsBack;
        }, 60);
        Assert.Equal(10, Player.instance!.Gold);
        Settle();
        Assert.Equal(OrvioTeamConfigurator.News, Tab);
        // A new week is running: at least a second is left, and no more than a full week.
        Assert.InRange(OrvioTeamManager.instance!.WeekEndsInSeconds, 1, TimePeriod.Week);
    }

    [Fact]
    public void AllAreHelpedOnceAlsoWhenThePopupIsClosed()
    {
        // Of 15 requests 3 keep their own rows and the other 12 share one, hence 12 calls in the
        // end and friends 1, 2 and 3 left over.
        Begin(Teammates.Team(15));
        Game.Click("Team", "Tabs/Requests");
        Assert.Equal(3, Rows<OrvioTeamRequestEntryConfigurator>().Length);
        var all = Assert.Single(Rows<OrvioTeamSuperRequestEntryConfigurator>());
        Host.Click(all.ActionButton.SceneObject);
        // Three helps are out by now, so the popup is closed in the midst of the work and the rest
        // must go on without it.
        Host.WaitUntil(() => CountHelps() > 2);
        Assert.Same(all, Assert.Single(Rows<OrvioTeamSuperRequestEntryConfigurator>()));
        Assert.False(all.ActionButton.Interactable);
        Host.Click("Panel/Close");
        Host.Wait(3);
        Assert.Equal(12, CountHelps());
        Return("first");
        Assert.Equal([1, 2, 3], OrvioTeamManager.instance!.GetAllFriendsRequests().Select(request => request.FriendId.Id));

        int CountHelps() => sandbox.Calls.Count(call => call.EndsWith("/api/request", StringComparison.Ordinal));
    }

    [Fact]
    public void WhatNobodyHasHeardCanBeAskedForAgain()
    {
        Begin(Teammates.Team(3));
        Game.Click("Team", "Tabs/Requests");
        var ask = Rows<OrvioTeamAskButtonConfigurator>()[0].Button;
        // The $ ends the pattern, so that api/requestCenter, which begins alike, isn't refused as
        // well.
        sandbox.Server.Control("trouble", "path=api/request$&seconds=9999&status=418");
        Press(ask);
        // A refused request must leave no trace: the button is ready again and nothing is listed.
        Assert.Equal((true, 0), (ask.Interactable, OrvioTeamManager.instance!.GetAllPlayerRequests().Count));
        sandbox.Server.Control("trouble", "seconds=0");
        Press(ask);
        Assert.Equal((false, 1), (ask.Interactable, OrvioTeamManager.instance.GetAllPlayerRequests().Count));
    }

    [Fact]
    public void AButtonHeldWhileTheListComesStillHelps()
    {
        Begin(Teammates.Team(3));
        Game.Click("Team", "Tabs/Requests");
        foreach (var ask in Rows<OrvioTeamAskButtonConfigurator>()) Press(ask.Button);
        // Kept as an array, so that the same rows are compared before and after the list comes.
        var friends = Rows<OrvioTeamRequestEntryConfigurator>().Where(row => !row.IsPlayerRequest).ToArray();
        var places = friends.Select(row => row.Transform.SiblingIndex).ToArray();
        int lists = 0;
        OrvioTeamManager.instance!.OnRequestsReceived += () => lists++;
        Host.Click(friends[0].ActionButton.SceneObject);
        // Pressed and not yet released. A list that arrives meanwhile must not move the rows, or
        // the release would miss its button.
        Host.PressOn(friends[1].ActionButton.SceneObject);
        Host.WaitUntil(() => lists > 0);
        Assert.Equal(places, friends.Select(row => row.Transform.SiblingIndex));
        Host.Release();
        Settle();
        // Three friends asked and two were helped, one by a click and one by the release.
        Assert.Single(OrvioTeamManager.instance!.GetAllFriendsRequests());
    }

    [Fact]
    public void WhoAsksWhileThePlayerCollectsIsSeenAfterwards()
    {
        Begin(Teammates.Team(3));
        Game.Click("Team", "Tabs/Requests");
        Press(Rows<OrvioTeamAskButtonConfigurator>()[0].Button);
        for (int friend = 1; friend <= 3; friend++) sandbox.Server.Control("help", $"friend={friend}");
        // Fetches the three helps, so the player's row can be collected. Friend 1 asks again only
        // after this, unknown to the game until the collecting brings news.
        sandbox.Ask((session, answer) => session.RequestCenter(false, ProductId.Invalid, 0, (id, result, _, _) => answer(id, result)));
        sandbox.Server.Control("ask", "friend=1&item=102");
        Press(Rows<OrvioTeamRequestEntryConfigurator>().Single(row => row.IsPlayerRequest).ActionButton);
        // Three requests from the start and the new one make 4; the player's own row is gone, so
        // there are 4 rows too.
        Assert.Equal(4, OrvioTeamManager.instance!.GetAllFriendsRequests().Count);
        Assert.Equal(4, Rows<OrvioTeamRequestEntryConfigurator>().Length);
    }

    [Fact]
    public void ThePlayerClimbsOnceAndALongListScrollsWithFewRows()
    {
        Begin(Teammates.Team(60));
        // Friend 1 has 120 points, friend 2 has 118, and so on down to 2 for friend 60. The
        // player's 25 lie below friend 48 with 26 and above friend 49 with 24, which gives place
        // 49.
        var totals = Enumerable.Range(1, 60).Select(friend => $"\"{friend}\":{2 * (61 - friend)}").Append($"\"{Player.instance!.Id}\":25");
        // With three dollar signs, three braces enclose a value; the one beyond them is a plain
        // brace of the JSON.
        sandbox.Send(320, $$$"""{"show":"none","this_week":{{{{string.Join(',', totals)}}}}}""");
        ToRest();
        Game.Click("Team");
        Host.WaitUntil(() => Ranking().Contains("Anna"), 10);
        const int Place = 49;
        // The row is first shown six places lower, at 55, and climbs to 49 during the wait.
        Assert.Equal($"{Place + 6}", OwnRow().Position.Value);
        Host.Wait(12);
        Assert.Equal($"{Place}", OwnRow().Position.Value);

        Host.MoveTo(new Vector2(360, 640));
        for (int turn = 0; turn < 300; turn++) Host.TurnWheel(new Vector2(0, 1));
        Host.Wait(1);
        // Back at the top, 9 rows serve 61 places. The player's row has scrolled away, so the
        // pinned one gives the place.
        Assert.Equal((9, "Marta Fenn"), (Ranking().Length, Ranking()[0]));
        Assert.Equal($"{Place}", Host.Find("Pinned").GetComponent<OrvioTeamWeeklyEntryConfigurator>()!.Position.Value);
        Assert.Equal(0, OrvioTeamManager.instance!.PlayerWeeklyAnimationProgress);

        OrvioTeamWeeklyEntryConfigurator OwnRow() => Rows<OrvioTeamWeeklyEntryConfigurator>().First(row => row.IsPlayerItself);
    }

    [Fact]
    public void TheTeamIsExplainedOnce()
    {
        Begin(Scenario.Parse(Rules));
        // Made undone again so that the owl speaks at the first opening; the second must be
        // silent.
        Tutorials.instance!.SetNotDone(OrvioTeamConfigurator.FirstLaunchTutorial);
        Game.Click("Team");
        ListenToOwl();
        Game.Click("Panel/Close", "Team");
        Settle();
        Assert.False(OwlSpeaks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FromALostLevelTheTeamLeadsBackToIt(bool isOnline)
    {
        Begin(Scenario.Parse(Rules));
        // A copy, so that setting the level leaves the shared template as it is.
        var play = DataAsset.Copy(ActionTemplates.PlayLevel);
        play.Level = new Level(3);
        Occasions.Open(Game, play);
        Game.Click("Panel/Play");
        Game.SkipTutorial();
        Host.Find<GameBoardController>().DebugLoseGame(LevelEndReason.OutOfMoves);
        Host.WaitUntil(() => Flow.instance!.IsBusy);
        // Giving up may need more than one click, so it goes on until another popup has taken
        // over.
        do Game.Click("GiveUp");
        while (Open == OutOfMovesPopup.Name);
        // Cut only after the loss, so the way to the team is the first thing to meet it.
        if (!isOnline) Connection.Set(isOnline: false);
        Game.Click("Panel/Team");
        Assert.Equal(isOnline ? TeamPopup.Name : NoticePopups.NoInternet, Open);
        // The arrow must lie on the second ask button, not merely be there.
        if (isOnline) Assert.True(Rows<OrvioTeamAskButtonConfigurator>()[1]
            .Button.Covers(Host.Find("HelpFriends/Arrow").Transform.Position.AsVector2()));
        Game.Click(isOnline ? "Panel/Close" : "OK");
        Assert.Equal(LevelStartPopup.Name, Open);
    }

    private void Begin(Scenario scenario)
    {
        // Not opened yet, because Join opens it under a device name.
        sandbox = new SandboxGame(scenario, opens: false);
        Join("first", "Anna");
    }

    private void MeetAsTwo()
    {
        Begin(Scenario.Parse(Rules));
        Join("ben", "Ben");
        Return("first");
    }

    private void Join(string device, string name)
    {
        sandbox.Open(device, Start);
        Teammates.Join(Game, name);
        // Opened again after joining, so the test starts from a fresh map.
        Return(device);
    }

    private void Return(string device)
    {
        sandbox.Open(device);
        ToMap();
    }

    private void ToMap()
    {
        Game.Click("Play");
        ToRest();
    }

    private void ToRest()
    {
        // Settles before each look, as closing one popup may bring the next. The reward is left by
        // "Take", the others by their close button.
        for (Settle(); Open is not null; Settle()) Game.Click(Open == TeamInfoPopups.Reward ? "Take" : "Panel/Close");
    }

    private void Settle()
    {
        // The fixed wait lets things that start late begin; only then does it make sense to wait
        // for rest.
        Host.Wait(2);
        Game.WaitForRest();
    }

    private void Press(Button button)
    {
        Host.Click(button.SceneObject);
        Settle();
    }

    private void ListenToOwl()
    {
        Host.WaitUntil(() => OwlSpeaks);
        for (int tap = 0; OwlSpeaks; tap++)
        {
            // Makes an owl that never stops a failure and not an endless loop.
            Assert.True(tap < 6, "The owl does not stop.");
            Host.Wait(1);
            Host.Click(new Vector2(360, 200));
            Host.Wait(1);
        }
    }

    /// <summary>
    /// Needs the team popup to be open. The array is a snapshot, so rows that come later are not in
    /// it.
    /// </summary>
    private T[] Rows<T>() where T : Component => [.. Host.Find<OrvioTeamConfigurator>().SceneObject.GetComponentsInChildren<T>()];

    /// <summary>
    /// The pinned row repeats the player's own and would count them twice.
    /// </summary>
    private string[] Ranking() => [.. Rows<OrvioTeamWeeklyEntryConfigurator>().Where(row => row.Name != "Pinned").Select(NameOf)];

    private static string NameOf(MemberRow row) => row.MemberName.GetComponent<Text>()!.Value;
}
