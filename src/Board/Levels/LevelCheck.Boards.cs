namespace Noxa.Switcher;

public static partial class LevelCheck
{
    private const int Starts = 50;
    private const int LineLength = 3;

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
        var isFed = new bool[preset.Columns, preset.Rows];
        for (int y = 0; y < preset.Rows; y++)
        {
            for (int x = 0; x < preset.Columns; x++)
            {
                var floor = StateAt(preset, x, y);
                isFed[x, y] = y == 0 ? floor != GameBoard.CellState.Passable
                    : isFed[x, y - 1] || (floor != GameBoard.CellState.Passable && (Slides(x - 1, y - 1) || Slides(x + 1, y - 1)));
                if (floor == GameBoard.CellState.Blocked) isFed[x, y] = false;
                else if (!isFed[x, y]) yield return Unwinnable(x, y, "no piece can fall into it; open a cell above it or close this one");
            }
        }

        bool Slides(int x, int y) =>
            x >= 0 && x < preset.Columns && isFed[x, y] && StateAt(preset, x, y) != GameBoard.CellState.Passable;
    }

    /// <summary>Floor that the goals ask for, where the board has no room for a line of three.</summary>
    private static IEnumerable<LevelProblem> FindNarrowPlaces(Preset preset, Requirement[] goals)
    {
        for (int y = 0; y < preset.Rows; y++)
        {
            for (int x = 0; x < preset.Columns; x++)
            {
                if (!LevelNumbers.Floors.TryGetValue(StateAt(preset, x, y), out var floor)) continue;
                if (goals.Any(goal => goal.Type == floor) && Room(x, y, 1, 0) < LineLength && Room(x, y, 0, 1) < LineLength)
                    yield return Unwinnable(x, y, $"no match fits on this {floor}; open more cells beside it");
            }
        }

        int Room(int x, int y, int dx, int dy) => 1 + Reach(x, y, dx, dy) + Reach(x, y, -dx, -dy);

        int Reach(int x, int y, int dx, int dy)
        {
            for (int reach = 0; ; reach++)
                if (StateAt(preset, x += dx, y += dy) is GameBoard.CellState.Blocked or GameBoard.CellState.Passable) return reach;
        }
    }

    private static GameBoard SetUp(Preset preset, bool asItIs)
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var board = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
        board.InitWithPreset(preset, asItIs);
        return board;
    }

    private static LevelProblem Unwinnable(int x, int y, string text) => new(PlaceOf("tiles", new Position(x, y)), text, false);

    private static GameBoard.CellState StateAt(Preset preset, int x, int y) =>
        IsOnBoard(preset, new(x, y)) ? preset.Tiles[x + y * preset.Columns].CellState : GameBoard.CellState.Blocked;

    /// <summary>Pieces that the level has chosen can stand in a line, or leave nothing to swap.</summary>
    private static IEnumerable<LevelProblem> FindBadStarts(string data)
    {
        for (int i = 0; i < Starts; i++)
        {
            int seed = (int)(int.MinValue + i * (uint.MaxValue / Starts));
            var board = SetUp(PresetParser.Parse(data, seed, randomizeColors: false), asItIs: false);
            bool hasMatch = board.GetMatches().Count > 0;
            if (!hasMatch && board.HasMoves()) continue;
            string start = hasMatch ? "a match" : "no move";
            yield return new LevelProblem(
                "entities", $"with seed {seed} the level begins with {start}; give its fixed pieces other colours or places", false);
            yield break;
        }
    }
}
