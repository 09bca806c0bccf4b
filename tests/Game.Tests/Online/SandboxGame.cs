using System.Collections.Concurrent;
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;

namespace Noxa.Tests.Online;

/// <summary>
/// The real game against the real server, with the sandbox's settings and stand-ins. It stands at its first screen and has synchronized.
/// Each frame waits for the server's answers, so that game time is all a test has to wait for.
/// </summary>
internal sealed class SandboxGame : IDisposable
{
    private readonly DirectoryInfo devices = Directory.CreateTempSubdirectory("quillmere-devices-");
    private readonly ConcurrentQueue<string> calls = [];
    private readonly RunSetup setup;
    private readonly bool draws;
    private Rehearsal? game;

    /// <param name="scenario">Such as <c>Scenario.Shipped.Only("friends", "coins")</c>: the whole of it brings a row of popups.</param>
    /// <param name="level">The player has won all before it.</param>
    /// <param name="setup">Settings and slots on top of the sandbox's.</param>
    /// <param name="opens">False leaves the first start to <see cref="Open"/>.</param>
    public SandboxGame(Scenario scenario, int level = 1, RunSetup? setup = null, bool draws = false, bool opens = true)
    {
        (this.setup, this.draws) = (setup ?? new RunSetup(), draws);
        Server = new DevelopmentServer(new ServerOptions(ContentFolder.Root, scenario) { Log = calls.Enqueue });
        if (opens) Open(level: level > 1 ? level : null);
    }

    public DevelopmentServer Server { get; }

    public Rehearsal Game => game ?? throw new InvalidOperationException("No game is open.");

    public TestHost Host => Game.Host;

    /// <summary>What the server has answered, such as "200 POST /api/sync".</summary>
    public string[] Calls => [.. calls];

    /// <summary>Closes the game and starts it on that device, with what it has saved there. A new device is a new player.</summary>
    /// <param name="server">Another way to the server than the straight one.</param>
    /// <param name="answers">Where they come from.</param>
    /// <param name="answersTerms">False leaves a new player before the terms of use.</param>
    public void Open(
        string device = "first", int? level = null, string? server = null, RequestMode answers = RequestMode.Passthru,
        bool answersTerms = true)
    {
        game?.Dispose();
        game = null;
        var run = setup with { DataFolder = Path.Combine(devices.FullName, device), ServerAnswers = answers };
        game = new Rehearsal(draws, setup: run.InSandbox(server ?? Server.Url, level is null ? null : new Level(level.Value)));
        if (answersTerms) game.WaitForRest();
    }

    /// <summary>Looks at the open game's account on the server, or changes it.</summary>
    public T Account<T>(Func<Account, T> use) => Server.Use(realm => use(realm.Account(Player.instance!.Id.Id)));

    /// <summary>The server sends this event now.</summary>
    public void Send(int eventId, string data = "{}")
    {
        Server.Control("event", $"player={Player.instance!.Id}&id={eventId}&data={Uri.EscapeDataString(data)}");
        Synchronize(allEvents: false);
    }

    public ErrorCause Synchronize(bool allEvents = true)
    {
        var synchronization = Synchronization.instance!;
        Host.WaitUntil(() => !synchronization.IsPending(), 300);
        return Await<ErrorCause>(done =>
        {
            synchronization.OnSynchronized += Hear;
            synchronization.Synchronize(allEvents, force: true);

            void Hear(SynchronizationResult result, ErrorCause cause, int count)
            {
                synchronization.OnSynchronized -= Hear;
                done(cause);
            }
        });
    }

    /// <summary>Starts and ends a level as the board would, without playing it.</summary>
    /// <returns>Whether the server has heard of it.</returns>
    public bool Play(int level, int score = 50_000, int coins = 0, int specialItems = 0, bool wins = true, bool nightmare = false)
    {
        var session = Session.instance!;
        Await<Result>(done => session.StartGame(new Level(level), nightmare, (_, result, _, _, _) => done(result)));
        return !Await<bool>(done => session.EndGame(
            new Level(level), PlayerProgress.instance!.LastLevel, nightmare, wins ? LevelEndReason.Success : LevelEndReason.OutOfMoves,
            score, coins, specialItems, watchedAd: false, skipLocal: false, forceOnline: false, (_, _, isLocal) => done(isLocal)));
    }

    /// <summary>Shows a level's board, by day or as a nightmare, whichever would come next on the map.</summary>
    public void Enter(Level level, bool isNightmare)
    {
        Tutorials.instance!.SetDone("gameNightmare");
        NightmareMode.instance!.DebugSetActive(isNightmare);
        NightmareMode.instance.PlayInNightmareMode = isNightmare;
        var start = DataAsset.Copy(ActionTemplates.StartLevel);
        (start.Level, start.FullReload) = (level, true);
        Flow.instance!.StartAction(start);
        Host.WaitUntil(() => start.IsDone && !Flow.instance.IsBusy);
        Assert.Equal(isNightmare ? SceneNames.InGameNightmare : SceneNames.InGame, Game.Screen);
    }

    /// <summary>Makes a call of the session and waits for its answer.</summary>
    public Result Ask(Action<ISession, ResponseDelegate> call) =>
        Await<Result>(done => call(Session.instance!, (_, result) => done(result)));

    public T Await<T>(Action<Action<T>> begin)
    {
        List<T> answers = [];
        begin(answers.Add);
        Host.WaitUntil(() => answers.Count > 0, 300);
        return Assert.Single(answers);
    }

    public void Dispose()
    {
        game?.Dispose();
        Server.Dispose();
        devices.Delete(recursive: true);
    }
}
