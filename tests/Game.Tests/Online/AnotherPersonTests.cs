/*
 * Runs several accounts through one sandbox device and checks what follows the account and what
 * stays with the device. The tests begin a sandbox with the inherited helpers, change state
 * through the game's static instances, switch accounts by clicks and popups, and then read the
 * instances again. The tuple `Belongings` is the snapshot that is compared before and after a
 * switch, so it has to be read while the person in question is signed in.
 */
using Noxa.Backend.Events;
using Noxa.Backend.Internal;
using Noxa.Gallery;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa.Tests.Online;

/// <summary>Two people play on one device, one after the other.</summary>
public sealed class AnotherPersonTests : FriendsRun
{
    /// <summary>
    /// No sign-in here uses this id. It marks Anna's life cookie, so `CanSendLifeToId` is false for
    /// her and true for Ben.
    /// </summary>
    private static readonly PlayerId Friend = new(77);

    [Theory]
    [InlineData("Network", nameof(ActionTemplates.Disconnect))]
    [InlineData("SignIn", nameof(ActionTemplates.SignOut))]
    public void EachHasTheirOwnOffersRoundsNewsAndSettings(string signIn, string signOut)
    {
        Begin(Scenario.Quiet);
        Game.Click("Play");
        CloseUntil(null);
        // Taken before the first sign-in, because `Player.instance.Id` is replaced by the
        // account's id. The end of the test expects it still under `FirstIdKey`.
        var guest = Player.instance!.Id;
        Sandbox.Send((int)EventId.SpecialModeUnlock, """{"fromLevel":1,"toLevel":5}""");
        CloseUntil(null);
        Become(Anna);
        var anna = Player.instance.Id;
        Sandbox.Send(
            (int)EventId.SpecialSaleEvent, """{"timeleft":9000,"products_count":1,"products":[{"productIds":[{"id":1,"amount":1}]}]}""");
        CloseUntil(null);
        Coins.instance!.AddStartEvent(new CoinsEvent(EventId.CoinsStartOrContinue, timeLeft: 9000, 3, [10]));
        Coins.instance.Update();
        OrvioTeamManager.instance!.HandleNextRequests([new(ProductId.Amulet, 1, 0, 60)]);
        CookieManager.instance!.Set(new SendLifeCookie($"{Friend}"));
        (Options.instance!.MusicEnabled, Options.instance.SoundEnabled) = (false, false);
        // In the order of `Belongings`, Anna has a sale, a round and requests, cannot send the
        // friend a life, and plays without sound.
        Assert.Equal((true, true, true, false, true), Belongings);

        Leave();
        Become(Ben);
        Assert.NotEqual(anna, Player.instance.Id);
        // Ben gets the opposite in all five places, so a single value left over from Anna fails
        // the comparison.
        Assert.Equal((false, false, false, true, false), Belongings);
        Assert.True(Options.instance.MusicEnabled);
        Sandbox.Open();
        Game.Click("Play");
        CloseUntil(null);
        // The unlock came while the guest was playing, yet the mode is still active in Ben's
        // session after a restart.
        Assert.True(NightmareMode.instance!.IsActive());

        // Earlier editions have left them with whoever was there.
        Options.instance!.HasEarlyNightmares = false;
        Leave();
        Become(Anna);
        Assert.Equal(anna, Player.instance.Id);
        Assert.False(PlayerProfiles.instance!.CanSendLifeToId(Friend));
        Sandbox.Open();
        // Both values are Anna's: music off as she left it, and early nightmares on although Ben's
        // session has just set them to false.
        Assert.Equal((false, true), (Options.instance.MusicEnabled, Options.instance.HasEarlyNightmares));
        Assert.Equal($"{guest}", PlayerPrefsWrapper.instance!.GetString(PlayerTracking.FirstIdKey, ""));
        var changes = ReportTests.Arrived(Sandbox).Where(report => report["name"].AsText == "install_changed_to_old_user");
        Assert.Contains(changes, change => change["values"]["NewId"].AsText == $"{anna}");
        Assert.Empty(Game.Errors);

        void Become(string person)
        {
            Game.Click("Settings");
            Host.Click(signIn);
            Company.AnswerSheet(Game, account: person);
            CloseUntil(null);
        }

        void Leave()
        {
            // Attributes take constants, so the theory passes the template's name and the object
            // is picked here. Any name but `SignOut` means `Disconnect`.
            Occasions.Open(Game, signOut == nameof(ActionTemplates.SignOut) ? ActionTemplates.SignOut : ActionTemplates.Disconnect);
            CloseUntil(null);
        }
    }

    [Fact]
    public void TheLettersThatWaitForWhoeverSignsInAreThere()
    {
        Begin(Scenario.Quiet);
        Connect(Anna);
        Occasions.Open(Game, ActionTemplates.Disconnect);
        CloseUntil(null);
        // Written straight into the network's book while nobody is connected, and addressed to
        // 7002, which is Ben. His sign-in has to fetch it without a visit by its sender.
        Book.Requests.Add(new AppRequest("1_7002", From: "7003", To: "7002", "Hello!", """{"type":"ASK"}"""));
        var anna = Player.instance!.Id;
        Game.Click("Settings");
        Host.Click("Network");
        Company.AnswerSheet(Game, account: Ben);
        CloseUntil(InboxPopup.Name);
        Assert.NotEqual(anna, Player.instance.Id);
        Assert.Equal("7003", Assert.Single(Requests.instance!.Pending).FriendId.Id);
    }

    [Fact]
    public void WhoLeavesTheNetworkKeepsThePictureThatTheyHaveChosen()
    {
        Begin(Scenario.Quiet);
        Connect(Anna);
        // The list of avatars has to be there first, since `Last` throws on an empty one.
        Host.WaitUntil(() => PlayerAvatars.instance!.InGameAvatarsDownloadCompleted, 60);
        string chosen = PlayerAvatars.instance!.AllInGameAvatars.Keys.Last();
        MyProfile.Instance!.SetProfile(Anna, chosen, null);
        Host.WaitUntil(() => MyProfile.Instance.GetAvatar() == chosen);
        Occasions.Open(Game, ActionTemplates.Disconnect);
        CloseUntil(null);
        // The picture is compared after a synchronization, so an answer of the server that put
        // back another one would be noticed.
        Assert.Equal(ErrorCause.NoError, Sandbox.Synchronize());
        Assert.Equal((chosen, Anna), (MyProfile.Instance.GetAvatar(), MyProfile.Instance.GetName()));
    }

    /// <summary>
    /// A sale counts when its event runs and its products are known. `IsSilent` looks at the sound
    /// alone, which is why the tests check the music separately.
    /// </summary>
    private static (bool HasSale, bool HasRound, bool HasRequests, bool CanSendLife, bool IsSilent) Belongings => (
        Events.instance!.RunningEvents.Has(EventId.SpecialSaleEvent) && SpecialSaleService.Instance!.ProductsDefinitions.Count > 0,
        Coins.instance!.HasCurrentEvent, OrvioTeamManager.instance!.CanShowRequestsCenter(),
        PlayerProfiles.instance!.CanSendLifeToId(Friend), !Options.instance!.SoundEnabled);
}
