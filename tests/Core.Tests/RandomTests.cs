/*
 * Pins down the numbers that Noxa.Random, not System.Random, draws for a seed, so that a stored
 * seed replays the same sequence. It also checks which calls move the sequence on and which seeds
 * and ranges are accepted. The sign of a seed does not count: 12345 and -12345 give the same
 * numbers.
 */
using Random = Noxa.Random;

namespace Noxa.Tests;

public class RandomTests
{
    [Theory]
    [InlineData(0, 1976681210, 551155468, 2145952487)]
    [InlineData(1, 787814235, 446536433, 2047446447)]
    [InlineData(12345, 1317118433, 1814323887, 1564632889)]
    [InlineData(-12345, 1317118433, 1814323887, 1564632889)]
    public void EqualSeedsReplayTheSameSequence(int seed, int first, int second, int third)
    {
        var random = new Random(seed);
        Assert.Equal([first, second, third], [random.Next(), random.Next(), random.Next()]);
    }

    [Fact]
    public void OnlyARangeOfOneValueDrawsNothing()
    {
        var random = new Random(7);
        Assert.Equal((3, 3, 1f), (random.Next(3, 3), random.Next(3, 4), random.Range(1f, 1.00005f)));
        Assert.Equal(new Random(7).Next(), random.Next());

        var drawn = new Random(7);
        // Next(1) can only give 0 as well, yet it uses up a number, unlike the calls above.
        Assert.Equal(0, drawn.Next(1));
        Assert.NotEqual(new Random(7).Next(), drawn.Next());
    }

    [Fact]
    public void EverySeedAndSpanIsAccepted()
    {
        // This seed has no positive counterpart in an int, and the widest span below exceeds int
        // too.
        var random = new Random(int.MinValue);
        for (int i = 0; i < 1000; i++)
        {
            Assert.InRange(random.Next(-10, 10), -10, 9);
            random.Next(int.MinValue, int.MaxValue);
        }
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(-1));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.Range(2, 1));
    }
}
