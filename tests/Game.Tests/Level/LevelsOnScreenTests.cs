namespace Noxa.Tests;

public sealed class LevelsOnScreenTests
{
    private const double LongestMove = 8;

    public static TheoryData<int> Numbers => [.. Enumerable.Range(1, WholeLevel.Count)];

    [Theory]
    [MemberData(nameof(Numbers))]
    public void ALevelIsPlayedToItsEndWithoutAFaultOrALongWait(int number)
    {
        var game = WholeLevel.Play(number, seed: 1);
        Assert.Empty(game.Problems);
        Assert.All(game.MoveSeconds, seconds => Assert.InRange(seconds, 0, LongestMove));
    }
}
