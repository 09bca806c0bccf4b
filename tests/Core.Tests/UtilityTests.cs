/*
 * Pins down the small helpers: sorting, versions, encryption, weighted picks, queues,
 * enumerations, processes, timers and JSON values. Each test calls its helper directly; what they
 * share is the clock and the log of the base class. Some expect an empty log after good input and
 * then count or index the entries that bad input leaves, so the order of calls matters there. The
 * alias makes Random mean Noxa's class and not System.Random.
 */
using Random = Noxa.Random;

namespace Noxa.Tests;

public class UtilityTests : TestRun
{
    /// <summary>
    /// One value has two names and one is negative, the two cases in which stepping through an
    /// enumeration can stand still or go astray.
    /// </summary>
    private enum Signs
    {
        Negative = -1,
        Zero = 0,
        One = 1,
        AlsoOne = 1,
    }

    /// <summary>
    /// Runs of digits compare by value, so 9 comes before 10, and "a2b" before "a10a" although b
    /// follows a. With equal values the one with more leading zeros comes first. Case doesn't
    /// count, and the Arabic-Indic two sorts before 10.
    /// </summary>
    [Theory]
    [InlineData("file9", "file10", -1)]
    [InlineData("file010", "file10", -1)]
    [InlineData("a2b", "a10a", -1)]
    [InlineData("x2", "x02", 1)]
    [InlineData("x2", "X2", 0)]
    [InlineData("level", "level 1", -1)]
    [InlineData("1a", "a", -1)]
    [InlineData("n٢", "n10", -1)]
    [InlineData("", "", 0)]
    public void NamesWithNumbersSortAsPeopleExpect(string a, string b, int order)
    {
        Assert.Equal(order, Math.Sign(SortUtil.CompareNatural(a, b)));
        // Swapped arguments must give the opposite sign, or a sort could contradict itself.
        Assert.Equal(-order, Math.Sign(SortUtil.CompareNatural(b, a)));
    }

    [Fact]
    public void VersionsCompareThroughTheirNumbers()
    {
        string[] games = ["", "1.12.3", "7", "1.2.3.4"];
        // Each part takes three decimal digits, counted from the last one: "1.12.3" is 1 *
        // 1,000,000 + 12 * 1,000 + 3. A single "7" therefore stays 7.
        Assert.Equal([0, 1_012_003, 7, 1_002_003_004], games.Select(text => new BundleVersion(text).ToLong()));
        string[] systems = ["13.2", "14.0beta3"];
        // Here the first part has a fixed place at 10^15 and the second at 10^12, so versions of
        // different lengths can be compared. What follows the number in "0beta3" is dropped.
        Assert.Equal([13_002_000_000_000_000, 14_000_000_000_000_000], systems.Select(text => new SystemVersion(text).ToLong()));
        Assert.Empty(Logged);
        // A faulty part makes the whole bundle version 0, whereas the system version leaves it out
        // and lets the 3 move up into second place. The two faults leave two log entries together.
        Assert.Equal((0, 1_003_000_000_000_000), (new BundleVersion("1.x").ToLong(), new SystemVersion("1.x.3").ToLong()));
        Assert.Equal(2, Logged.Count);
        Assert.Equal(new BundleVersion("1.0"), new BundleVersion("1.0"));
        Assert.False(new BundleVersion("1.0").Equals(new SystemVersion("1.0")));
    }

    [Fact]
    public void EncryptedTextsComeBack()
    {
        const string key = "0123456789abcdef";
        foreach (string text in (string[])["", "Grüße"])
            Assert.Equal(text, CryptoHelper.DecryptString(CryptoHelper.EncryptString(text, key, key)!, key, key));
        Assert.Equal("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", CryptoHelper.GetSHA256("abc"));
        Assert.Empty(Logged);
        // One character less makes the key 15 long, which the cipher refuses. The failure comes
        // back as null with a log entry; the text that isn't Base64 takes the other error path and
        // so logs a different message.
        Assert.Null(CryptoHelper.EncryptString("a", key[1..], key));
        Assert.Null(CryptoHelper.DecryptString("no base64!", key, key));
        Assert.StartsWith("A Cryptographic error", Logged[0].Text);
        Assert.StartsWith("An error", Logged[1].Text);
    }

    [Fact]
    public void PicksFollowTheirWeights()
    {
        // Zero stays, a negative weight is raised to 0, and a pick the filter rejects gets 0
        // whatever its weight. Only "often" keeps a share.
        var picks = Random.MakeWeightenPicks(["never", "negative", "forbidden", "often"], [0, -3, 9, 2], pick => pick != "forbidden");
        Assert.Equal([0, 0, 0, 2], picks.Values);
        for (int i = 0; i < 100; i++) Assert.Equal("often", Random.WeightRandom(picks));
        Assert.Null(Random.WeightRandom(new Dictionary<string, int> { ["a"] = 0 }));

        var fair = new Dictionary<int, int> { [0] = 1, [1] = 3 };
        // With weights 1 and 3 the sum should be near 3000. The standard deviation is about 27, so
        // a margin of 200 hardly ever fails by chance.
        Assert.InRange(Enumerable.Range(0, 4000).Sum(_ => Random.WeightRandom(fair)), 2800, 3200);
        Assert.Equal(7, new RangeInt { From = 7, To = 7 }.RandomInclusive());
    }

    [Fact]
    public void AnElementStandsInOneQueueOnly()
    {
        var queues = new MultiQueue<string>();
        queues.Set(1, "a", asFirst: false);
        queues.Set(1, "b", asFirst: true);
        Assert.Equal((0, 1), (queues.GetPosition("b"), queues.GetPosition("a")));
        // Setting an element in another queue takes it out of the first, so queue 1 is empty once
        // "b" is removed too. Queue 3 was never used and has length 0.
        queues.Set(2, "a", asFirst: false);
        queues.Remove("b");
        Assert.Equal((0, 1, 0), (queues.GetLength(1), queues.GetLength(2), queues.GetLength(3)));
        Assert.Equal((-1, -1), (queues.GetPosition("b"), queues.GetQueueId("b")));
    }

    [Fact]
    public void TheNextValueOfAnEnumerationIsAlwaysAnotherOne()
    {
        Signs[] signs = [Signs.Zero, Signs.One, Signs.Negative];
        // The values are ordered by their unsigned form, as Enum.GetValues does, so -1 comes last:
        // 0, 1, -1, and round again. One must step over AlsoOne, which is the same value.
        Assert.Equal([Signs.One, Signs.Negative, Signs.Zero], signs.Select(sign => sign.Next(loop: true)));
        Assert.Equal(Signs.Negative, Signs.Negative.Next(loop: false));
    }

    [Fact]
    public void AProgramThatWritesMuchToBothStreamsStillEnds()
    {
        if (OperatingSystem.IsWindows()) return;
        // Both outputs exceed a usual pipe buffer, and the error stream is written first. A caller
        // that read standard output to its end before touching the other would wait forever, as
        // would the program.
        var result = Utils.RunExternalProcess("sh", "-c \"head -c 200000 /dev/zero >&2; head -c 200000 /dev/zero; exit 3\"");
        Assert.Equal((true, 3, 200000, 200000), (result.Executed, result.ExitCode, result.StdOut.Length, result.StdErr.Length));
        Assert.False(Utils.RunExternalProcess("no-such-program", "").Executed);
    }

    [Fact]
    public void ATimerKeepsItsFirstLengthForTheBar()
    {
        var timer = new SimpleTimer(new TimeProvider());
        Assert.Equal((0, 1, 0), (timer.TimeLeft, timer.FillPercentage, timer.LeftPercentage));
        timer.SetTimeleft(100);
        UtcNow = UtcNow.AddSeconds(25);
        // The bar still measures against 100: 50 left means half full. Had the second call
        // replaced the length, the bar would jump back to 0.
        timer.SetTimeleft(50);
        Assert.Equal((50, 0.5f), (timer.TimeLeft, timer.FillPercentage));
        UtcNow = UtcNow.AddSeconds(60);
        Assert.Equal((0, 1), (timer.TimeLeft, timer.FillPercentage));
    }

    [Fact]
    public void TheClockOfARunOnlyKnowsWhatHasPassed()
    {
        var uptime = TimeSpan.FromDays(3);
        // The three days of uptime before the clock was made must not count; only the two hours
        // added afterwards do.
        var clock = new SystemClock(UtcNow, () => uptime);
        uptime += TimeSpan.FromHours(2);
        Assert.Equal(UtcNow.AddHours(2), clock.UtcNow);
        // The tuple is evaluated from left to right, so the clock exists before the time is taken.
        // The wide range allows for coarse timers and a busy machine.
        var (own, before) = (new SystemClock(), DateTime.UtcNow);
        Thread.Sleep(50);
        Assert.InRange(own.UtcNow - before, TimeSpan.FromMilliseconds(20), TimeSpan.FromSeconds(20));
    }

    [Fact]
    public void LooseValuesPassThroughJson()
    {
        var node = JsonNode.Parse("""{"a":[1,true,"x",null]}""");
        var map = Assert.IsType<Dictionary<string, object?>>(JSONUtil.ConvertNode(node, collectionAsString: false));
        Assert.Equal([1.0, true, "x", null], Assert.IsType<object?[]>(map["a"]));
        Assert.Equal("""{"a":[1,true,"x",null]}""", JSONUtil.ConvertNode(node, collectionAsString: true));
        object?[] values = [7L, 1.5f, false, Signs.Zero, null];
        // Whole numbers, fractions and truth values keep their JSON kinds, while an enumeration
        // value is written by its name.
        Assert.Equal("""[7,1.5,false,"Zero",null]""", JsonNode.NewArray(values.Select(JSONUtil.ConvertObject)).ToString());
    }
}
