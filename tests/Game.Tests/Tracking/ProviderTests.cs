/*
 * Drives the analytics providers by hand and reads back the records they leave in a ReportOutbox,
 * so most checks look at what is queued and not at traffic. A provider gets the outbox through its
 * service; calls go in at the provider and come out in Waiting, in the order they were handed
 * over. The Firebase cases also hang on the static FirebaseInstances.Handler, which has to be
 * ready before that provider passes anything on. The last two tests leave the providers aside and
 * check the size limits of the outbox itself and of a crash history.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.GoldMineFeature;
using Noxa.Tests.Startup;
using Noxa.Tracking;

namespace Noxa.Tests;

/// <summary>The rules by which providers hold reports back, repeat none and stay bounded.</summary>
public sealed class ProviderTests : GameTest
{
    /// <summary>
    /// The delegate answers false throughout; the test with a real server counts on that when it
    /// expects no call to arrive.
    /// </summary>
    private readonly ReportOutbox outbox = new(() => false);

    private string[] Names => [.. outbox.Waiting.Select(record => record["name"].AsText)];

    [Fact]
    public void WhatIsNewsOnlyOnceIsSentOnce()
    {
        ITrackingEvents provider = new DevToDevTrackingProvider(new TrackingId(), new DevToDevService(outbox));
        // Of null, 1 and 2 just group 1 is expected: a missing group is no news, and once a group
        // was told a later one is dropped.
        foreach (int? group in (int?[])[null, 1, 2]) provider.ABTest("price", new ABTest { Group = group });
        // The status text joins state and count, so 3, 3, 2 gives covered3 and covered2, and the
        // repeated 3 is swallowed.
        foreach (int dynamites in (int[])[3, 3, 2]) provider.GoldMineStatus(GoldMineState.Covered, dynamites, 24);
        provider.GoldMineStatus(GoldMineState.NotAvailable, 0, 0);
        // A gain of 0 leaves no record, while the gain of 4 below arrives with value_to_sum 4.
        provider.CoinsGained(0, Coins.CoinIcon.Coin, 10, [5]);
        provider.CoinsGained(4, Coins.CoinIcon.Coin, 10, [5, 10, 20]);
        Assert.Equal(
            [
                """{"group":1}""", """{"status":"covered3","level_unlock":24}""", """{"status":"covered2","level_unlock":24}""",
                """{"type":"silver_coins","rewards":2,"value_to_sum":4}""",
            ],
            outbox.Waiting.Select(record => record["values"].ToString()));
    }

    [Fact]
    public void AnotherAccountReplacesTheUserAndLeavesAnOrphan()
    {
        var (first, second) = (new TrackingId { BackendUserId = new(7) }, new TrackingId { BackendUserId = new(8) });
        var provider = new DevToDevTrackingProvider(first, new DevToDevService(outbox));
        provider.SetTrackingId(first);
        provider.SetTrackingId(second);
        // The order is the point: the card with True has to be written while user 7 is still the
        // current one, before replaceUserId 8 switches to the new account.
        Assert.Equal(
            ["setUserId 7", "userCard False", "userCard True", "replaceUserId 8", "userCard False"],
            outbox.Waiting.Select(it => $"{it["call"].AsText} {it["values"]["value"].TextOrNone ?? it["name"].AsText}"));
    }

    [Fact]
    public void TheLatestCallsWaitForTheAnalyticsServiceAndKeepTheirOrder()
    {
        ITrackingEvents provider = new FirebaseTrackingProvider(new AnalyticsService(outbox));
        // The loop runs once more than the queue holds, so day 0 is pushed out and days 1 to 50
        // remain.
        for (int days = 0; days <= FirebaseTrackingProvider.DELAYED_MAX_LENGTH; days++) provider.LastAppRating(days);
        // This early call is neither kept for later nor remembered as sent: it is missing from the
        // days below, and the first payer call after the service is ready still goes out.
        provider.SetUserPropertyPayer(true);
        Assert.Empty(outbox.Waiting);
        FirebaseInstances.Handler = new ReadyService();
        // The next call after the service is ready releases the held ones first and then itself,
        // which makes 1 to 51 without a gap.
        provider.LastAppRating(51);
        Assert.Equal(Enumerable.Range(1, 51), outbox.Waiting.Select(record => record["values"]["days"].AsInt));
        provider.SetUserPropertyPayer(true);
        provider.SetUserPropertyPayer(true);
        Assert.Single(Names, "payer");
    }

    [Fact]
    public void AnInstallationWaitsForItsAttribution()
    {
        FirebaseInstances.Handler = new ReadyService();
        ITrackingEvents provider = new FirebaseTrackingProvider(new AnalyticsService(outbox));
        provider.Install(null, "new");
        provider.UserPropertiesSet();
        provider.Conversion("""{"af_status":"odd","ad_id":7}""");
        provider.ConversionDataParsed();
        // Parsing is reported twice, yet install_noxa is expected once, and after the conversion
        // although Install was called first.
        provider.ConversionDataParsed();
        Assert.Equal(["memory_leak", "conversion", "install_noxa"], Names);
        // Text keeps its JSON quotes inside the value, the number 7 becomes plain text, and keys
        // missing from the input read "empty".
        Assert.Equal("""{"source":"\"odd\"","medium":"empty","campaign":"empty","cp1":"7"}""", outbox.Waiting[1]["values"].ToString());
    }

    [Fact]
    public void APageKeepsABoundedQueueUntilThePlayerLogsIn()
    {
        Machine.Texts = new TextFolder(ContentFolder.Root);
        _ = new TestDevice(PlatformKind.Web);
        var provider = new FacebookTrackingProvider(new TrackingId(), new AppEventService(outbox));
        // Twice the limit is offered, so half of the calls must be given up.
        for (int i = 0; i < 2 * FacebookTrackingProvider.MostAwaiting; i++) provider.TestUser();
        provider.SendAwaiting();
        Assert.Empty(outbox.Waiting);
        // Creating a device replaces the web one, after which the same SendAwaiting lets the queue
        // go; the second call proves that it was emptied.
        _ = new TestDevice();
        provider.SendAwaiting();
        provider.SendAwaiting();
        Assert.Equal(FacebookTrackingProvider.MostAwaiting, outbox.Waiting.Count);
    }

    [Fact]
    public void NothingLeavesBeforeThePlayerAgreesAndTheOutboxStaysBounded()
    {
        using var server = new Backend.TestServer();
        outbox.SendTo(server.Url);
        // One record more than fits, named from 0 upwards, so record 0 is dropped and the first
        // one left is named 1.
        for (int i = 0; i <= ReportOutbox.MostWaiting; i++) outbox.Add("any", "event", $"{i}");
        outbox.Update();
        // A send would run in the background, so it gets time to reach the server; without the
        // pause the empty list would prove little.
        Thread.Sleep(100);
        Assert.Empty(server.Calls);
        Assert.Equal((ReportOutbox.MostWaiting, "1"), (outbox.Waiting.Count, outbox.Waiting[0]["name"].AsText));
    }

    [Fact]
    public void AHistoryDropsItsOldestRecordsAndSurvivesOneThatIsTooLong()
    {
        var history = new CrashlyticsContainer(1019);
        // A record takes 9 digits and a separator, 10 characters. 102 of them make 1020, over the
        // limit of 1019, so the oldest goes and 101 records with 1010 characters stay.
        for (int i = 0; i < 102; i++) history.Add($"{i:D9}");
        Assert.Equal((1010, "000000001`"), (history.ToString().Length, history.ToString()[..10]));
        // Longer than the whole limit: the start of it must still follow the newest earlier
        // record.
        history.Add(new string('x', 5000));
        Assert.Contains("000000101`xxx", history.ToString());
    }

    private sealed class ReadyService : MockFirebaseHandler
    {
        public override bool IsReady() => true;
    }
}
