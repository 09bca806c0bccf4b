using BenchmarkDotNet.Attributes;
using Noxa.Switcher;

namespace Noxa.Benchmarks;

/// <summary>
/// One board on one core: a swap with its whole cascade on a plain board of five colours must take less than 60 us in the middle, the
/// search for all moves less than 10 us, and setting a level up less than 300 us. A whole turn on a board with 15 special elements, up to
/// the next move of the player, must take less than 250 us.
/// </summary>
[MemoryDiagnoser]
public class BoardBenchmark
{
    private const int Side = 9;

    /// <summary>Some that stand, fall, generate, move, cover and collect.</summary>
    private static readonly ElementType[] Specials =
    [
        ElementType.Nut, ElementType.Balloon, ElementType.AntHill, ElementType.BeeNest, ElementType.Hen,
        ElementType.MagicHat, ElementType.Toaster,
        ElementType.Polaroid, ElementType.Snail, ElementType.Crab, ElementType.Parrot, ElementType.Bat,
        ElementType.Cauldron, ElementType.Clock, ElementType.Robot,
    ];

    private readonly Preset preset = MakePreset();
    private LevelRun busy = null!;
    private GameBoard board = null!;
    private int turn;

    [GlobalSetup]
    public void SetUp()
    {
        board = SetUpBoard();
        busy = StartBusyLevel();
    }

    [Benchmark]
    public GameBoard SetUpBoard()
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var made = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator())
        {
            Recycles = true,
        };
        made.InitWithPreset(preset, false);
        return made;
    }

    [Benchmark]
    public int FindMoves() => board.GetMoves().Count;

    /// <summary>Includes one search for moves.</summary>
    [Benchmark]
    public void SwapAndSettle()
    {
        var moves = board.GetMoves();
        if (moves.Count == 0)
        {
            board.ShuffleBooster(false, 1000, false, false);
            return;
        }
        var move = moves[turn++ % moves.Count];
        board.MakeMove(move.From, move.To);
        while (board.CollectMatches() > 0 || board.PillowsStillFalling())
        {
            while (board.PillowsStillFalling())
            {
                board.MovePillows();
                board.SpawnNewPillows();
            }
        }
    }

    [Benchmark]
    public void TurnOnBusyBoard()
    {
        var moves = busy.Board.GetMoves();
        if (moves.Count == 0 || busy.Outcome != LevelOutcome.Playing)
        {
            busy = StartBusyLevel();
            return;
        }
        var move = moves[turn++ % moves.Count];
        busy.Swap(move.From, move.To);
    }

    private static LevelRun StartBusyLevel()
    {
        var preset = MakePreset();
        for (int i = 0; i < Specials.Length; i++)
            preset.Elements.Add(new PresetElement(new(i * 5 % Side, i / 2 + 1), Specials[i], ElementColor.None, 3));
        return new LevelRun(preset, [new Requirement(ElementType.Moon, ElementColor.None, 1)], 1000, false);
    }

    private static Preset MakePreset()
    {
        var preset = new Preset { Colors = 5, Columns = Side, Rows = Side, Seed = 1 };
        for (int i = 0; i < Side * Side; i++) preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
        return preset;
    }
}
