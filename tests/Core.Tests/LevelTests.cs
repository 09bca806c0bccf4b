/*
 * Checks how a running number splits into level, episode and world, and how steps move through
 * them. An episode has 20 levels, so 9999 is level 19 of episode 500.
 */
namespace Noxa.Tests;

public class LevelTests
{
    [Theory]
    [InlineData(1, 1, 1, 1)]
    [InlineData(20, 20, 1, 1)]
    [InlineData(21, 1, 2, 1)]
    [InlineData(9999, 19, 500, 1)]
    [InlineData(100001, 1, 1, 2)]
    public void NumbersSplitIntoPlaces(int number, int level, int episode, int world)
    {
        Assert.True(new Level(number) == new Level(level, episode, world));
        Assert.Equal(number, new Level(level, episode, world).ToInt());
    }

    [Fact]
    public void StepsCrossEpisodesButNeverTheFirstLevel()
    {
        // Level 5 of episode 3 is number 45, and 45 - 25 = 20.
        Assert.Equal(new Level(20, 1, 1), new Level(5, 3, 1) - 25);
        Assert.Equal(new Level(5, 3, 1), new Level(20, 1, 1) + 25);
        Assert.True(new Level(20) < new Level(21));
        Assert.Equal(Level.Invalid, Level.Min.Prev());
        Assert.Equal(Level.Min, Level.Invalid.Next());
        // Unlike Prev, which gives Invalid here, the operator throws.
        Assert.Throws<ArgumentOutOfRangeException>(() => Level.Min - 1);
    }
}
