/*
 * Checks what the game knows about players, its own included: toplists, pictures, profiles, team
 * rewards and a device carried over from an earlier edition. A test opens a SandboxGame, lets the
 * game fetch or receive something, in several cases reopens it on the same device folder, and then
 * compares the game's singletons with expected values or with the server. The call log belongs to
 * the sandbox and runs on across reopenings, so its counts cover earlier runs too.
 */
using Noxa.Backend.Events;
using Noxa.Server;

namespace Noxa.Tests.Online;

public class PeopleTests
{
    [Fact]
    public void AListIsAskedForOnceAndAgainWhenItIsOld()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, level: 5);
        var (level, me) = (new Level(3), Player.instance!.Id);
        sandbox.Account(account => account.Scores[3] = 777);
        // The first question gets -1 for both and sets off the fetch; the answer arrives in later
        // frames, which the wait lets pass.
        Assert.Equal((-1, -1), (Toplists.instance!.GetPlaceFor(level, me), Toplists.instance.GetScoreFor(level, me)));
        sandbox.Host.WaitUntil(() => Toplists.instance.GetPlaceFor(level, me) == 1);
        Assert.Single(sandbox.Calls, call => call.EndsWith("toplist"));

        sandbox.Account(account => account.Scores[3] = 888);
        sandbox.Open();
        // The reopened game answers from the list it saved, so it still shows 777 while the server
        // holds 888.
        Assert.Equal(777, Toplists.instance.GetScoreFor(level, me));
        sandbox.Host.Wait(1);
        Assert.Single(sandbox.Calls, call => call.EndsWith("toplist"));
        sandbox.Host.Clock.UtcNow += TimeSpan.FromDays(8);
        sandbox.Host.WaitUntil(() => Toplists.instance.GetScoreFor(level, me) == 888);
    }

    [Fact]
    public void PicturesAreFetchedOnceAndNeverFromThisMachinesFiles()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        sandbox.Host.WaitUntil(() => PlayerAvatars.instance!.InGameAvatarsDownloadCompleted);
        int fetched = sandbox.Calls.Count(call => call.EndsWith(".png"));
        sandbox.Open();
        var avatars = PlayerAvatars.instance!;
        sandbox.Host.WaitUntil(() => avatars.AllAvatarsDownloadCompleted);
        Assert.Equal((fetched, fetched), (avatars.AllInGameAvatars.Count, sandbox.Calls.Count(call => call.EndsWith(".png"))));
        Assert.Single(avatars.AllInGameAvatars.Keys.Select(url => avatars.Get(url)!.Texture).Distinct());

        // Player 900 gets a path on this machine, 901 an address that fails and carries a token,
        // and 902 a known picture with a query added.
        string[] urls =
        [
            Directory.GetFiles(PlayerAvatarsCache.TextureCachePath)[0], sandbox.Server.Url + "gone?access_token=secret",
            avatars.AllInGameAvatars.Keys.First() + "?friend",
        ];
        var profiles = (PlayerProfiles)PlayerProfiles.instance!;
        foreach (var (i, url) in urls.Index()) Meet(900 + i, url);
        profiles.UpdateName(new PlayerId(900), "B");
        Meet(999, "");
        sandbox.Host.WaitUntil(() => avatars.Get(new PlayerId(902)) is not null);
        Assert.Null(avatars.Get(new PlayerId(900)));
        // Two failures are expected, for 900 and 901, and the token must not show in their
        // messages. Renaming 900 and meeting 999 with an empty address must add none.
        Assert.Equal(2, sandbox.Game.Errors.Count(error => error.Contains("Download failed") && !error.Contains("secret")));

        void Meet(int id, string url) => profiles.MergeProfile(new PlayerId(id), default, "A", "A", url, null, [Level.Min], true, false);
    }

    [Fact]
    public void AStartWithoutTheServerKeepsThePlayersProfileAndEveryPicture()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, level: 5);
        sandbox.Host.WaitUntil(() => PlayerAvatars.instance!.InGameAvatarsDownloadCompleted);
        var (me, friend, profiles) = (Player.instance!.Id, new PlayerId(902), (PlayerProfiles)PlayerProfiles.instance!);
        string picture = PlayerAvatars.instance!.AllInGameAvatars.Keys.First();
        profiles.MergeProfile(friend, new FacebookId("7"), "Ben", "Ben", picture + "?friend", null, [Level.Min], true, true);
        MyProfile.Instance!.SetProfile("Ada Reed", picture, null);
        sandbox.Host.WaitUntil(() => MyProfile.Instance.IsSetup() && PlayerAvatars.instance.Get(friend) is not null);

        // Nothing answers at this address, so the name, the pictures and the hat for the nightmare
        // win must come from the device.
        sandbox.Open(server: "http://127.0.0.1:1/");
        sandbox.Play(3, nightmare: true);
        Assert.Equal(("Ada Reed", picture, 1),
            (MyProfile.Instance.GetName(), MyProfile.Instance.GetAvatar(), PlayerProfiles.instance!.GetHatCountForId(me)));
        sandbox.Host.WaitUntil(() => ((PlayerId[])[me, friend]).All(id => PlayerAvatars.instance.Get(id) is not null), 20);
    }

    [Fact]
    public void AWeeksRewardsOutlastTheRunAndOnlyThePlayersOwnIsPaid()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        var me = Player.instance!.Id;
        // The list for 17 reads as levels 23 and 24, with the 0 dropped; the key x and the bare 5
        // of 18 are ignored. The entry "017" must not change 17's count of 4, and the 0 of 20
        // leaves no entry. The second 17 in week_finished gets no place, so the places run from 1
        // to 3.
        string week = $$"""
            {"since_login":{"17":[23,0,24],"x":[1],"18":5},"this_week":{"17":4,"017":9,"20":0},"week_finished":[17,{{me}},30,17],
             "rewarded_players":[{"playerId":17,"place":1,"reward":[2,5]},{"playerId":{{me}},"place":2,"reward":[9999,1]}],
             "tournament_rewards":[[2,5],[9999,1]],"weekEndsIn":3600}
            """;
        sandbox.Send(320, week);
        // The shuffles belong to player 17, so the inventory stays at 0; the player's own reward
        // shows as up to 600 seconds of immortality.
        Assert.Equal(0, PlayerInventory.instance!.GetItemAmount(ProductId.Shuffle));
        Assert.InRange(Player.instance.ImmortalityTimeLeftInSeconds, 590, 600);

        // The event goes through its saved form, so the checks below hold for what a later run
        // would read.
        var read = (OrvioTeamEvent)Event.LoadFromJson(Event.Create(EventId.OrvioTeam, JsonNode.Parse(week)).SaveToJson());
        Assert.Equal([1, 2, 3], read.FinishedTournament.Values.Select(result => result.Place));
        Assert.Equal(new RewardItem(ProductId.Shuffle, 5), read.TournamentRewards[0]);
        Assert.Equal(read.TournamentRewards[0], read.FinishedTournament[new PlayerId(17)].Reward);
        Assert.Equal([new Level(23), new Level(24)], Assert.Single(read.WonLevelsListByPlayer).Value);
        Assert.Equal(4, Assert.Single(read.TotalWonLevelsByPlayer).Value);
    }

    [Fact]
    public void TheFirstLoginAfterTheEarlierEditionNamesItsDevice()
    {
        var user = EarlierEdition.User(0);
        // Or the social network's dialog would wait for an answer.
        user.Remove("dataMigration");
        using var sandbox = new SandboxGame(Scenario.Quiet, opens: false, setup: new RunSetup
        {
            Furnish = () => EarlierEdition.Write(Machine.Folders.PersistentData, AmfData.CAmf3Helper.GetBytes(user)),
        });
        // The earlier save is written again before the second start, which must not add a second
        // device.
        for (int start = 0; start < 2; start++)
        {
            sandbox.Open();
            Assert.Equal(ErrorCause.NoError, sandbox.Synchronize());
            Assert.Equal((EarlierEdition.Guid, 1900), sandbox.Account(account => (account.Devices.Single(), account.Scores[19])));
            Assert.Empty(sandbox.Game.Errors);
        }
    }
}
