/*
 * Sends a player through twelve random deeds while the network switches on and off, and checks
 * after each that the map shows what the player owns. A callback in the input phase flips the
 * connection through Cut, also during waits and levels, and the test server breaks off calls while
 * it is cut. Act draws a deed and Compare clears the popups before reading the map. In the end the
 * network stays on until a synchronization succeeds, and only then is the gold compared with the
 * server's.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;

namespace Noxa.Tests.Festivities;

/// <summary>One long visit on a train: the network comes and goes at any moment, also between a call and its answer.</summary>
public sealed class TunnelTests : EventGame
{
    /// <summary>
    /// An average, not a fixed beat: the frame callback turns it into a chance per frame.
    /// </summary>
    private const double SecondsBetweenChanges = 6;

    private static readonly Scenario Rounds = Scenario.Quiet.With("""
        {
          "welcomeGold": 150,
          "coins": { "seconds": 300, "pauseSeconds": 30, "tiers": [
            { "needs": 4, "rewards": [{ "id": 80, "amount": 1 }, { "id": 102, "amount": 2 }] },
            { "needs": 9, "rewards": [{ "id": 80, "amount": 5 }] },
            { "needs": 15, "rewards": [{ "id": 1, "amount": 1 }, { "id": 2, "amount": 1 }] }] },
          "specialItems": { "seconds": 600, "pauseSeconds": 30, "icon": "cake", "showRewards": true, "tiers": [
            { "needs": 5, "rewards": [{ "id": 80, "amount": 3 }] },
            { "needs": 12, "rewards": [{ "id": 2, "amount": 1 }] },
            { "needs": 20, "rewards": [{ "id": 80, "amount": 9 }] }] }
        }
        """);

    private readonly List<string> deeds = [];
    private Random random = null!;
    private bool isTravelling = true, isCut;

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void TheMapShowsWhatThePlayerHasWheneverTheNetworkComesAndGoes(int seed)
    {
        random = new Random(seed);
        Begin(Rounds, level: 41);
        // The parity of the body's length settles whether a cut call arrives. An even one is
        // handled by the server before the connection breaks off; an odd one never reaches it. The
        // choice needs no draw from random, so calls don't shift the sequence of deeds.
        using var wire = new TestServer
        {
            // A call that is cut off may have arrived or not.
            Answer = call => !isCut ? Sandbox.Server.Answer(call)
                : (call.Body.Length % 2 == 0 ? Sandbox.Server.Answer(call) : new Reply("{}")) with { BreaksOff = true },
        };
        Sandbox.Open(server: wire.Url);
        Tutorials.instance!.SetDone("specialCoins");
        EnterMap();
        World.Current.OnPhase(FramePhase.Input, () =>
        {
            // The chance grows with the frame's length: 0.1 s gives 0.1 / 6, about 1.7 percent,
            // which makes one change in six seconds on average at any frame rate.
            if (isTravelling && random.NextDouble() < Time.UnscaledDeltaTime / SecondsBetweenChanges) Cut(!isCut);
        });
        for (int step = 0; step < 12; step++)
        {
            Act();
            Compare();
        }
        // The callback has to be stopped first, or it could cut the network again during the final
        // wait.
        isTravelling = false;
        Cut(false);
        Host.WaitUntil(() => Reachability.instance!.InternetReachable && Sandbox.Synchronize() == ErrorCause.NoError, 300);
        Compare();
        // The deeds stand on both sides so that a failure prints the whole journey. Compare does
        // the same with told.
        Assert.Equal((string.Join(' ', deeds), Gold), (string.Join(' ', deeds), ServerGold));
    }

    private void Cut(bool isOff)
    {
        // One flag tells the game that it is offline, the other breaks calls that reach the server
        // anyway. They change together.
        Reachability.IsSwitchedOff = isCut = isOff;
        deeds.Add(isOff ? "(off)" : "(on)");
    }

    /// <summary>
    /// Of eight equal draws, 0 loses a level, 1 to 4 win one, 5 buys, 6 waits up to 19 seconds, and
    /// 7 opens the coin box if it can be seen.
    /// </summary>
    private void Act()
    {
        int deed = random.Next(8);
        deeds.Add($"{deed}");
        if (deed < 5) PlayLevel(wins: deed > 0);
        else if (deed == 5) Sandbox.Ask((session, answer) => session.Buy(ProductId.GrabberHand, 1, answer));
        else if (deed == 6) Host.Wait(random.Next(20));
        else if (Sees("CoinBox")) Click("CoinBox");
    }

    private void PlayLevel(bool wins)
    {
        // Without lives no level could be entered, and several losses in a row would end the walk
        // here.
        if (Player.instance!.Lives == 0) ((IPlayerState)Player.instance).AddLives(3, asExtraLives: false);
        var board = EnterLevel();
        board.DebugAddCoins(random.Next(2, 9));
        board.DebugAddSpecialItems(random.Next(2, 9));
        if (wins) board.DebugWinGame(90_000);
        else board.DebugLoseGame(LevelEndReason.OutOfMoves);
        Host.WaitUntil(() => Flow.instance!.CurrentAction is PopupBase { IsOpen: true }, 60);
        // Popups can follow one another on the way back, so they are left again and again, a frame
        // apart, until the map is reached.
        while (Sandbox.Game.Screen != SceneNames.Map)
        {
            LeavePopups();
            Host.Step();
        }
    }

    /// <summary>As a player does who isn't interested. Rewards are theirs all the same.</summary>
    private void LeavePopups()
    {
        for (Sandbox.Game.WaitForRest(); Flow.instance!.CurrentAction is PopupBase; Sandbox.Game.WaitForRest())
            Host.PressKey(KeyCode.Escape);
    }

    /// <summary>
    /// Popups are left before and after the wait, because rewards and late answers can open new
    /// ones during it.
    /// </summary>
    private void Compare()
    {
        LeavePopups();
        Host.Wait(2);
        LeavePopups();
        if (ShownGold != $"{Gold}")
        {
            // An answer may have brought gold at this very moment, which is still counted up or waits for its popup.
            Host.Wait(2);
            LeavePopups();
        }
        var (coins, items) = (Coins.instance!, SpecialItems.instance!);
        string told = string.Join(' ', deeds);
        // While the player is immortal the counter shows no number, so an empty text is expected.
        string lives = Player.instance!.IsImmortal ? "" : $"{Player.instance.Lives}";
        Assert.Equal((told, $"{Gold}", lives), (told, ShownGold, Host.Find<LifeCounter>().GetComponent<Text>()!.Value));
        Assert.Equal((told, 0, 0), (told, coins.PendingRewards.Count(), items.PendingRewards.Count()));
        foreach (var element in Enum.GetValues<MapUiController.HudElementType>())
        {
            // A modifier holds back part of a displayed value. Their sum must be 0 for each
            // element, or the map would show something other than what is owned.
            int heldBack = MapUiController.instance!.GetModifiers(element).Sum(modifier => modifier.Value);
            Assert.Equal((told, element, 0), (told, element, heldBack));
        }
        if (!Sees("CoinBox") || !coins.HasCurrentEvent) return;
        int amount = coins.RelativeAmount(coins.TotalAmount, coins.NextRequirement());
        Assert.Equal(
            (told, $"{amount} / {coins.RelativeRequirement()}"),
            (told, Host.Find("CoinBox").GetComponent<MapEventConfigurator>()!.ProgressText!.Value));
    }
}
