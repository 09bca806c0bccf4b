/*
 * Checks covers that are switched on and off: which group is on after each move, and what a match
 * does to a cover in either state. The first test builds its board from level JSON and steps it
 * with UpdateSwitchers, the second draws a board and sets the state by hand.
 */
namespace Noxa.Switcher.Tests;

public class SwitcherTests
{
    // Which of the groups is on after the set-up and after each move.
    [Theory]
    [InlineData(new[] { 1, 2 }, "1 2 1 2 1")]
    [InlineData(new[] { 2, 3 }, "- 2 3 - 2")]
    [InlineData(new[] { 2 }, "- 2 - 2 -")]
    [InlineData(new[] { 1 }, "1 - 1 - 1")]
    [InlineData(new[] { 1, 2, 3 }, "1 2 3 1 2")]
    public void GroupsTakeTurns(int[] groups, string expected)
    {
        string covers = string.Join(',', groups.Select((group, x) => $"[0,{x},20,0,{group}]"));
        var board = TestBoard.NewBoard();
        board.InitWithPreset(
            PresetParser.Parse(
                $$"""{"colors":4,"cols":4,"rows":4,"tiles":[{{string.Join(',', new int[16])}}],"switchers":[{{covers}}]}""", 5, false),
            false);

        var turns = new List<string>();
        for (int move = 0; move < 5; move++)
        {
            // Read before UpdateSwitchers, so the first entry is the state after the set-up.
            // Groups 2 and 3 give "- 2 3 - 2": the turn of the absent group 1 still passes, with
            // nothing on.
            var on = groups.Where((_, x) => ((DynamicSwitcher)board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[x, 0]!).IsActive);
            turns.Add(string.Join('+', on.Select(group => group.ToString()).DefaultIfEmpty("-")));
            board.UpdateSwitchers();
        }
        Assert.Equal(expected, string.Join(' ', turns));
    }

    [Fact]
    public void AClimberLeavesOnlyWhileItHoldsOn()
    {
        foreach (bool isOn in new[] { false, true })
        {
            var board = TestBoard.From("B Climber(B) B R\nR G O P");
            ((DynamicSwitcher)board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[1, 0]!).SetActive(isOn);
            // The three B match either way. A cover that is on leaves and its piece stays; one
            // that is off stays and loses its piece.
            board.CollectMatches();
            board.AssertPieces(isOn ? ". B . R\nR G O P" : ". Climber(.) . R\nR G O P");
        }
    }
}
