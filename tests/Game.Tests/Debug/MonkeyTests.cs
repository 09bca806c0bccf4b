/*
 * Lets random clicks and keys loose on a game and fails if gold vanishes without a purchase, goods
 * stay away, or unexpected errors are logged. Both tests give the player gold and hand the game to
 * LetLoose, which has Books check the accounts in the frame loop. Each round clicks, sometimes
 * presses a key and now and then ends a level. The run stops when its time is up, at the first
 * fault or when the game is over.
 */
using Noxa.Internal;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Online;
using Xunit.Abstractions;

namespace Noxa.Tests.Debug;

/// <summary>MONKEY_MINUTES and MONKEY_SEED in the environment make a longer or another run.</summary>
public sealed class MonkeyTests(ITestOutputHelper output)
{
    private const int Level = 32, Gold = 5000;

    /// <summary>The monkey is made to be watched. Here it takes so many steps in each frame.</summary>
    private const int Haste = 24, MostSteps = 1000;

    private static readonly double Minutes = double.Parse(Environment.GetEnvironmentVariable("MONKEY_MINUTES") ?? "3");
    private static readonly int Seed = int.Parse(Environment.GetEnvironmentVariable("MONKEY_SEED") ?? "1");

    /// <summary>
    /// Repeated keys are weights: Return comes up in 3 of 8 draws, Tab in 2 and the others in 1.
    /// </summary>
    private static readonly KeyCode[] Keys =
        [KeyCode.Return, KeyCode.Return, KeyCode.Return, KeyCode.Escape, KeyCode.Tab, KeyCode.Tab, KeyCode.Space, KeyCode.Home];

    /// <summary>The stand-ins' dialogs have buttons that let a service fail, which the game logs.</summary>
    private static readonly string[] ChosenByHand = ["Apple Auth error", "PaymentDeclined", "by hand"];

    /// <summary>
    /// The monkeys, the keys and the help all draw from this one source, so an added or moved draw
    /// changes the whole run for a given seed.
    /// </summary>
    private readonly Random random = new(Seed);
    private readonly SortedSet<string> seen = [];

    internal static bool IsChosenByHand(string error) => ChosenByHand.Any(error.Contains);

    [Fact]
    public void InThePlainGameGoldOnlyBuysThings()
    {
        using var game = new Rehearsal();
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(Level), withRocket: false);
        ((IPlayerState)Player.instance!).AddGold(Gold);
        LetLoose(game);
    }

    [Fact]
    public void InTheSandboxGoldOnlyBuysThings()
    {
        using var sandbox = new SandboxGame(Scenario.Shipped, Level);
        // Here the gold is set on the account, and synchronizing brings it to the game.
        sandbox.Account(account => account.Gold = Gold);
        sandbox.Synchronize();
        LetLoose(sandbox.Game);
    }

    private void LetLoose(Rehearsal game)
    {
        var host = game.Host;
        host.FrameTime = 1 / 30.0;
        new Noxa.Seed(takesOrders: true).ForceCustomSeed(Seed);
        // Books notes the gold when it is created, so the starting gold must be there by now.
        var books = new Books();
        host.World.OnPhase(FramePhase.Layout, books.Check);
        host.World.OnPhase(FramePhase.Layout, () => seen.Add((Flow.instance!.CurrentAction as InteractivePopup)?.SceneName ?? game.Screen));
        MonkeyWrapper[] monkeys = [new ClickableObjectsMonkeyWrapper { random = random }, new RandomMonkeyWrapper { random = random }];
        foreach (var monkey in monkeys) monkey.StartWrapper();
        for (double end = Time.UnscaledNow + Minutes * 60; Time.UnscaledNow < end && books.Faults.Count == 0 && !host.IsOver;)
        {
            // One click in five goes to the wholly random monkey.
            Click(host, monkeys[random.Next(5) == 0 ? 1 : 0]);
            if (random.Next(3) == 0) PressKey(host, Keys[random.Next(Keys.Length)]);
            if (random.Next(40) == 0) HelpOn();
        }

        output.WriteLine($"Seen: {string.Join(' ', seen)}\nBought: {string.Join(' ', books.Bought)}");
        string[] faults = [.. books.Faults, .. game.Errors.Distinct().Where(error => !IsChosenByHand(error))];
        Assert.True(faults.Length == 0, string.Join('\n', [.. faults, Flow.instance]));
        Assert.False(host.IsOver, "The monkey has ended the game.");
        Assert.Contains(SceneNames.Map, seen);
    }

    /// <summary>Its pointer goes through the host's hand, so that a second click can follow within a few frames.</summary>
    private void Click(TestHost host, MonkeyWrapper monkey)
    {
        bool isPressed = false;
        // Runs until the monkey lets go. One that never presses is given up after 999 steps, but a
        // press that has begun is followed to its end.
        for (int step = 1; step == 1 || !monkey.GetMouseButtonUp(0) && (isPressed || step < MostSteps); step++)
        {
            monkey.UpdateWrapper();
            // Frames pass only on a press and on every 24th step.
            if (!monkey.GetMouseButtonDown(0) && step % Haste != 0) continue;
            host.MoveTo(monkey.mousePosition);
            if (monkey.GetMouseButtonDown(0)) host.Press();
            isPressed |= monkey.GetMouseButtonDown(0);
            host.Step();
        }
        if (!isPressed) return;
        host.Release();
        host.Step(1 + random.Next(6));
        // The second click comes 1 to 6 frames after the release, when something else may lie
        // there, so the spot is checked anew.
        if (random.Next(3) == 0 && !IsOffLimits(EventSystem.Hit(monkey.mousePosition))) host.Click(monkey.mousePosition);
    }

    private static void PressKey(TestHost host, KeyCode key)
    {
        // While anything off limits is in the world, each key becomes Escape, as Return might
        // confirm it.
        bool wouldEndIt = host.World.Track<OffLimitsToMonkeys>().Count > 0;
        host.PressKey(wouldEndIt ? KeyCode.Escape : key);
    }

    private static bool IsOffLimits(SceneObject? thing) => thing?.GetComponentInParent<OffLimitsToMonkeys>() is not null;

    /// <summary>A monkey hardly ever comes to the end of a level, and the screens after it are the ones that sell.</summary>
    private void HelpOn()
    {
        // A level is ended only when its board awaits a move and has no lesson. One in three is
        // won.
        if (CheatRootController.FindBoard() is not { IsAwaitingMove: true, HasTutorial: false } board) return;
        if (random.Next(3) == 0) board.DebugWinGame(50_000);
        else board.DebugLoseGame(LevelEndReason.OutOfMoves);
    }
}
