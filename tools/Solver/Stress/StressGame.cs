using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>One game of random moves and boosters, audited whenever the board rests.</summary>
internal sealed class StressGame
{
    private const int BoosterChance = 15;

    /// <summary>Generators that live on pieces can feed a small board for ever. That is a bad level, but no fault of the board.</summary>
    private const int StepsOfEndlessFeast = 1000;

    private static readonly BoosterType[] Boosters =
    [
        BoosterType.Grabber, BoosterType.Shuffle, BoosterType.GoldMixture, BoosterType.Wand,
        BoosterType.MagicTornado, BoosterType.StarBall, BoosterType.Dynamite, BoosterType.Bomb,
    ];

    private readonly LevelRun run;
    private readonly BoardAudit audit;
    private readonly Random random;
    private readonly RandomPlayer player;
    private int collections;

    public StressGame(LevelFile level, int seed)
    {
        run = level.Start(seed, recycles: false);
        audit = new BoardAudit(run.Board);
        random = new Random(seed);
        player = new RandomPlayer(seed);
        run.Board.OnElementsCollected += _ => collections++;
    }

    /// <exception cref="InvalidDataException">The board has lost or doubled an element.</exception>
    public void Play()
    {
        bool goesOn = true;
        while (goesOn && run.Outcome == LevelOutcome.Playing)
        {
            audit.Check();
            collections = 0;
            try
            {
                goesOn = random.Next(100) < BoosterChance ? UseBooster() : Swap();
            }
            catch (IllegalStateException) when (collections > StepsOfEndlessFeast)
            {
                goesOn = false;
            }
        }

        // The last gold of a won level is no step of the board.
        if (run.Outcome != LevelOutcome.Won) audit.Check();
    }

    private bool UseBooster()
    {
        var cell = new Position(random.Next(run.Board.BoardWidth), random.Next(run.Board.BoardHeight));
        if (run.Board.GetPillowAtPosition(cell) is not null) run.UseBooster(Boosters[random.Next(Boosters.Length)], cell);
        return true;
    }

    private bool Swap() => player.Choose(run) is { } move && run.Swap(move.From, move.To);
}
