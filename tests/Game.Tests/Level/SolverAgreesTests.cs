/*
 * Plays the same seeded level twice at once, in the solver's run and by dragging in the real game,
 * and compares board and score after each move. GreedyPlayer chooses from the solver's run alone,
 * so the first difference shows up at the move that caused it.
 */
using Noxa.Solver;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>Levels are tuned by the solver, so it must play the very game that a player without a server gets.</summary>
public sealed class SolverAgreesTests : IDisposable
{
    private const int Moves = 8;

    private readonly Rehearsal game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(10, 1)]
    [InlineData(19, 2)]
    [InlineData(20, 3)]
    [InlineData(40, 4)]
    public void TheSameSeedAndMovesGiveTheSameBoardAndScore(int level, int seed)
    {
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(level + 1), withRocket: false);
        var board = game.EnterLevel(level, seed);
        var run = LevelFile.Read(GameResources.GetUrlFor($"Level{level}.json")).Start(seed);
        var player = new GreedyPlayer();
        for (int i = 0; i < Moves && player.Choose(run) is { } move && run.Swap(move.From, move.To); i++)
        {
            // The move that ends the level isn't repeated on the screen, so no end-of-level show
            // gets compared.
            if (run.Outcome != LevelOutcome.Playing) break;
            game.Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), 0.1);
            int calm = 0;
            // A busy check sets the count back to 0; only 31 quiet ones in a row count as rest,
            // because a cascade may pause between its steps.
            game.Host.WaitUntil(() => (calm = board.IsBusy ? 0 : calm + 1) > 30, 60);
            Assert.Equal((run.Board.ToString(), run.State.Score), (board.GameBoard.ToString(), GameBoardController.GameState!.Score));
        }
        // Without points the comparisons above would prove little.
        Assert.True(run.State.Score > 0);
    }
}
