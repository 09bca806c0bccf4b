using Noxa.Switcher;
using static Noxa.Switcher.GameBoard;

namespace Noxa.Solver;

/// <summary>
/// Lets boosters do all the work: the poorest way to win. A wand takes nothing but what is asked for, and star balls end a level before
/// anything else has come together. Other boosters lie between the two.
/// </summary>
public sealed class BoosterPlayer(int seed) : Player
{
    /// <summary>As many as a newcomer's gold buys.</summary>
    private const int Stock = 90;

    private readonly BoosterType kind = new Random(seed).Next(2) == 0 ? BoosterType.Wand : BoosterType.StarBall;
    private readonly Wishes wishes = new();
    private readonly GreedyPlayer hand = new();
    private int left = Stock;

    /// <returns>Null in the lessons: the game gives its first boosters behind them.</returns>
    public static Trial? Try(LevelFile level, int count, int threads = -1) =>
        level.Number <= Curve.Lessons ? null : Trial.Run(level, count, (_, seed) => new BoosterPlayer(seed), threads);

    public override Move? Choose(LevelRun run)
    {
        for (; left > 0 && run.Outcome == LevelOutcome.Playing && FindTarget(run) is { } target; left--) run.UseBooster(kind, target);
        return run.Outcome == LevelOutcome.Playing ? base.Choose(run) : null;
    }

    protected override Move Choose(LevelRun run, List<Move> moves) => hand.Best(run.Board, run.State.Requirements, moves)!;

    /// <summary>The most wanted cell; null when no booster would do anything.</summary>
    private Position? FindTarget(LevelRun run)
    {
        wishes.Read(run.Board, run.State.Requirements);
        (Position? Cell, double Value) best = (null, 0);
        for (int x = 0; x < run.Board.BoardWidth; x++)
            for (int y = 0; y < run.Board.BoardHeight; y++)
                if (Judge(run.Board, new(x, y)) is var value && value > best.Value) best = (new(x, y), value);
        return best.Cell;
    }

    private double Judge(GameBoard board, Position cell)
    {
        var piece = board.GetPillowAtPosition(cell);
        return (Element.WandActivable(piece) ? wishes.Of(piece) : 0) + wishes.Of(board.GetPillowAtPosition(cell, BoardLayer.Tiles));
    }
}
