namespace Noxa.Switcher;

public static partial class LevelCheck
{
    private const int Starts = 50;

    /// <summary>Everything that can be told about a level without playing it.</summary>
    /// <exception cref="FormatException">The text is no level.</exception>
    public static IEnumerable<LevelProblem> Problems(string data)
    {
        var preset = PresetParser.Parse(data, seed: 0, randomizeColors: false);
        LevelProblem[] problems = [.. Problems(preset)];
        if (problems.Any(problem => problem.IsFatal)) return problems;
        var goals = RequirementsParser.Parse(data, 0, false) ?? [];
        return
        [
            .. problems, .. Problems(preset, goals), .. FindPockets(preset), .. FindNarrowPlaces(preset, goals), .. FindBadStarts(data),
        ];
    }

    /// <summary>Cells that stay empty for good once they are emptied, because nothing can fall into them.</summary>
    private static IEnumerable<LevelProblem> FindPockets(Preset preset)
    {
        var ground = new LevelGround(preset, []);
        return from cell in LevelGround.CellsOf(preset)
               where !ground.IsHole(cell) && !ground.IsFed(cell)
               select Unwinnable(cell, "no piece can fall into it; open a cell above it or close this one");
    }

    /// <summary>Floor that the goals ask for, where the board has no room for a line of three.</summary>
    private static IEnumerable<LevelProblem> FindNarrowPlaces(Preset preset, Requirement[] goals)
    {
        var ground = new LevelGround(preset, []);
        foreach (var cell in LevelGround.CellsOf(preset))
            if (LevelNumbers.Floors.TryGetValue(StateAt(preset, cell.x, cell.y), out var floor) && !ground.HasLine(cell)
                && goals.Any(goal => goal.Type == floor))
                yield return Unwinnable(cell, $"no match fits on this {floor}; open more cells beside it");
    }

    internal static GameBoard SetUp(Preset preset, bool asItIs)
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var board = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
        board.InitWithPreset(preset, asItIs);
        return board;
    }

    private static LevelProblem Unwinnable(Position cell, string text) => new(PlaceOf("tiles", cell), text, false);

    internal static GameBoard.CellState StateAt(Preset preset, int x, int y) =>
        IsOnBoard(preset, new(x, y)) ? preset.Tiles[x + y * preset.Columns].CellState : GameBoard.CellState.Blocked;

    /// <summary>Pieces that the level has chosen can stand in a line, or leave nothing to swap. So can any, of few colours.</summary>
    private static IEnumerable<LevelProblem> FindBadStarts(string data)
    {
        for (int i = 0; i < Starts; i++)
        {
            int seed = (int)(int.MinValue + i * (uint.MaxValue / Starts));
            if (FaultOfStart(data, seed) is not { } fault) continue;
            bool lacksColors = FaultOfStart(data, seed, allColors: true) is null;
            string remedy = lacksColors ? "let more colours fall in" : "give its fixed pieces other colours or places";
            yield return new LevelProblem("entities", $"with seed {seed} the level begins with {fault}; {remedy}", false);
            yield break;
        }
    }

    private static string? FaultOfStart(string data, int seed, bool allColors = false)
    {
        var preset = PresetParser.Parse(data, seed, randomizeColors: false);
        if (allColors) preset.Colors = MostColors;
        var board = SetUp(preset, asItIs: false);
        return board.GetMatches().Count > 0 ? "a match" : board.HasMoves() ? null : "no move";
    }
}
