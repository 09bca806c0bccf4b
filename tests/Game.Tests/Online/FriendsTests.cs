/*
 * Follows two connected players, and in some tests a crowd of friends, through top lists, shared
 * stories and lives. Most tests start with `MeetAsTwo` or `Connect`, act by clicks, and read the
 * result in the game and in the network's `Book`. There Anna is 7001 and Ben is 7002. When both
 * have to act, `Return` switches between the devices "first" and "ben", so the static instances
 * belong to whoever was opened last.
 */
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>Friends, by clicks: their places, lives and stories.</summary>
public sealed class FriendsTests : FriendsRun
{
    [Fact]
    public void TwoPlayersSeeEachOtherAndOneBeatsAndPassesTheOther()
    {
        var ben = MeetAsTwo();
        Assert.Equal(new Level(Start), Host.Find($"Avatar{ben}").GetComponent<MapAvatar>()!.Level);
        // Gives Ben a score in level 4, below the level both stand at, so that Anna has something
        // to beat there.
        Sandbox.Server.Use(realm => realm.Account(ben.Id).Scores[Start - 1] = 40_000);
        // Without this, the list could still show the places from before the new score.
        Toplists.instance!.DebugResetLocal();

        // The names are the order before the win, with Ben ahead. `Win` itself checks that Anna's
        // 90,000 then leads.
        Assert.Equal(["Ben", "Anna"], Win(Start - 1, 90_000));
        Assert.Equal(FriendPopups.Beaten, Open);
        Assert.Equal(["Anna", "Ben", "40,000"], new[] { "Player/Name", "Friend/Name", "Friend/Score" }.Select(TextOf));
        Host.Click("Share");
        Company.AnswerSheet(Game);
        Assert.Equal(new Posting("7001", "https://example.org/play?from=beaten", "7002"), Assert.Single(Book.Postings));
        Occasions.CloseAll(Game);

        // Winning level 5 takes Anna past Ben, who still stands there. That is different news from
        // beating his score.
        Win(Start, 90_000);
        CloseUntil(FriendPopups.Passed);
        Host.Click("Tell");
        Company.AnswerSheet(Game);
        Assert.Equal("7002", Assert.Single(Book.Requests).To);
        CloseUntil(null);

        // `Tell` has used up the real popup, so it is opened again by hand to try its other
        // button.
        Occasions.Open(Game, new FriendBeaten { Popup = FriendPopups.Passed, FriendIds = [ben] });
        Game.Click("Story");
        Company.AnswerSheet(Game);
        // The last posting is compared, because the shared score from above is still in the book.
        Assert.Equal(new Posting("7001", "quillmeretales:pass", null), Book.Postings[^1]);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheHeartOnAFriendsPictureSendsOneLifeADay()
    {
        var ben = MeetAsTwo();
        var friend = Host.Find($"Avatar{ben}").GetComponent<MapAvatar>()!;
        Host.MoveTo(Camera.Main!.WorldToScreen(friend.AvatarImage.Transform.Position));
        // The pointer has to rest on the picture for a while before the heart can be clicked.
        Host.Wait(1.2);
        Host.Click(Camera.Main.WorldToScreen(friend.Heart!.Transform.Position));
        Company.AnswerSheet(Game);

        // One request has gone out and the heart has disappeared, so a second life cannot be sent
        // from here.
        Assert.Equal(("7002", false), (Assert.Single(Book.Requests).To, friend.Heart.SceneObject.Active));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void WhatComesWhileTheNetworksSheetIsOpenWaitsUntilItIsAnswered()
    {
        MeetAsTwo();
        // The first round cancels the sheet with nothing waiting. The second accepts it while the
        // settings are queued, and they must appear afterwards.
        foreach (var (key, next) in new[] { (KeyCode.Escape, null), (KeyCode.Return, SettingsPopup.Name) })
        {
            Occasions.Open(Game, ActionTemplates.ShowAskForLives);
            Game.WaitForRest();
            Host.Click("Send");
            Game.WaitForRest();
            if (next is not null) Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowSettings));
            Host.Wait(2);
            // The queued settings must not have opened over the sheet, which itself does not count
            // as an open popup.
            Assert.Null(Open);
            Host.Find("NetworkSheet");
            Host.PressKey(key);
            Settle();
            // The screen below has the same two keys for its own.
            Assert.Equal(next, Open);
        }
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void LivesAreAskedForSentAndArriveOnce()
    {
        MeetAsTwo();
        ((IPlayerState)Player.instance!).AddLives(-3, asExtraLives: false);
        // Comes back with two of five lives, and the request to friends starts from there.
        Return("first");
        Game.Click("Lives/Plus", "AskFriends");
        Host.Click("Send");
        Company.AnswerSheet(Game);

        Return("ben");
        Assert.Equal((InboxPopup.Name, 5), (Open, Player.instance!.Lives));
        Host.Click("Accept");
        // Cancelling the sheet must keep the request, so that it can be accepted a second time.
        Company.AnswerSheet(Game, "Cancel");
        Assert.Equal((InboxPopup.Name, 1), (Open, Requests.instance!.Count));
        Host.Click("Accept");
        Company.AnswerSheet(Game);
        Assert.NotEqual(InboxPopup.Name, Open);

        Return("first");
        // Two lives and the one that Ben gave. The steps below must leave it at 3, although the
        // entry stays in the inbox after a cancelled sheet.
        Assert.Equal((InboxPopup.Name, 3), (Open, Player.instance!.Lives));
        Host.Click("SendAll");
        Company.AnswerSheet(Game, "Cancel");
        Assert.Equal(1, Requests.instance!.Count);
        CloseUntil(null);
        Game.Click("Inbox");
        Host.Click("SendAll");
        Company.AnswerSheet(Game);
        Assert.Equal((0, 3), (Requests.instance!.Count, Player.instance!.Lives));
        Return("ben");
        // Ben's five full lives and the one that Anna sent back, which comes on top of the usual
        // five.
        Assert.Equal((InboxPopup.Name, 6), (Open, Player.instance!.Lives));
        Assert.Empty(Book.Requests);
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData("Accept", "Ben sent it.")]
    [InlineData("SendAll", "Ben sent it.")]
    [InlineData("Accept", "A friend sent it.")]
    [InlineData("SendAll", "A friend sent it.")]
    public void WhoHasJustJoinedGetsTheirLifeBack(string button, string words)
    {
        Begin(Scenario.Quiet);
        Connect(Anna);
        // Joins through the server alone, after Anna's game has loaded its friends, so the game
        // does not know him yet.
        var ben = Caller.Connected(Sandbox.Server.Url, 'b', 7002);
        Sandbox.Server.Control("mail", $"player={Player.instance!.Id}&friend={ben.Id}&type=GOT");
        // Without the game's server only the network knows them.
        if (!words.StartsWith("Ben")) Sandbox.Server.Control("trouble", "path=api&seconds=9999&status=418");
        Game.Click("Inbox");
        Settle();
        Assert.StartsWith(words, Host.Find<NotificationItemConfigurator>().Description!.GetComponent<Text>()!.Value);
        Host.Click(button);
        Company.AnswerSheet(Game);
        // The life goes back to the right person in all four cases, even where the text could not
        // name him.
        Assert.Equal(("7001", "7002"), (Assert.Single(Book.Requests).From, Book.Requests[0].To));
    }

    [Fact]
    public void ALifeThatTheServerAnnouncesLiesInTheInboxOnTheNextVisitToTheMap()
    {
        var ben = MeetAsTwo();
        ((IPlayerState)Player.instance!).AddLives(-3, asExtraLives: false);
        Sandbox.Send((int)EventId.LifeReceiveFromFriend, $$"""{"ids":[{{ben}}]}""");
        // The request is counted at once, but its popup is due when the map is entered again.
        // Hence the way over the start screen.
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
        Begin(Scenario.Quiet, ("sandbox.offers_stories", "1"));
        Connect(Anna);
        Win(Start, 90_000);
        // No click comes before this: with the setting on, leaving the won level opens the sheet
        // by itself.
        Company.AnswerSheet(Game);
        Assert.Equal(new Posting("7001", "quillmeretales:complete", null), Assert.Single(Book.Postings));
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
        // Ends when the list has reached index 499, the last of 500. The limit on frames turns a
        // list that stops growing into a failure instead of an endless loop.
        for (int frames = 0; list.GetLastId() < 499; frames++)
        {
            Assert.True(frames < 2000);
            list.ScrollRect.HorizontalNormalizedPosition = 1;
            // Names are gathered in every frame, since the rows seen now will show other friends
            // later.
            seen.UnionWith(ShownPlaces());
            Host.Step();
        }
        // All 500 names have appeared, yet the list holds 9 children: rows are reused and not made
        // per friend.
        Assert.Equal((500, 9), (seen.Union(ShownPlaces()).Count(), list.Content.ChildCount));
        Game.Click("Panel/Close");

        Occasions.Open(Game, ActionTemplates.ShowAskForLives);
        Game.Click("All", "Search");
        // Upper and lower case are swapped in both alphabets, so the search has to ignore case
        // beyond plain Latin letters.
        Host.Type("f487 ёЖ");
        Game.Click("F487 Ёж");
        Assert.Equal([new PlayerId(487)], Host.Find<SearchableFriendsList>().GetSelected());
        Game.Click("Panel/Close");

        Occasions.Open(Game,
            new FacebookSendLives
            {
                Popup = FriendListPopups.Send, FriendIds = [.. Enumerable.Range(1, 60).Select(id => new PlayerId(id))],
            });
        // The list opens with its 60 friends selected, so this click clears it, and with nobody
        // selected the button to send must be disabled.
        Game.Click("All");
        Assert.Equal((0, false),
            (Host.Find<SearchableFriendsList>().GetSelected().Count(), Host.Find("Panel/Send").GetComponent<Button>()!.Interactable));
    }
}
