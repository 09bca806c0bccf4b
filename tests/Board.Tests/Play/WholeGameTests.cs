/*
 * Lets simulated players play whole games and checks what must hold for all of them: no failures,
 * the same course with and without recycling, hardly any memory used per turn, and the same
 * results in parallel as in sequence. Levels and players are made from fixed seeds, so a game that
 * fails can be played again exactly.
 */
using Noxa.Solver;
using Noxa.Solver.Stress;

namespace Noxa.Switcher.Tests;

public class WholeGameTests
{
    [Fact]
    public void GamesThatMixAllKindsOfElementsLoseNothingAndComeToRest()
    {
        var failures = StressRun.Play(0, 500);
        // At most three failures go into the message, so that it stays readable when many games
        // break.
        Assert.True(failures.Count == 0, string.Join("\n\n", failures.Take(3)));
    }

    /// <summary>More honey than a pot takes; a boomerang under a cover that has closed, after the win.</summary>
    [Theory]
    [InlineData(7025917)]
    [InlineData(9171075)]
    public void GamesThatOnceNeverRestedDoSo(int seed) => Assert.Empty(StressRun.Play(seed, 1));

    [Fact]
    public void ABoardThatRecyclesPlaysLikeOneThatMakesEverythingAnew()
    {
        foreach (int seed in Enumerable.Range(2000, 300))
        {
            var level = LevelMixer.Mix(seed);
            // Level, seed and player are the same in both runs, so the choices stay equal as long
            // as the boards do. The first board or score that departs makes the two stories
            // unequal.
            Assert.Equal(Story(level.Start(seed, recycles: false)), Story(level.Start(seed)));

            List<string> Story(LevelRun run)
            {
                List<string> story = [];
                var player = new RandomPlayer(seed);
                while (run.Outcome == LevelOutcome.Playing && player.Choose(run) is { } move && run.Swap(move.From, move.To))
                    story.Add($"{run.Board}{run.State.Score}");
                return story;
            }
        }
    }

    [Fact]
    public void ATurnLeavesNoGarbageButTheBonusesThatItMakes()
    {
        const int Turns = 300;
        string tiles = string.Join(',', new int[81]);
        // With int.MaxValue moves the level cannot run out of them during the 600 turns of both
        // rounds.
        var run = new LevelFile("plain", 1, int.MaxValue, $$"""{"colors":5,"cols":9,"rows":9,"tiles":[{{tiles}}]}""").Start(1);
        var player = new RandomPlayer(1);
        // The first round is not measured: it lets buffers grow and code be compiled, which would
        // otherwise count as garbage of the turns.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        // This is an average: all 300 turns together may allocate 60,000 bytes, which leaves room
        // for bonuses.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Turns, 0, 200);

        void Play()
        {
            for (int turn = 0; turn < Turns; turn++) Assert.True(player.Choose(run) is { } move && run.Swap(move.From, move.To));
        }
    }

    [Fact]
    public void ManyBoardsAtOnceAreAsGoodAsOneAfterTheOther()
    {
        var levels = Enumerable.Range(1000, 40).Select(LevelMixer.Mix).ToArray();
        var alone = levels.Select(level => Game.Play(level, 7, _ => new GreedyPlayer())).ToArray();
        // AsOrdered keeps the results in the order of the levels; without it the comparison could
        // set one level's game against another's.
        var together = levels.AsParallel().AsOrdered().Select(level => Game.Play(level, 7, _ => new GreedyPlayer())).ToArray();
        Assert.Equal(alone, together);
        // Two games that fail in the same way would also be equal, so errors are ruled out
        // separately.
        Assert.All(alone, game => Assert.Null(game.Error));
    }
}
