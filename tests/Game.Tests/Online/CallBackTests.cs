/*
 * Checks what reaches a player from outside the running game: notifications, pushed codes, links
 * and a second process. Most tests move the sandbox clock and the window's focus, then look at
 * `Desktop.Shown` or at the player's gold and items. Rewards take a longer path: a code enters by
 * push, link or direct call, goes to the server with a synchronization, and comes back as a popup
 * or an item. The clock has to be followed by some waiting, as in `Later`, so that the game can
 * react to the new time.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using static Noxa.LocalNotificationType;

namespace Noxa.Tests.Online;

/// <summary>Notifications, push messages and links, up to the rewards that they bring.</summary>
public class CallBackTests
{
    private static MemoryNotifications Desktop => (MemoryNotifications)Machine.Notifications;

    /// <summary>
    /// Looks up the inventory at each read, so it also holds after `Open` has started another run.
    /// </summary>
    private static int Hands => PlayerInventory.instance!.GetItemAmount(ProductId.GrabberHand);

    [Fact]
    public void APlayerWhoLooksElsewhereHearsOfFullLivesWhenTheyAre()
    {
        using var sandbox = OnTheMap(level: 8);
        var (host, player) = (sandbox.Host, (Player)Player.instance!);
        player.AddLives(-3, false);
        // Leaving, returning and leaving again must still end in one message at the right time.
        host.World.Focus(false);
        host.World.Focus(true);
        host.World.Focus(false);
        // Three lives are missing at 1800 seconds apiece, 5400 in all. At 5390 nothing may be
        // shown, and the last 10 seconds bring the message.
        Later(sandbox, 3 * 1800 - 10);
        // The reminder to come back may have appeared by now. It is taken out so that the empty
        // check speaks about the full lives.
        Desktop.Shown.Remove((int)ComeBack);
        Assert.Empty(Desktop.Shown);
        Later(sandbox, 10);
        Assert.Equal(("Your lives are full again", "Your next level is waiting."), Desktop.Shown[(int)FullLives]);
        Assert.Equal(5, player.Lives);

        host.World.Focus(true);
        host.Wait(1);
        Assert.Empty(Desktop.Shown);
        player.AddLives(-3, false);
        host.World.Focus(false);
        host.World.Focus(true);
        host.Wait(1);
        Later(sandbox, TimePeriod.Day);
        // The hour passes without a wait before the focus goes, so the game loses focus with a
        // clock that it has not yet worked through. A month later nothing may have been shown.
        host.Clock.Advance(TimePeriod.Hour);
        host.World.Focus(false);
        Later(sandbox, TimePeriod.Month);
        Assert.Empty(Desktop.Shown);
    }

    [Fact]
    public void ANewcomersGiftOutlastsTheRunAndPaysOnce()
    {
        using var sandbox = OnTheMap(level: 5);
        int hands = Hands;
        // A second run begins before the gift is due, so the promise has to survive the restart.
        sandbox.Open();
        Desktop.Permission = NotificationPermission.Allowed;
        sandbox.Host.Clock.Advance(4 * TimePeriod.Day);
        sandbox.Host.Wait(1);
        Assert.Empty(Desktop.Shown);
        sandbox.Host.World.Focus(false);
        sandbox.Host.Wait(1);
        // `Assert.Single` also proves that one notification came, and its key is what gets
        // clicked.
        Desktop.Click(Assert.Single(Desktop.Shown).Key);
        sandbox.Host.WaitUntil(() => Hands == hands + 1);
        Later(sandbox, TimePeriod.Month);
        Assert.Empty(Desktop.Shown);
    }

    [Fact]
    public void NobodyIsAskedEarlyAndWithoutAServerNoGiftIsPromised()
    {
        using var game = new Rehearsal();
        game.Click("Play");
        Assert.Equal(NotificationPermission.NotRequested, Desktop.Permission);
        // Starting to play left the permission unrequested. Reaching level 5 is what asks for it,
        // and the month that follows shows nothing, as there is no server to give a gift.
        NotificationController.Instance!.UpdatePermissions(new Level(5));
        game.Host.Clock.Advance(TimePeriod.Hour);
        game.Host.Wait(1);
        game.Host.World.Focus(false);
        game.Host.Clock.Advance(TimePeriod.Month);
        game.Host.Wait(1);
        Assert.Equal((NotificationPermission.Allowed, 0), (Desktop.Permission, Desktop.Shown.Count));
    }

    [Fact]
    public void ACodeIsShownPaidOnceAndLeavesTheCountersRight()
    {
        using var sandbox = OnTheMap(level: 8);
        List<string> log = [];
        Logger.Sink += (_, text, _) => log.Add(text);
        int gold = Player.instance!.Gold;
        // These modifiers hold back gold in the counter on the map. One exists while the popup
        // with a paid reward is open, and none may remain after it closes.
        var held = MapUiController.instance!.GetModifiers(MapUiController.HudElementType.Gold);
        sandbox.Server.Control("push", $"player={Player.instance.Id}&title=Hello&reward=GOLD");
        sandbox.Host.WaitUntil(() => Desktop.Shown.Count > 0, 15);
        Desktop.Click(Desktop.Shown.GetAt(0).Key);
        Expect(Reward.State.Received, heldBack: 1);

        // The query is partly escaped: `reward%3DGOLD%26y=2` reads as `reward=GOLD&y=2`. It is the
        // code from the push again, so it must be recognised and not paid.
        Machine.Links.Add("quillmere://open?x=1&reward%3DGOLD%26y=2");
        Expect(Reward.State.AlreadyReceived, heldBack: 0);
        Machine.Links.Add("quillmere://short.quillmere.invalid/?reward=GIFT");
        Machine.Links.Add("""{"reward":"LATE"}""");
        Expect(Reward.State.Expired, heldBack: 0);
        // Codes are worth something to whoever reads them, so neither of these two may appear in
        // the log.
        Assert.DoesNotContain(log, line => line.Contains("GOLD") || line.Contains("LATE"));
        Assert.Empty(sandbox.Game.Errors);

        // Waits for the popup, checks it, closes it and checks the balance. The expected gold is
        // the start plus 10 in each of the three calls, so the second and third prove that nothing
        // more is paid.
        void Expect(Reward.State state, int heldBack)
        {
            sandbox.Host.WaitUntil(() => Flow.instance!.CurrentAction is ItemPopup { IsOpen: true });
            Assert.Equal((state, heldBack), (((ItemPopup)Flow.instance!.CurrentAction!).RewardState, held.Count));
            sandbox.Game.Click(state == Reward.State.Received ? "Take" : "OK");
            sandbox.Host.WaitUntil(() => !Flow.instance.IsBusy);
            Assert.Equal((gold + 10, 0), (Player.instance!.Gold, held.Count));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryCodeIsPaidOnceWhateverTheNetworkDoes(bool arrives)
    {
        bool isSpoilt = false;
        using var sandbox = new SandboxGame(Scenario.Shipped.Only("rewardCodes"), level: 8);
        // Stands between game and server. While spoilt, a synchronization either reaches the
        // server and loses its answer, or does not reach it at all; the game sees a broken reply
        // in both cases. Other calls pass through.
        using var wire = new TestServer
        {
            Answer = call => !isSpoilt || call.Path != "api/sync" ? sandbox.Server.Answer(call)
                : (arrives ? sandbox.Server.Answer(call) : new Reply("{}")) with { BreaksOff = true },
        };
        sandbox.Open(server: wire.Url);
        var (gold, hands) = (Player.instance!.Gold, Hands);
        isSpoilt = true;
        foreach (string code in (string[])["GOLD", "GIFT"]) Synchronization.instance!.SetReward(code);
        Assert.Equal(ErrorCause.SyncFailure, sandbox.Synchronize());
        Assert.Equal((gold, hands), (Player.instance.Gold, Hands));

        isSpoilt = false;
        sandbox.Open(server: wire.Url);
        sandbox.Host.Wait(5);
        Assert.Equal((gold + 10, hands + 1), (Player.instance.Gold, Hands));
        // Where the first attempt did arrive, the server has met the codes before. The repetition
        // must still count as the same claim and not as a second one.
        Assert.False(Noxa.Events.instance!.HasEvent(EventId.FanpageRewardAlreadyReceived));
        // Two codes make two hashes, however often they were sent: a repeated code keeps its hash,
        // which lets the server recognise it.
        Assert.Equal(2, wire.Calls.Where(call => call["reward"] != "").Select(call => call["hash"]).Distinct().Count());
    }

    [Fact]
    public void TheLinkOfTheInstallationCountsUntilTheServerHasTakenIt()
    {
        var setup = new RunSetup { Links = new IncomingLinks { InstallUrl = "quillmere://?reward=\"GIFT\"" } };
        using var sandbox = new SandboxGame(Scenario.Shipped.Only("rewardCodes"), setup: setup);
        // The first run has already paid the item. The restart and synchronization below must not
        // claim the code again.
        Assert.Equal(1, Hands);
        sandbox.Open();
        sandbox.Synchronize();
        Assert.False(Noxa.Events.instance!.HasEvent(EventId.FanpageRewardAlreadyReceived));
    }

    [Fact]
    public void ASecondStartHandsItsLinksToTheGameOfItsFolder()
    {
        string folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        var links = new IncomingLinks();
        using var pipe = new LinkPipe(folder, links);
        foreach (string link in (string[])["quillmere://ä", "quillmere://b"])
        {
            // An overlong message goes first. It must neither be handed on, as the next link taken
            // has to equal `link`, nor stop the pipe from serving later senders.
            LinkPipe.Send(folder, new string('a', 20_000));
            // The trailing slash must lead to the same pipe as the folder without it.
            Assert.True(LinkPipe.Send(folder + "/", link));
            string? heard = null;
            Assert.True(SpinWait.SpinUntil(() => links.TryTake(out heard), TimeSpan.FromSeconds(20)));
            Assert.Equal(link, heard);
        }
    }

    /// <summary>
    /// Brings the player to the map with nothing open. The cast yields null when no popup came, and
    /// then nothing is closed. Whoever calls this disposes the sandbox.
    /// </summary>
    private static SandboxGame OnTheMap(int level)
    {
        var sandbox = new SandboxGame(Scenario.Shipped.Only("rewardCodes"), level);
        sandbox.Game.Click("Play");
        (Flow.instance!.CurrentAction as PopupBase)?.Close();
        sandbox.Game.WaitForRest();
        Assert.False(Flow.instance.IsBusy, Flow.instance.ToString());
        return sandbox;
    }

    private static void Later(SandboxGame sandbox, int seconds)
    {
        sandbox.Host.Clock.Advance(seconds);
        sandbox.Host.Wait(1);
    }
}
