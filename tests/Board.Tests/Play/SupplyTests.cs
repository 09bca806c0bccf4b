using Noxa.Solver;

namespace Noxa.Switcher.Tests;

public class SupplyTests
{
    /// <summary>A cell without a piece is empty, one that is closed or only lets pieces through is not.</summary>
    [Theory]
    [InlineData("R B G\n. O P", 3, 0, 1)]
    [InlineData("R B G\n# O P/PassingTile", 2, 1, 0)]
    [InlineData("R . G\n./PassingTile O .", 0, 1, 2)]
    public void A_turn_tells_whether_there_is_a_choice_and_what_stays_empty(string board, int moves, int narrow, int empty) =>
        Assert.Equal(new Supply(1, narrow, 0, empty), Supply.Of(TestBoard.From(board), moves));
}
