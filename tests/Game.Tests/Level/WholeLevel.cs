using Noxa.Engine;
using Noxa.Solver;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>A shipped level, played on screen but without drawing by the attentive player, until its result is due.</summary>
internal sealed class WholeLevel
{
    private const double Patience = 60;

    /// <summary>The board doesn't wait for everything: a golf ball may still be sinking.</summary>
    private const double Lingering = 1;

    private static readonly string Folder = Path.Combine(ContentFolder.Root, "Levels");

    private WholeLevel()
    {
    }

    public static int Count => Directory.GetFiles(Folder, "Level*.json").Length;

    /// <summary>Everything that went wrong.</summary>
    public List<string> Problems { get; } = [];

    /// <summary>How long the player had to wait after each swap, the one that ends the level aside.</summary>
    public List<double> MoveSeconds { get; } = [];

    /// <param name="number">The level.</param>
    /// <param name="seed">Decides what falls.</param>
    /// <param name="watch">Called before the first move.</param>
    /// <param name="mostMoves">It may be left earlier.</param>
    public static WholeLevel Play(int number, int seed, Action<LevelStage>? watch = null, int mostMoves = int.MaxValue)
    {
        using var stage = new LevelStage(File.ReadAllText(Path.Combine(Folder, $"Level{number}.json")), seed, number);
        var game = new WholeLevel();
        watch?.Invoke(stage);
        try
        {
            game.PlayMoves(stage, mostMoves);
            if (game.Problems.Count == 0 && game.MoveSeconds.Count < mostMoves)
                stage.Host.WaitUntil(() => stage.Queued.Any(), 2 * Patience);
        }
        catch (TimeoutException hang)
        {
            game.Problems.Add($"after move {game.MoveSeconds.Count}: {hang.Message}");
        }
        game.Problems.AddRange(stage.Errors);
        return game;
    }

    private void PlayMoves(LevelStage stage, int most)
    {
        var (player, state) = (new GreedyPlayer(), GameBoardController.GameState!);
        int frames = 0;
        stage.Host.World.OnPhase(FramePhase.Input, () => frames++);
        stage.Settle(Patience);
        while (Problems.Count == 0 && MoveSeconds.Count < most)
        {
            int movesBefore = state.Moves;
            if (player.Choose(stage.Board, state.Requirements) is { } move) stage.Swap(move.From, move.To);
            frames = 0;
            stage.Settle(Patience);
            if (stage.Controller.IsGameEnding) return;
            MoveSeconds.Add(frames * stage.Host.FrameTime);
            if (state.Moves == movesBefore) Problems.Add($"move {MoveSeconds.Count} can't be made");
            if (ViewAudit.Check(stage.Controller).Any()) stage.Host.Wait(Lingering);
            Problems.AddRange(ViewAudit.Check(stage.Controller).Select(problem => $"move {MoveSeconds.Count}: {problem}"));
        }
    }
}
