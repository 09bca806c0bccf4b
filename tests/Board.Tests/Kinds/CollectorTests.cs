/*
 * Checks how matched pieces and released balls are shared out when two collectors want the same
 * thing. Collectors are placed apart from what they collect, readied by UpdateAfterLoading, and
 * their counters are read after a single CollectMatches.
 */
namespace Noxa.Switcher.Tests;

public class CollectorTests
{
    // Three pieces are matched. Eaters of pieces take all of a step, others stop when they have had enough.
    [Theory]
    [InlineData("PillowMonster:B=2 PillowMonster:B=2", "2 0")]
    [InlineData("PillowMonster:B=9 PillowMonster:B=2", "3 0")]
    [InlineData("PillowMonster:R=2 PillowMonster=2", "0 2")]
    public void TheOlderCollectorIsServedFirst(string collectors, string eaten)
    {
        string[] kinds = collectors.Split(' ');
        // The B line lies in row 2, x 0 to 2. A red eater in first place is passed over, so the
        // second one gets the pieces.
        var board = TestBoard.From($"{kinds[0]} . G {kinds[1]} .\n. . P . .\nB B B R O\nG O P G O");
        board.UpdateAfterLoading();
        EaterBase[] eaters = [(EaterBase)board.GetPillowAtPosition(new(0, 0))!, (EaterBase)board.GetPillowAtPosition(new(3, 0))!];
        board.CollectMatches();
        Assert.Equal(eaten, string.Join(' ', eaters.Select(eater => eater.TriggerCount.Current)));
    }

    [Fact]
    public void BasketsTakeNoBallTooMany()
    {
        var board = TestBoard.From("BasketballBasket=1 BasketballBasket=5 G\nBasketball Basketball Basketball\nG O P");
        board.UpdateAfterLoading();
        for (int x = 0; x < 3; x++)
        {
            var ball = board.GetPillowAtPosition(new(x, 1))!;
            // Both kinds of hit are given until the ball is free, so the test needn't know how
            // many it takes.
            while (!ball.CanBeRemoved())
            {
                ball.NeighbouringCombinationsMatched(1, 1);
                ball.NeighbourMatched([]);
                ball.GoldTileCreated();
            }
        }
        board.CollectMatches();
        // The baskets ask for 1 and 5, six in all, against three balls, so what is checked is how
        // the balls are split.
        Assert.Equal([0, 3], new[] { 0, 1 }.Select(x => ((BasketballBasket)board.GetPillowAtPosition(new(x, 0))!).TriggerCount));
    }
}
