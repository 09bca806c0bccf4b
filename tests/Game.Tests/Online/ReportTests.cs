/*
 * Checks the records that a played game sends to the server's report list: tracking for several
 * services, crash reports, tutorial steps and run statistics. A test plays or reopens a
 * SandboxGame, then calls Arrived, which waits until the game's ReportOutbox is empty and reads
 * the list back over http. That list grows over the runs of one sandbox, so expected counts
 * include earlier runs. Steps picks the numbers of the tutorial records out of it.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Remote;
using Noxa.Sandbox;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tracking;

namespace Noxa.Tests.Online;

/// <summary>What a played game tells about itself, as the server gets it.</summary>
public sealed class ReportTests
{
    [Fact]
    public void EachServiceHearsOfANewcomersFirstLevelInItsOwnForm()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        new Journey(sandbox.Game, new Solver.GreedyPlayer().Choose).PlayThrough(2);
        var records = Arrived(sandbox);

        // Value gives the json text of the first matching record, so inner quotes mark a string:
        // the same answer is a number for devtodev, a boolean for facebook and a string for
        // firebase.
        Assert.Equal(("0", "false", "\"False\""), (
            Value("devtodev", "start_game", "nightmare"), Value("facebook", "start_game", "nightmare"),
            Value("firebase", "level_start", "nightmare")));
        Assert.Equal(("\"Success\"", "1", "\"Success\""), (
            Value("devtodev", "end_game", "reason"), Value("facebook", "fb_mobile_level_achieved", "fb_level"),
            Value("firebase", "level_end", "success")));
        Assert.Equal("1", Value("devtodev", "attempts_to_win", "value_to_sum"));
        Assert.Equal($"{Player.instance!.Id}", Value("singular", "user_logged_in", "backend_id"));
        Assert.Equal(Value("facebook", "install_noxa", "user"), Value("devtodev", "install_noxa", "user"));
        Assert.Contains(records, record => record["service"].AsText == "performance" && record["name"].AsText.StartsWith("Scene: "));

        int[] steps = Steps(records);
        // After the opening -1 the steps must come in order, without a gap or a repeat, such as
        // -1, 1, 2, 3; the last may be 27 to 30.
        Assert.Equal([-1, .. Enumerable.Range(1, steps.Length - 1)], steps);
        Assert.Equal("0", Value("devtodev", "first_session_time", "value"));
        Assert.InRange(steps[^1], 27, 30);
        Assert.Empty(sandbox.Game.Errors);

        string Value(string service, string name, string key) =>
            records.First(record => record["service"].AsText == service && record["name"].AsText == name)["values"][key].ToString();
    }

    [Fact]
    public void ACrashIsKeptAndSentWithItsHistoryButWithoutSecrets()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        sandbox.Game.Click("Play");
        Logger.Log("""GET me?access_token=hush1&x=1 {"id_token":"hush2"}""");
        // The loop makes MostFiles + 1 reports, one more than the folder may hold at the end.
        for (int i = 0; i <= CrashReports.MostFiles; i++) Crashlytics.Instance!.GetLevelTracker().ReportLock();
        var report = Arrived(sandbox).First(record => record["service"].AsText == CrashReports.Service)["values"];
        Assert.Contains("Level 1 Seed", report["LEVEL"].AsText);
        Assert.Contains("L InGame`", report["SCENE"].AsText);
        Assert.Contains("/Play`", report["UI"].AsText);
        Assert.Contains("access_token=***&x=1", report["log"].ToString());
        // One token stood in an address and the other in json; neither may remain, though x=1
        // beside them does.
        Assert.DoesNotContain("hush", report.ToString());
        Assert.False(report.Has(MobileCrashlytics.DeviceNameKey));
        Assert.Equal(CrashReports.MostFiles, Directory.GetFiles(CrashReports.Folder).Length);
    }

    /// <summary>The first time the newcomer leaves without an answer.</summary>
    [Fact]
    public void NothingLeavesBeforeTheTermsAreAcceptedAndNothingIsLostByThat()
    {
        string[] beacons = ["POST /reports", "GET /remote_config"];
        using var sandbox = new SandboxGame(Scenario.Quiet, opens: false);
        sandbox.Open(answersTerms: false);
        sandbox.Host.WaitUntil(() => Flow.instance?.CurrentAction is InteractivePopup { IsOpen: true }, 60);
        // This gives a beacon time to go out, should the open popup not hold it back.
        sandbox.Host.Wait(10);
        Assert.DoesNotContain(sandbox.Calls, call => beacons.Any(call.Contains));

        sandbox.Open();
        sandbox.Host.WaitUntil(() => beacons.All(beacon => sandbox.Calls.Any(call => call.Contains(beacon))), 60);
        var records = Arrived(sandbox);
        // The numbering begins once, although the game has been started twice by now.
        Assert.Equal([-1, .. Enumerable.Range(1, 6)], Steps(records).Take(7));
        // The last one belongs to each run.
        Assert.Equal((1, 1, 2), Told(records));

        sandbox.Open();
        Assert.Equal((1, 1, 3), Told(Arrived(sandbox)));

        // A name without records counts 0, since a lookup yields an empty group for it.
        static (int, int, int) Told(JsonNode[] records)
        {
            var names = records.Where(record => record["service"].AsText == "facebook").ToLookup(record => record["name"].AsText);
            return (names["install_noxa"].Count(), names["lives_have"].Count(), names["ad_variant"].Count());
        }
    }

    /// <summary>Three runs, the second without a way to the server.</summary>
    [Fact]
    public void WhatWaitsWhenTheGameIsClosedIsSentOnceByALaterRun()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet.With("""{"remoteConfig":{"app_rating_multiple":true}}"""));
        sandbox.Host.Wait(1);
        CookieManager.instance!.Set(Cookie.RATING_SUGGEST_SHOWED, true, TimePeriod.Day);
        // The first pass notes a speed and reopens without the server; the second notes another in
        // that cut-off run and reopens with null, which stands for the sandbox's own server. Both
        // speeds, and one ready notice from each of the three runs, must then have arrived once.
        foreach (string? server in (string?[])["http://127.0.0.1:1/", null])
        {
            TrackingEvents.instance!.GameSpeed(2);
            sandbox.Open(server: server);
        }
        string[] names = [.. Arrived(sandbox).Select(record => record["name"].AsText)];
        Assert.Equal([3, 2, 2], new[] { "remote_notification_ready", "last_app_rating", "game_speed" }.Select(
            name => names.Count(name.Equals)));
    }

    /// <summary>Earlier editions noted under the player's own keys who plays.</summary>
    [Fact]
    public void AnUpdateTakesNobodyForSomebodyNew()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        Arrived(sandbox);
        var id = Player.instance!.Id;
        // The id moves from the two current keys to keys that begin with the player's id. The next
        // start must recognise the player there, so the single login record is the one from the
        // first run.
        foreach (string key in (string[])[PlayerTracking.LastIdKey, PlayerTracking.FirstIdKey])
        {
            Machine.Preferences.DeleteKey(key);
            Machine.Preferences.SetString($"{id}_{key}", $"{id}");
        }
        sandbox.Open();
        Assert.Single(Arrived(sandbox), record => record["name"].AsText == "user_logged_in");
    }

    [Fact]
    public void RemoteSwitchesHoldWhereTheyHaveTheRightType()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet.With("""{"remoteConfig":{"app_rating_interval":77,"possible_payer":"yes"}}"""));
        // A newcomer's first run asks for them when the terms are accepted; they hold from the next one on.
        sandbox.Host.Wait(1);
        sandbox.Open();
        var switches = RemoteConfig.instance!;
        // The 77 has the right type and holds; "yes" is no boolean, so PossiblePayer stays false;
        // TestProperty was not sent and keeps its default.
        Assert.Equal((77, false, "default value"), (switches.AppRatingInterval, switches.PossiblePayer, switches.TestProperty));
    }

    [Fact]
    public void TheFirstRunsStatisticsAreSentAndTheNextRunSendsWhatWasSavedLater()
    {
        using var sandbox = new SandboxGame(
            Scenario.Quiet, setup: new() { Settings = [JsonNode.Parse("""{"backend.tracking.perf.interval_seconds":9}""")] });
        sandbox.Host.Wait(125);
        sandbox.Open();
        var statistics = Arrived(sandbox).Where(record => record["call"].AsText == "statistics").ToLookup(record => record["name"].AsText);
        Assert.NotEmpty(statistics["period"]);
        // The data value is a string that itself holds json, hence the second parse.
        Assert.True(JsonNode.Parse(Assert.Single(statistics["firstRun"])["values"]["data"].AsText)["first_launch"].AsBool);
        var saved = JsonNode.Parse(Assert.Single(statistics["previousRun"])["values"]["data"].AsText);
        Assert.True(saved["frames"]["times"][SceneNames.StartScreen][0].AsInt > 1000);
    }

    [Fact]
    public void AGameThatIsWatchedLeavesNoGarbageInItsFrames()
    {
        using var sandbox = new SandboxGame(Scenario.Quiet);
        // Waiting records are sent first, and the host is then told not to wait for web answers,
        // so that this work does not count as garbage of the measured steps.
        Arrived(sandbox);
        sandbox.Host.WebPatience = TimeSpan.Zero;
        Assert.Equal(0, Garbage.Of(() => sandbox.Host.Step(60)));
    }

    [Fact]
    public void TheShippedGameKeepsNoRecord()
    {
        // This rehearsal lacks the sandbox's settings. Its outbox stays closed, so the error below
        // is neither queued nor written to a cache file.
        using var game = new Rehearsal();
        game.Click("Play");
        TrackingEvents.instance!.Error("for nobody");
        Assert.Equal((false, 0), (ReportOutbox.instance!.IsOpen, ReportOutbox.instance.Waiting.Count));
        Assert.Empty(Directory.GetFiles(Machine.Folders.PersistentData, ReportOutbox.CacheName, SearchOption.AllDirectories));
    }

    private static int[] Steps(JsonNode[] records) =>
        [.. records.Where(record => record["call"].AsText == "tutorial").Select(record => record["values"]["step"].AsInt)];

    /// <summary>
    /// The first wait gives fresh notes time to reach the outbox, which might otherwise look empty
    /// too early. The result holds what the server has gathered so far, one json object a line,
    /// including records of earlier runs that a previous call has already returned.
    /// </summary>
    internal static JsonNode[] Arrived(SandboxGame sandbox)
    {
        sandbox.Host.Wait(1);
        sandbox.Host.WaitUntil(() => ReportOutbox.instance!.Waiting.Count == 0, 120);
        using var client = new HttpClient();
        return [.. client.GetStringAsync(sandbox.Server.Url + "reports").Result.Split('\n').Select(JsonNode.Parse)];
    }
}
