using Noxa.Solver;
using Noxa.Solver.Stress;

namespace Noxa.Switcher.Tests;

public class WholeGameTests
{
    [Fact]
    public void GamesThatMixAllKindsOfElementsLoseNothingAndComeToRest()
    {
        var failures = StressRun.Play(0, 500);
        Assert.True(failures.Count == 0, string.Join("\n\n", failures.Take(3)));
    }

    [Fact]
    public void ManyBoardsAtOnceAreAsGoodAsOneAfterTheOther()
    {
        var levels = Enumerable.Range(1000, 40).Select(LevelMixer.Mix).ToArray();
        var alone = levels.Select(level => Game.Play(level, 7, _ => new GreedyPlayer())).ToArray();
        var together = levels.AsParallel().AsOrdered().Select(level => Game.Play(level, 7, _ => new GreedyPlayer())).ToArray();
        Assert.Equal(alone, together);
        Assert.All(alone, game => Assert.Null(game.Error));
    }
}
