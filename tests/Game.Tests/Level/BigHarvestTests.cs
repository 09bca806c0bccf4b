/*
 * Plays one level with greedy moves under four seeds, clicking on the board until each move is
 * through. It fails if a move lasts longer than 12 seconds or an error is reported.
 */
using Noxa.Solver;

namespace Noxa.Tests;

/// <summary>Carts take pieces by the dozen while the player keeps tapping.</summary>
public sealed class BigHarvestTests
{
    private const double LongestMove = 12;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void CartsFillQuicklyAndWakeNoWatchdog(int seed)
    {
        using var stage = new LevelStage(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", "Level24.json")), seed, number: 24);
        var (board, state, player) = (stage.Controller, GameBoardController.GameState!, new GreedyPlayer());
        // Stops with one move left, so the game never ends for want of moves.
        while (!board.IsGameEnding && state.Moves > 1 && player.Choose(stage.Board, state.Requirements) is { } move)
        {
            stage.Swap(move.From, move.To);
            double begun = Time.UnscaledNow;
            while (board.IsBusy && !state.IsWon())
            {
                // Nothing else in the loop lets time pass: the click itself moves the host on.
                stage.Host.Click(stage.PlaceOf(new(0, 0)));
                Assert.InRange(Time.UnscaledNow - begun, 0, LongestMove);
            }
            stage.Settle();
        }
        Assert.Empty(stage.Errors);
    }
}
