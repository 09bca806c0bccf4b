/*
 * Plays the start of the game against a local TestServer whose Answer the tests set, with a
 * TestDevice as the browser or phone around it. Answers held back by a TaskCompletionSource show
 * what the game does before they arrive: the browser stays on its startup screen, the device goes
 * on to its start screen. Await drives the game until the expected requests or screens are there.
 * The TestDevice has to be made before the game's first step, since its constructor puts itself
 * into Machine, where the settings are read.
 */
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Tests.Online;

namespace Noxa.Tests.Startup;

/// <summary>The start of a game that has a server: a device never waits for it, a browser can't do without.</summary>
public sealed class ServerStartTests : IDisposable
{
    private readonly Rehearsal game = new();
    private readonly TestServer server = new();

    private string[] Paths => [.. server.Calls.Select(call => call.Path).Where(path => path.StartsWith("api/", StringComparison.Ordinal))];

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData("", SceneNames.InGame)]
    [InlineData("""{"levelId":1,"episodeId":1,"score":900,"stars":1}""", SceneNames.Map)]
    public void ABrowserWaitsForItsServerAndHasNoStartScreen(string progress, string firstScreen)
    {
        // TestDevice writes the server's address into all three settings first, then this points
        // mobile_url elsewhere; a browser that used it would never send the requests awaited
        // below.
        _ = new TestDevice(PlatformKind.Web)
        {
            Server = server.Url, Settings = config => config["backend"]["mobile_url"] = "http://127.0.0.1:1/",
        };
        var init = new TaskCompletionSource();
        string data = Machine.Texts.Read("InitialData")!;
        string level = File.ReadAllText(GameResources.GetUrlFor("Level1.json"));
        server.Answer = call => call.Path switch
        {
            "api/initialData" => new Reply(data),
            "api/init" => new Reply($$"""{"user":{"id":5,"lives":5,"maxLives":5},"progress":[{{progress}}]}""") { After = init.Task },
            "api/startGame" => new Reply(level),
            _ => new Reply("{}"),
        };
        // These are under way side by side, and arrive in any order.
        string[] later = ["api/goldMine", "api/init", "api/specialBoosters"];
        Await(() => later.All(path => Paths.Contains(path)));
        game.Host.Wait(2);
        // The first request must be initialData; the rest are sorted, as their order is open, and
        // match only if nothing else was asked for.
        Assert.Equal(["api/initialData", .. later], Paths.Take(1).Concat(Paths.Skip(1).Order(StringComparer.Ordinal)));
        Assert.Equal(SceneNames.Startup, game.Screen);
        Assert.Equal($"{Universe.instance!.GetLastSupportedLevel()}", game.Host.Find<PreloaderLevelsConfigurator>().Counter.Value);

        // Lets the answer to api/init go. Without progress the game opens a level at once, with
        // one finished level it opens the map.
        init.SetResult();
        Await(() => game.Screen == firstScreen && !SceneUtils.HasScene(SceneNames.Startup));
        Assert.IsType<WebSession>(Session.instance);
        Assert.Null(Synchronization.instance);
        Assert.Empty(Directory.GetFileSystemEntries(Machine.Folders.PersistentData));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("api/initialData")]
    [InlineData("api/init")]
    public void ABrowserThatIsRefusedSaysSoAndGoesNoFurther(string refused)
    {
        var page = new TestDevice(PlatformKind.Web) { Server = server.Url };
        server.Answer = call => new Reply("{}", call.Path == refused ? 404 : 200);
        Await(() => page.Alerts.Count > 0);
        game.Host.Wait(2);
        Assert.Equal((refused + " failed", SceneNames.Startup), (Assert.Single(page.Alerts), game.Screen));
    }

    [Fact]
    public void ADeviceShowsItsFirstScreenBeforeAnyAnswerAndNewsOfAnUpdateAfterIt()
    {
        _ = new TestDevice { Server = server.Url, Settings = config => config["backend"].Remove("mobile_url") };
        var slow = new TaskCompletionSource();
        using var backend = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Quiet));
        server.Answer = call => call.Path switch
        {
            "" => new Reply("pong"),
            "api/appUpdate" => new Reply("""{"forceUpdate":true}""") { After = slow.Task },
            _ => backend.Answer(call),
        };
        game.WaitForRest();
        Assert.Equal(SceneNames.StartScreen, game.Screen);

        slow.SetResult();
        Await(() => Paths.Contains("api/sync") && Flow.instance!.CurrentAction is ShowAppUpdatePopup { IsOpen: true, forceUpdate: true });
        // The question for an update goes its own way beside them.
        Assert.Equal(["api/login", "api/initialMobileData", "api/sync"], Paths.Except(["api/avatars", "api/appUpdate"]).Take(3));
        Assert.Empty(game.Errors);

        // From the next start on, this player's settings have keys of their own.
        game.Reopen();
        game.WaitForRest();
        Assert.True(Player.instance!.Id.IsValid);
        Language.instance!.CurrentLang = "de";
        game.Reopen();
        game.WaitForRest();
        Assert.Equal("de", Language.instance!.CurrentLang);
    }

    [Fact]
    public void WhatAStartAsksForIsAskedThoughTheLoginFailedAndTheMapWasFirst()
    {
        _ = new TestDevice { Server = server.Url, Settings = config => config["backend"].Remove("mobile_url") };
        using var backend = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Quiet));
        bool isOut = true;
        // While isOut holds, the bare address still answers and every other path is refused: the
        // server can be reached, but no login works.
        server.Answer = call => call.Path == "" ? new Reply("pong") : isOut ? new Reply("", 404) : backend.Answer(call);
        game.WaitForRest();
        // The failed login must be over before the server recovers, or its answer could already be
        // a good one.
        Await(() => Paths.Contains("api/login") && !Session.instance!.PendingLogin);
        isOut = false;
        Synchronization.instance!.Synchronize(allEvents: false, force: true);
        Await(() => Paths.Contains("api/initialMobileData"));
        // Waits for a later request, so that a second api/initialMobileData had its chance to show
        // before they are counted.
        Await(() => Paths[^1] != "api/initialMobileData");
        Assert.Single(Paths, "api/initialMobileData");
    }

    /// <summary>Whoever runs a server names its address, as the settings' first line about it asks for.</summary>
    [Fact]
    public void OneAddressIsEnoughToPlayWithAServer()
    {
        // Server stays unset, so TestDevice changes no address and reports no network; url alone,
        // even without its closing slash, must lead to a sync.
        _ = new TestDevice { Settings = config => config["backend"]["url"] = server.Url.TrimEnd('/') };
        using var backend = new DevelopmentServer(new ServerOptions(ContentFolder.Root, Scenario.Quiet));
        server.Answer = backend.Answer;
        game.WaitForRest();
        Await(() => Paths.Contains("api/sync"));
    }

    /// <summary>
    /// A browser's folder is built of version and revision, each without its ending: 2.3.5f1 gives
    /// 2.3.5 and 1234++ gives 1234.
    /// </summary>
    [Theory]
    [InlineData(PlatformKind.Web, "AssetBundles/2.3.5/1234/")]
    [InlineData(PlatformKind.Android, "AssetBundles/")]
    public void OnlyABrowserKeepsTheBundlesOfItsBuildsApart(PlatformKind platform, string folder) =>
        Assert.Equal(folder, AssetBundles.GetFolder("1234++", "2.3.5f1", platform));

    /// <summary>The server lives in real time.</summary>
    private void Await(Func<bool> condition) => game.Host.WaitUntil(() =>
    {
        // Gives up a millisecond of real time per check, so that answers can arrive before the 300
        // seconds are used up.
        Thread.Sleep(1);
        return condition();
    }, atMostSeconds: 300);
}
