/*
 * Drives the team manager with events and request lists as a server would send them, and reads
 * back news, weekly places, wishes and tracking calls. Respondents play the progress, clock,
 * player and tracking, and a test can change their Answers on the way. The profiles are real:
 * whoever has none, like Nameless, counts as a stranger. A restart is made by calling start, which
 * builds another manager over the same prefs.
 */
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.Backend.Internal;

namespace Noxa.Tests.Social;

public sealed class TeamManagerTests
{
    private const long Own = 1, Zoe = 2, Anna = 3, Oemer = 4, Nameless = 9;

    private static readonly RewardItem Amulet = new(ProductId.Amulet, 1), Lives = new(ProductId.ExtraEnergy, 3);

    private readonly PlayerProfiles profiles = new(new InMemoryStatePersistence(), new PlayerId(Own));
    private readonly IPlayerPrefs prefs = new PlayerPrefsWrapper();
    private readonly Respondent progress, time, tracking;
    private readonly Func<IOrvioTeamManager> start;
    private IOrvioTeamManager team;

    public TeamManagerTests()
    {
        prefs.ClearAll();
        foreach (var (id, name) in new[] { (Own, "Max"), (Zoe, "Zoe"), (Anna, "anna"), (Oemer, "Ömer") })
            profiles.MergeProfile(new PlayerId(id), FacebookId.Invalid, name, name, null, 0, null, extra: true, saveImmediately: false);
        (var progressState, progress) = Respondent.Of<IPlayerProgressState>();
        (var clock, time) = Respondent.Of<ITime>();
        (var reports, tracking) = Respondent.Of<ITrackingEvents>();
        var (player, playerAnswers) = Respondent.Of<IPlayer>();
        (progress.Answers["CurrentLevel"], time.Answers["UnixTimestamp"], playerAnswers.Answers["Id"]) =
            (new Level(40), 1000L, new PlayerId(Own));
        var products = new Products(new InMemoryStatePersistence());
        foreach (var item in new[] { Amulet, Lives }) products.Set(item.Item, default, $"item{item.Item}", 0, 1, new Level(1),
            saveImmediately: false);
        var config = new Config("""{"orvio_team":{"enabled":1,"min_level":10}}""");
        team = (start = () => OrvioTeamManager.Create(reports, progressState, clock, profiles, config, player, products, prefs))();
    }

    [Fact]
    public void NewsStandsNewestFirstAndForgetsTheNameless()
    {
        Tell("""{"since_login":{"9":[1]}}""");
        Tell("""{"since_login":{"2":[7]}}""");
        Tell("""
            {"since_login":{"2":[52,48,50],"3":[35],"4":[33,35],"9":[40]},"since_login_nm":{"2":[1],"4":[5,6]},
             "rewarded_players":[{"playerId":2,"place":3},{"playerId":1,"place":1,"reward":[4,2]},{"playerId":9,"place":2}]}
            """);
        // From the last event come two places, three entries of since_login and two of
        // since_login_nm; with the one entry of the event before it, at the end, that makes eight.
        // What concerns 9 is left out.
        var news = team.GetNewsIndexesSortedByNews();
        Assert.Equal([Own, Zoe, Oemer, Anna, Zoe, Oemer, Zoe, Zoe], news.Select(index => index.PlayerId.Id));
        // The reward [4,2] reads as two amulets, and news that is about no place gives -1.
        Assert.Equal((1, new RewardItem(ProductId.Amulet, 2), -1),
            (team.GetPlaceForPlayer(news[0]), team.GetWonRewardForPlayer(news[0]), team.GetPlaceForPlayer(news[2])));
        Assert.Equal([48, 50, 52], team.GetNewsForPlayer(news[4])!.Select(level => level.ToInt()));
        Assert.Null(team.GetNewsForPlayer(new NewsIndex(7, new PlayerId(Zoe))));
        Assert.Equal(8, team.GetUnreadNewsCount());
        team.NewsRead();
        Assert.False(team.HasUnreadNews());
    }

    [Fact]
    public void OnlyGainedPlacesCountAndEqualTotalsGoByName()
    {
        // With 0 wins the totals are 6, 4, 2, 0 and the player stands at index 3; with 9 they lead
        // at index 0, a gain of 3.
        Assert.Equal([(3, 0), (0, 3)], [PlaceAndGain(0), PlaceAndGain(9)]);
        // This hands the gain over to the animation and starts the count again at 0.
        team.PlayerIndexUpdated();
        Assert.Equal((0, 3), (team.PlayerWeeklyProgress, team.PlayerWeeklyAnimationProgress));
        // 3 wins drop the player to index 2, which is no gain; 5 wins then lift them to 1, a gain
        // of 1 measured from the lower place.
        Assert.Equal([(2, 0), (1, 1)], [PlaceAndGain(3), PlaceAndGain(5)]);

        Tell("""{"this_week":{"1":2,"2":2,"3":2,"4":2,"9":8}}""");
        // Names are compared without regard to case and with Ö next to O; by bare character codes
        // anna would come after Zoe. Nameless leads with 8 but isn't listed.
        Assert.Equal([Anna, Own, Oemer, Zoe], team.GetPlayersIdsSortedByWeeklyTotals(99).Select(id => id.Id));
        profiles.Remove(new PlayerId(Anna));
        team.ClearNonExistingFriends();
        Assert.Equal((3, 0), (team.GetPlayersIdsSortedByWeeklyTotals(99).Count, team.CurrentPlayerWeeklyIndex));

        (int, int) PlaceAndGain(int wins)
        {
            Tell($$$"""{"this_week":{"1":{{{wins}}},"2":6,"3":4,"4":2}}""");
            return (team.CurrentPlayerWeeklyIndex, team.PlayerWeeklyProgress);
        }
    }

    [Fact]
    public void WhoHasJustJoinedIsMissedAndComesWithTheirName()
    {
        var newcomer = new PlayerId(Nameless);
        Tell("""
            {"since_login":{"9":[1]},"this_week":{"1":2,"2":6,"9":4},
             "rewarded_players":[{"playerId":2,"place":1},{"playerId":9,"place":2},{"playerId":1,"place":3}]}
            """);
        // Until 9 has a name, Zoe's 6 and the player's 2 make index 1, and only the two named
        // places are news. With the profile, 9's total of 4 comes between them, and its place and
        // level are added to the news.
        Assert.Equal((true, 1, 2), (team.HasStrangers, team.CurrentPlayerWeeklyIndex, team.GetUnreadNewsCount()));
        profiles.MergeProfile(newcomer, default, "Ida", "Ida", null, 0, null, extra: true, saveImmediately: false);
        team.ClearNonExistingFriends();
        Assert.Equal((false, 2, 4), (team.HasStrangers, team.CurrentPlayerWeeklyIndex, team.GetUnreadNewsCount()));
        Assert.Equal([1, 2, 3, -1], team.GetNewsIndexesSortedByNews().Select(team.GetPlaceForPlayer));

        // Nobody asks on and on about somebody who stays unknown.
        profiles.Remove(newcomer);
        team.ClearNonExistingFriends();
        Assert.True(team.HasStrangers);
        // The end of a synchronization silences the question for a while; at a running time of 700
        // it may be asked again.
        team.SynchronizationEnd();
        Assert.False(team.HasStrangers);
        time.Answers["RealtimeSinceStartup"] = 700f;
        Assert.True(team.HasStrangers);
    }

    /// <summary>Each synchronization asks anew what the team wishes for.</summary>
    [Fact]
    public void NobodyAsksOnAndOnAboutAStrangerWhoWishesForSomething()
    {
        for (int round = 0; round < 3; round++)
        {
            // The wish comes in anew each round while the clock stands still, so only the first
            // round may find a stranger.
            team.HandleRequests([Asks(Nameless, Amulet, required: 1)]);
            Assert.Equal(round == 0, team.HasStrangers);
            team.SynchronizationStart();
            // Its answer tells of all friends.
            team.ClearNonExistingFriends();
            team.SynchronizationEnd();
        }
    }

    /// <summary>
    /// The level won must be both the current one and the minimum of 10. In the third case an older
    /// level is replayed, and in the last the level has been won before.
    /// </summary>
    [Theory]
    [InlineData(10, 10, LevelEndReason.Success, true)]
    [InlineData(10, 10, LevelEndReason.OutOfMoves, false)]
    [InlineData(10, 9, LevelEndReason.Success, false)]
    [InlineData(11, 10, LevelEndReason.Success, false)]
    public void OnlyTheFirstWinOfItsLevelOpensTheTeam(int current, int played, LevelEndReason end, bool opens)
    {
        progress.Answers["CurrentLevel"] = new Level(current);
        team.LevelStart(new Level(played));
        team.LevelEnd(end);
        Assert.Equal(opens, team.HasJustUnlocked);
    }

    [Fact]
    public void AnItemCanBeAskedForWhenItsTimeHasComeAndNoRequestIsOpen()
    {
        team.HandleNextRequests([new(Amulet.Item, 1, 0, 600), new(Lives.Item, 3, 90.7, 600), new(new ProductId(7777), 1, 0, 0)]);
        Assert.Equal((2, Amulet, null),
            (team.GetAllNextRequestTimestamps().Count, team.GetAnyReadyItemToAsk(), team.GetReadyItemToAsk(Lives.Item)));
        Assert.False(team.CanRequestItem(Amulet with { Amount = 2 }));
        // The 90.7 seconds counted from 1000 are over at 1090 already, so the fraction doesn't
        // matter.
        time.Answers["UnixTimestamp"] = 1090L;
        Assert.True(team.CanRequestItem(Lives));

        team.HandleRequests([Asks(Own, Amulet, helped: 2), Asks(Own, Lives, helped: 1), Asks(Zoe, Lives, required: 0),
            Asks(Anna, Lives, helped: 1)]);
        // Three are unread: the life that the player can collect and the two friends' wishes. The
        // amulet has only 2 of its 3 helps and isn't ready yet.
        Assert.Equal((null, 3), (team.GetAnyReadyItemToAsk(), team.GetUnreadRequestsCount()));
        Assert.Equal([Lives, Amulet], team.GetAllPlayerRequests().Select(request => request.Item));
        Assert.Equal([Anna, Zoe], team.GetAllFriendsRequests().Select(request => request.FriendId.Id));
        team.ItemReceived(Lives, remove: false);
        team.FriendRequestSent(new PlayerId(Anna), Lives);
        team.FriendRequestSent(new PlayerId(Anna), Lives);
        // Taking the life and helping Anna leave Zoe's wish; the second sending to Anna changes
        // nothing.
        Assert.Equal((0, 1), (team.GetReadyPlayerRequests(), team.GetUnreadRequestsCount()));

        // The list that comes with a collected life may name the next helper already.
        team.HandleRequests([Asks(Own, Lives, helped: 2)]);
        team.ItemReceived(Lives, remove: false, helps: 1);
        Assert.Equal(1, team.GetReadyPlayerRequests());
    }

    [Fact]
    public void RequestsAreReportedAsNewOnceAlsoAcrossRuns()
    {
        team.HandleRequests(Amulets(3));
        Assert.Contains("OrvioTeamRequestsHave(4, 3)", tracking.Calls);
        tracking.Calls.Clear();
        team = start();
        team.HandleRequests(Amulets(15));
        team.HandleRequests(Amulets(15));
        // Three of the 15 were reported before the restart, so 12 are new, and the same list again
        // reports nothing.
        Assert.Equal(["OrvioTeamRequestGot(4, 12, True)", "OrvioTeamRequestMultiGot(4, 12)"], tracking.Calls);

        static RequestDto[] Amulets(int count) => [.. Enumerable.Repeat(Asks(Nameless, Amulet), count)];
    }

    /// <summary>
    /// Up to 15 characters of the first name stay, followed by the initial of the last. A single
    /// name that is cut ends in dots, and an emoji, which takes two chars, isn't split.
    /// </summary>
    [Theory]
    [InlineData("Anna Maria Smith", "Anna S.")]
    [InlineData("Christopher-Alexander Jones", "Christopher-Ale. J.")]
    [InlineData("Abcdefghijklmnopqr", "Abcdefghijklmno...")]
    [InlineData("Anna ", "Anna")]
    [InlineData("Bo 🦊", "Bo 🦊.")]
    public void FriendsGoByAShortName(string name, string shown) => Assert.Equal(shown, OrvioTeamFriendEntryConfigurator.ShortName(name));

    private static RequestDto Asks(long player, RewardItem item, int helped = 0, int required = 3) =>
        new(new PlayerId(player), item.Item, item.Amount, required, 0, helped, null);

    private void Tell(string json) => team.HandleEvent((OrvioTeamEvent)Event.Create(EventId.OrvioTeam, JsonNode.Parse(json)));
}
