/*
 * Drives the reachability check with a hand-moved clock and a local server, and compares what its
 * two events report. Open builds a Reachability whose events both append text to one shared list,
 * Run moves the clock second by second, and WaitFor clears that list and runs until enough lines
 * have come. The constructor hands clock and desktop to Machine before a test opens anything. Two
 * tests look at neighbours of the check: what a failed login reports, and which downloads replace
 * a cached file.
 */
using System.Diagnostics;

namespace Noxa.Tests.Backend;

public sealed class ReachabilityTests : GameTest
{
    private readonly TestClock clock = new();
    private readonly TestServer server = new();
    private readonly Desktop desktop = new();
    private readonly List<string> heard = [];

    public ReachabilityTests()
    {
        Machine.Clock = clock;
        Machine.Application = desktop;
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AGameWithoutAServerIsOfflineAndAsksNobody()
    {
        var reachability = Open("");
        // Two hundred seconds span three check intervals of 60, so a check that ran on schedule
        // and succeeded would have left a True in the list.
        Run(reachability, 200);
        Assert.False(reachability.InternetReachable);
        Assert.DoesNotContain("True", heard);
    }

    [Fact]
    public void OneFailureIsCheckedAgainAndTwoMeanOffline()
    {
        int code = 200;
        bool failsOnce = false;
        server.Answer = _ =>
        {
            // The flag is used up by the first call that sees it: that one gets 500, and the
            // repeat gets the current code again.
            int said = failsOnce ? 500 : code;
            failsOnce = false;
            return new Reply("", said);
        };
        var reachability = Open(server.Url);
        Assert.True(reachability.InternetReachable);
        WaitFor(reachability, ["ReachableViaLocalAreaNetwork", "True"]);
        Assert.Single(server.Calls);
        // The check gets 500 and its repeat 200, so the calls rise from 1 to 3 and True is
        // reported again. With 404 below both fail, which makes 5 calls and one False.
        failsOnce = true;
        WaitFor(reachability, ["True"]);
        Assert.Equal(3, server.Calls.Length);
        code = 404;
        WaitFor(reachability, ["False"]);
        Assert.Equal(5, server.Calls.Length);
        code = 304;
        WaitFor(reachability, ["True"]);
    }

    [Fact]
    public void AMachineWithoutANetworkReachesOnlyAServerOfItsOwn()
    {
        var far = Open("http://far.invalid/");
        desktop.Reach = NetworkReachability.NotReachable;
        WaitFor(far, ["False"]);
        // The desktop still says NotReachable here, yet a server on the loopback address is asked
        // and found.
        WaitFor(Open(server.Url), ["ReachableViaLocalAreaNetwork", "True"]);
    }

    [Fact]
    public void AFailedLoginTellsTheServerFromTheWeb()
    {
        // One server plays both parts: it answers 200 under "web" and 503 for every other path.
        server.Answer = call => new Reply("", call.Path == "web" ? 200 : 503);
        var config = new Config($$"""{"reachability":{"url":"{{server.Url}}"} }""");
        new ConnectivityTester(RoutineHost.instance!, config, Open(server.Url), Recorder.Of<Noxa.Backend.ITrackingEvents>(heard))
        {
            PublicUrl = server.Url + "web",
        }.TestAndTrack();
        WaitUntil(() => heard.Count > 0);
        Assert.Equal(["FacebookConnectDetails(True, wifi, wifi, False, True)"], heard);
    }

    [Theory]
    [InlineData("new", 200, "new")]
    [InlineData("Not found", 404, "old")]
    [InlineData("GIF89a2", 200, "old")]
    public void OnlyGoodDownloadsAreKept(string body, int code, string kept)
    {
        using var folders = new TestFolders();
        Machine.Folders = folders;
        DownloadCache.Save("picture", "old"u8.ToArray());
        server.Answer = _ => new Reply(body, code);
        var sending = new CachedWebRequest(server.Url, "picture").Send();
        // The request is an enumerator stepped by hand. The first step yields the running
        // operation, and the second may come only when that is done, because it deals with the
        // result.
        sending.MoveNext();
        WaitUntil(() => ((IAsyncOperation)sending.Current!).IsDone);
        sending.MoveNext();
        // The third case shows that a code of 200 is not enough: the body can also keep a download
        // out of the cache.
        Assert.Equal(kept, new CachedWebRequest("picture").Text);
    }

    private void WaitUntil(Func<bool> condition)
    {
        // Gives up silently after 20 real seconds, so the caller's next assertion has to notice.
        for (var patience = Stopwatch.StartNew(); !condition() && patience.Elapsed.TotalSeconds < 20; Thread.Sleep(1)) Frames();
    }

    private Reachability Open(string url)
    {
        var config = new Config($$"""{"reachability":{"url":"{{url}}","timeout_seconds":10,"check_interval_seconds":60} }""");
        var reachability = new Reachability(RoutineHost.instance!, new TimeProvider(), config);
        reachability.OnInternetReachable += isReachable => heard.Add(isReachable.ToString());
        reachability.OnReachabilityChanged += network => heard.Add(network.ToString());
        return reachability;
    }

    private void Run(Reachability reachability, int seconds)
    {
        for (int i = 0; i < seconds; i++)
        {
            clock.Advance(1);
            reachability.Update();
            Frames();
        }
    }

    private void WaitFor(Reachability reachability, string[] expected)
    {
        heard.Clear();
        // Each pass is a second on the test clock but only about a millisecond of sleep, so a
        // 60-second interval passes quickly while the server still gets real time to answer.
        for (var patience = Stopwatch.StartNew(); heard.Count < expected.Length && patience.Elapsed.TotalSeconds < 20; Thread.Sleep(1))
            Run(reachability, 1);
        Assert.Equal(expected, heard);
    }

    private sealed class Desktop : PlainApplication
    {
        public NetworkReachability Reach { get; set; } = NetworkReachability.ReachableViaLocalAreaNetwork;

        public override NetworkReachability Network => Reach;
    }
}
