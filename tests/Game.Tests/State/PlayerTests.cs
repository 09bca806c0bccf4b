/*
 * Checks lives, immortality, gold and the player's id, above all how they behave when the clock is
 * wrong. Time passes only when a test moves it, and Player.Update then applies what has fallen due
 * and tells whether anything changed. Restart puts the saved state in place of the objects, and
 * Time.Hear supplies the server's time. A wait is over one second after its full length, which is
 * why many values lie just beside a limit.
 */
using Noxa.Backend.Internal;

namespace Noxa.Tests;

public class PlayerTests : PlayerRun
{
    [Fact]
    public void ANewPlayerHasAllLivesAndNothingElse()
    {
        Assert.Equal((5, 5, 0, PlayerId.Invalid), (Player.Lives, Player.MaxLives, Player.Gold, Player.Id));
        Assert.Equal((false, 0, null), (Player.IsImmortal, Player.NextLifeRegenerationInSeconds, Player.Language));
        // Nothing is stored for a player to whom nothing has happened.
        Assert.False(Store.Exists(Player.CacheName));
    }

    [Theory]
    [InlineData(2, 0, 2)]
    [InlineData(2, Interval, 2)]
    [InlineData(2, Interval + 200, 3)]
    [InlineData(2, 2 * Interval + 1, 4)]
    [InlineData(2, 1_000_000, 5)]
    public void LivesComeBackOneByOneWhetherTheGameRunsOrNot(int lives, int secondsAway, int expected)
    {
        // A new player has 5 lives, so lives - 5 takes away just enough to leave the wanted
        // number.
        Player.AddLives(lives - 5, false);
        Pass(secondsAway);
        Restart();
        Assert.Equal(expected > lives, Player.Update());
        Assert.Equal(expected, Player.Lives);
        // What has passed of the running wait is not lost.
        Assert.Equal(expected == 5 ? 0 : Interval * (expected - lives + 1) - secondsAway, Player.NextLifeRegenerationInSeconds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClockSetBackNeitherDelaysALifeNorProlongsImmortality(bool restarts)
    {
        Player.AddImmortality(3600);
        Pass(600);
        // Sets 2 lives with 1200 seconds to the next one and passes the 3000 seconds of
        // immortality through unchanged.
        Player.Merge(Player.Id, 2, 5, 0, (int)Player.ImmortalityTimeLeftInSeconds, Interval - 600, false, false);
        Pass(-400 * 24 * 3600);
        if (restarts) Restart();
        Player.Update();
        Assert.Equal((Interval - 600, 3000), (Player.NextLifeRegenerationInSeconds, Player.ImmortalityTimeLeftInSeconds));
        // This is 1201 seconds, one more than the wait that was left.
        Pass(Interval - 599);
        Assert.True(Player.Update());
        Assert.Equal(3, Player.Lives);
    }

    /// <summary>Three hours are paid for, and one has passed.</summary>
    [Theory]
    [InlineData(-7200, false)]
    [InlineData(-7200, true)]
    [InlineData(-400 * 24 * 3600, true)]
    public void AClockThatIsPutRightAgainTakesNothing(int wrongSeconds, bool restarts)
    {
        Player.AddImmortality(3 * 3600);
        // The clock goes wrong and then right again, with half an hour of real time after each
        // leap. Only that hour may count, whatever the leaps add.
        foreach (int leap in (int[])[wrongSeconds, -wrongSeconds])
        {
            Pass(leap);
            if (restarts) Restart();
            Pass(1800);
            Player.Update();
        }
        Assert.Equal(2 * 3600, Player.ImmortalityTimeLeftInSeconds);
    }

    /// <summary>Between two runs the clock has told nonsense.</summary>
    [Theory]
    [InlineData(-24 * 3600, 10, 2 * 3600)]
    [InlineData(3600, 10, 2 * 3600)]
    [InlineData(3600, 100, 1 * 3600)]
    public void TheServerKnowsHowLongThePlayerWasAway(int wrongSeconds, int secondsToAnswer, int left)
    {
        // The server's time is known before the first run ends, so the absence can be measured
        // against its next answer.
        Time.Hear(UtcNow);
        Player.AddImmortality(3 * 3600);
        Pass(3600 + wrongSeconds);
        Restart();
        RealtimeSinceStartup += secondsToAnswer;
        // Taking the error out of the clock gives the true time, one hour after the start. An
        // answer after 10 seconds corrects the loss to that hour; after 100 seconds the correction
        // no longer happens, and the clock's two hours stand.
        Time.Hear(UtcNow.AddSeconds(-wrongSeconds));
        Player.Update();
        Assert.Equal(left, Player.ImmortalityTimeLeftInSeconds);
        // A second start with the same answer must not correct the time again.
        Restart();
        Time.Hear(UtcNow.AddSeconds(-wrongSeconds));
        Assert.Equal(left, Player.ImmortalityTimeLeftInSeconds);
    }

    [Theory]
    [InlineData(Interval)]
    [InlineData(Interval + 5)]
    public void AnAnswerInTheSecondInWhichALifeIsDueDoesNotTakeIt(int seconds)
    {
        Player.AddLives(-3, false);
        Pass(seconds);
        // The answer names only gold. It arrives when the life is due but not yet given, and must
        // not start the wait anew.
        UserDto.FromJson(JsonNode.Parse("""{"gold":3}""")).MergeInto(Player);
        Pass(1);
        Player.Update();
        Assert.Equal(3, Player.Lives);
    }

    [Fact]
    public void ExtraLivesGoBeyondTheMaximumAndOthersDoNot()
    {
        Player.AddLives(3, true);
        // Eight is already above the maximum of 5, so an ordinary life adds nothing, but it does
        // not cut the number back either.
        Player.AddLives(1, false);
        Assert.Equal(8, Player.Lives);
        Player.AddLives(500, true);
        Assert.Equal(99, Player.Lives);
        // Falling from 99 to 3 crosses the maximum, and a full wait starts from that moment.
        Player.AddLives(-96, false);
        Assert.Equal((3, Interval), (Player.Lives, Player.NextLifeRegenerationInSeconds));
    }

    [Fact]
    public void ImmortalsLoseNoLivesUntilTheirTimeIsUp()
    {
        Player.AddLives(-3, false);
        Player.AddImmortality(60);
        // The two minutes add up to 120 seconds. Immortality has also filled the 2 lives up to 5,
        // and the loss below takes none.
        Player.AddImmortality(60);
        Player.AddLives(-1, false);
        Assert.Equal((5, 120, true), (Player.Lives, Player.ImmortalityTimeLeftInSeconds, Player.IsImmortal));
        // At exactly 120 seconds nothing changes yet; the next second ends it.
        Pass(120);
        Assert.False(Player.Update());
        Pass(1);
        Assert.True(Player.Update());
        Player.AddLives(-1, false);
        Assert.Equal((4, false), (Player.Lives, Player.IsImmortal));
        Assert.Throws<ArgumentOutOfRangeException>(() => Player.AddImmortality(-1));
    }

    [Fact]
    public void GoldNeverFallsBelowNothing()
    {
        Player.AddGold(10);
        Player.AddGold(-25);
        Assert.Equal(0, Player.Gold);
        Player.Merge(new PlayerId(7), 5, 5, gold: -30, 0, 0, false, false);
        Assert.Equal(0, Player.Gold);
        Player.AddGold(int.MaxValue);
        // The sum would overflow an int, so the amount has to stop at the largest value instead of
        // turning negative.
        Player.AddGold(int.MaxValue);
        Assert.Equal(int.MaxValue, Player.Gold);
    }

    [Fact]
    public void WhoeverGetsANewIdIsAnnouncedUnderBoth()
    {
        var heard = new List<(long, long)>();
        Player.OnIdUpdated += (old, id) => heard.Add((old.Id, id.Id));
        Player.Merge(new PlayerId(7), 5, 5, 3, 0, 0, isPaying: true, isFan: false);
        Player.AddGold(1);
        Player.Merge(new PlayerId(7), 5, 5, 3, 0, 0, isPaying: true, isFan: false);
        Player.AddGold(1);
        // Four calls bring two announcements, and both give 0 as the old id, although the player
        // had 7 when the second merge came.
        Assert.Equal([(0, 7), (0, 7)], heard);
        Restart();
        // The second merge puts gold back to 3, and the coin after it makes 4.
        Assert.Equal((7, 4, true), (Player.Id.Id, Player.Gold, Player.IsPaying));
    }

    [Fact]
    public void SupportIdsComeInGroupsOfFourAndCarryACheckNumber()
    {
        const string key = "뜗땩뛆뱭뙗뉥닗둡뛆땳";
        var ids = new[] { 0, 1, 12, 123, 123_456_789 }.Select(id => PlayerId.GenerateSupportId(new PlayerId(id), key)).ToArray();
        Assert.All(ids, id => Assert.All(id.Split('-'), group => Assert.Equal(4, group.Length)));
        // The first nine characters are two groups and the hyphen between them; they alone must
        // tell the ids apart.
        Assert.Equal(ids.Length, ids.Select(id => id[..9]).Distinct().Count());
        // Moving the key's first character to its end must change the result for the same player.
        Assert.NotEqual(ids[1], PlayerId.GenerateSupportId(new PlayerId(1), key[1..] + key[0]));
    }
}
