/*
 * Plays one game whose moves, boosters and gifts are drawn from its seed. The constructor starts
 * the level, ties an audit to its board and may add a nightmare and gifts; Play then alternates
 * between an audit and one random step until the game is decided or no step succeeds. The draws
 * share one generator, so an added or reordered draw changes the rest of the game for a given
 * seed.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>One game of random moves and boosters, audited whenever the board rests.</summary>
internal sealed class StressGame
{
    /// <summary>
    /// In percent, against a draw from 0 to 99; used once for the gifts and again at each step.
    /// </summary>
    private const int BoosterChance = 15;
    private const int NightmareChance = 10;

    private static readonly BoosterType[] Boosters =
    [
        BoosterType.Grabber, BoosterType.Shuffle, BoosterType.GoldMixture, BoosterType.Wand,
        BoosterType.MagicTornado, BoosterType.StarBall, BoosterType.Dynamite, BoosterType.Bomb,
    ];

    /// <summary>What a player may bring into a level.</summary>
    private static readonly ElementType[] Gifts =
    [
        ElementType.WandBooster, ElementType.TrippleWandBooster, ElementType.StarBallBooster, ElementType.MagicTornadoBooster,
        ElementType.DynamiteBooster, ElementType.BombBooster, ElementType.PermanentStellarField, ElementType.ColorFeathersBooster,
        ElementType.DoubleStellarField, ElementType.StrongStellarField, ElementType.StellarCircle, ElementType.MeteorCircle,
    ];

    private readonly LevelRun run;
    private readonly BoardAudit audit;
    private readonly Random random;
    private readonly RandomPlayer player;

    public StressGame(LevelFile level, int seed)
    {
        run = level.Start(seed, recycles: false);
        audit = new BoardAudit(run.Board);
        random = new Random(seed);
        player = new RandomPlayer(seed);
        run.Board.SetupNightmare(random.Next(100) < NightmareChance, false);
        if (random.Next(100) >= BoosterChance) return;
        // Two gifts of one to three pieces, possibly of the same kind. They are stored in an array
        // because they are walked twice below: a lazy query would draw again and hand over
        // different gifts.
        PresetBooster[] gifts =
        [
            .. Enumerable.Range(0, 2).Select(_ => new PresetBooster(Gifts[random.Next(Gifts.Length)], random.Next(1, 4), true)),
        ];
        foreach (var gift in gifts) run.Board.ApplyModifiers(gift);
        run.Board.AddBoosterMachineBoosters(gifts);
    }

    /// <exception cref="InvalidDataException">The board has lost or doubled an element.</exception>
    public void Play()
    {
        bool goesOn = true;
        while (goesOn && run.Outcome == LevelOutcome.Playing)
        {
            // Comes before the step, so a fault made by one step surfaces at the start of the next
            // round, or after the loop.
            audit.Check();
            goesOn = random.Next(100) < BoosterChance ? UseBooster() : Swap();
        }

        // The last gold of a won level is no step of the board.
        if (run.Outcome != LevelOutcome.Won) audit.Check();
    }

    /// <summary>
    /// Returns true even when the chosen cell is empty and nothing is used, so that an unlucky draw
    /// doesn't end the game.
    /// </summary>
    private bool UseBooster()
    {
        var cell = new Position(random.Next(run.Board.BoardWidth), random.Next(run.Board.BoardHeight));
        if (run.Board.GetPillowAtPosition(cell) is not null) run.UseBooster(Boosters[random.Next(Boosters.Length)], cell);
        return true;
    }

    /// <summary>
    /// False when the player finds no move or the swap is refused; either ends the game.
    /// </summary>
    private bool Swap() => player.Choose(run) is { } move && run.Swap(move.From, move.To);
}
