using Noxa.Switcher;

namespace Noxa.Solver;

/// <summary>Many games of one level by one kind of player.</summary>
public sealed class Trial
{
    private Trial(Game[] games)
    {
        Games = games;
        WinRate = (double)games.Count(game => game.IsWon) / games.Length;
    }

    public IReadOnlyList<Game> Games { get; }

    public double WinRate { get; }

    public int Stuck => Games.Count(game => game.IsStuck);

    public IEnumerable<Game> Errors => Games.Where(game => game.Error is not null);

    public double MovesLeft => Games.Where(game => game.IsWon).Select(game => game.MovesLeft).DefaultIfEmpty().Average();

    public Supply Supply => Games.Aggregate(default(Supply), (sum, game) => sum + game.Supply);

    /// <summary>Plays with seeds from the whole range of numbers: the game draws its own from there, too.</summary>
    /// <param name="threads">-1 for as many as there are cores.</param>
    public static Trial Run(LevelFile level, int count, Func<LevelRun, int, Player> invite, int threads = -1)
    {
        var games = new Game[count];
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = threads }, i =>
        {
            int seed = (int)(int.MinValue + (i + 0.5) * (uint.MaxValue / (double)count));
            games[i] = Game.Play(level, seed, run => invite(run, seed));
        });
        return new Trial(games);
    }
}
