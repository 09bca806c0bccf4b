/*
 * Packs each level file into a JSON text with its moves and its board data, and checks the levels.
 * A job reads its file only when it is run. Check reads the files itself: it reports the problems
 * of each level as it goes and collects the levels, since outlines, new goals and missing kinds
 * can only be judged over all of them. Both ways lead through Read, which turns a format error
 * into a ContentFault that names the file.
 */
using System.Text;
using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>Makes level files of the drawings: the game gets the move limit and the board, packed as one text.</summary>
internal sealed class LevelsStep : IContentStep
{
    private const int Starts = 20;

    public static string Folder { get; } = Path.Combine(Place.Sources, "levels");

    public string Name => "Levels";

    public string CodeFolder => "Levels";

    public IEnumerable<BakeJob> FindJobs() => LevelDrawing.FindFiles(Folder).Select(file =>
        new BakeJob($"{Name}/Level{LevelDrawing.NumberOf(file)}.json", [file], () => Pack(Read(file))));

    /// <summary>
    /// Whatever the board itself would refuse or could not let anybody win, levels that look alike, and kinds that nobody would meet.
    /// </summary>
    public IEnumerable<string> Check()
    {
        var levels = new List<LevelDrawing>();
        foreach (string file in LevelDrawing.FindFiles(Folder))
        {
            var level = Read(file);
            levels.Add(level);
            foreach (var problem in LevelCheck.Problems(level.Data)) yield return $"{Place.Shown(file)}: {problem}";
            // The move must match on the board of every seed from 0 to 19; the first seed that
            // fails ends the trial.
            if (level.FirstMove is { } move && !Enumerable.Range(0, Starts).All(seed => Matches(level, move, seed)))
                yield return $"{Place.Shown(file)}: the first move does not always make a match; choose the colours of its line";
        }
        foreach (var alike in levels.GroupBy(Outline, level => level.Number).Where(alike => alike.Count() > 1))
            yield return $"{Place.Shown(Folder)}: {string.Join(" and ", alike)} have the same outline; close other cells at the edge";
        foreach (string crowd in FindCrowdedDebuts(levels)) yield return $"{Place.Shown(Folder)}: {crowd}";
        if (string.Join(", ", KindCensus.FindMissing(levels)) is { Length: > 0 } missing)
            yield return $"{Place.Shown(Folder)}: no level has {missing}; draw one, or name the reason in {nameof(KindCensus)}";
    }

    public static LevelDrawing Read(string file)
    {
        try { return LevelDrawing.Read(file); }
        catch (FormatException fault) { throw new ContentFault(file, fault.Message, fault); }
    }

    /// <summary>Who has to learn two goals at once loses both out of sight.</summary>
    private static IEnumerable<string> FindCrowdedDebuts(IEnumerable<LevelDrawing> levels)
    {
        // Pillows count as known from the start, so a level that asks for them and one new kind
        // has a single debut.
        HashSet<ElementType> met = [ElementType.Pillow];
        foreach (var level in levels)
        {
            var goals = RequirementsParser.Parse(level.Data, 0, randomizeColors: false) ?? [];
            // Add is true only for a kind not met before, so this filter both picks the new goals
            // and remembers them for later levels. The outcome therefore hangs on the order of the
            // levels, and a kind named twice in one level counts once.
            ElementType[] debuts = [.. goals.Select(goal => goal.Type).Where(met.Add)];
            if (debuts.Length > 1)
                yield return $"{level.Number} is the first to ask for {string.Join(" and ", debuts)}; ask for one of them earlier";
        }
    }

    /// <summary>
    /// One sign for each tile, and only blocked ones differ: levels with the same blocked cells are
    /// alike even if their pieces are not.
    /// </summary>
    private static string Outline(LevelDrawing level) => string.Concat(PresetParser.Parse(level.Data, 0, randomizeColors: false).Tiles
        .Select(tile => tile.CellState == GameBoard.CellState.Blocked ? '#' : '.'));

    private static bool Matches(LevelDrawing level, Move move, int seed)
    {
        var run = new LevelRun(PresetParser.Parse(level.Data, seed, randomizeColors: false), [], level.Moves, autoBonuses: false);
        return run.Board.SwapWouldCauseMatch(move.From, move.To);
    }

    private static byte[] Pack(LevelDrawing level) =>
        Encoding.UTF8.GetBytes(JsonNode.NewObject(("moves", level.Moves), ("data", level.Data)).ToString());
}
