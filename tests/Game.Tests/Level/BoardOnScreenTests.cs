using Noxa.Engine;
using Noxa.Solver.Stress;
using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Tests;

/// <summary>The board on screen, played by hand.</summary>
public class BoardOnScreenTests
{
    /// <summary>Replays, checks and the solver rely on it: views may slow the board down, but never change what happens.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 5)]
    [InlineData(0, 11)]
    [InlineData(0, 12)]
    [InlineData(0, 13)]
    public void ALevelGoesAsItDoesWithoutAnyScreen(int number, int seed)
    {
        string file = number > 0
            ? File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{number}.json"))
            : $$"""{ "moves": 20, "data": {{LevelMixer.Mix(seed).Data}} }""";
        using var stage = new LevelStage(file, seed);
        var run = Unseen(seed);
        stage.Settle();
        for (int i = 0; i < 8 && !stage.Controller.IsGameEnding && stage.PlayOn() is { } move; i++)
        {
            run.Swap(move.From, move.To);
            stage.Settle();
            if (run.Outcome != LevelOutcome.Playing) break;
            Assert.Equal(Describe(run.Board, run.State), Describe(stage.Board, GameBoardController.GameState!));
        }
        Assert.Empty(stage.Errors);
    }

    private static LevelRun Unseen(int seed)
    {
        string data = Game.instance!.LevelData;
        return new LevelRun(
            PresetParser.Parse(data, seed, Game.instance.RandomizeColors), RequirementsParser.Parse(data, seed, Game.instance.RandomizeColors) ?? [],
            Game.instance.Data!.Moves, autoBonuses: false);
    }

    private static string Describe(GameBoard board, GameState state)
    {
        var lines = new List<string> { $"{state.Moves} moves, score {state.Score}, goals {string.Join(' ', state.Requirements.Select(goal => goal.Amount))}" };
        var (pieces, floor) = (board.GetBoardForLayer(BoardLayer.Pillows), board.GetBoardForLayer(BoardLayer.Tiles));
        for (int y = 0; y < board.BoardHeight; y++)
            lines.Add(string.Join(' ', Enumerable.Range(0, board.BoardWidth).Select(x => $"{pieces[x, y]?.Type}{pieces[x, y]?.Color}/{floor[x, y]?.Type}")));
        return string.Join('\n', lines);
    }
}
