namespace Noxa.Tests;

public sealed class LevelsOnScreenTests
{
    /// <summary>
    /// In seconds. The board hurries through a lucky cascade; where that is the rule, or one has no end, the level is at fault.
    /// </summary>
    private const double UsualMove = 6, LongestMove = 11;

    public static TheoryData<int> Numbers => [.. Enumerable.Range(1, WholeLevel.Count)];

    [Theory]
    [MemberData(nameof(Numbers))]
    public void ALevelIsPlayedToItsEndWithoutAFaultOrALongWait(int number)
    {
        var game = WholeLevel.Play(number, seed: 1);
        Assert.Empty(game.Problems);
        Assert.InRange(game.MoveSeconds.Average(), 0, UsualMove);
        Assert.InRange(game.MoveSeconds.Max(), 0, LongestMove);
    }
}
