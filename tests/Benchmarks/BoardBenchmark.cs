using BenchmarkDotNet.Attributes;
using Noxa.Switcher;

namespace Noxa.Benchmarks;

/// <summary>
/// One board on one core: a swap with its whole cascade on a plain board of five colours must take less than 60 us in the middle, the search
/// for all moves less than 10 us, and setting a level up less than 300 us.
/// </summary>
[MemoryDiagnoser]
public class BoardBenchmark
{
    private const int Side = 9;

    private readonly Preset preset = MakePreset();
    private GameBoard board = null!;
    private int turn;

    [GlobalSetup]
    public void SetUp() => board = SetUpBoard();

    [Benchmark]
    public GameBoard SetUpBoard()
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var made = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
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

    private static Preset MakePreset()
    {
        var preset = new Preset { Colors = 5, Columns = Side, Rows = Side, Seed = 1 };
        for (int i = 0; i < Side * Side; i++) preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
        return preset;
    }
}
