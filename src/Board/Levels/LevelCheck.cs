/*
 * Judges a level's preset and yields problems: fatal ones for what can't be set up, mild ones for
 * what would merely play badly. Require is the gate and throws for the first fatal problem.
 * Problems(preset) runs FindBadEntries first and goes on to the deeper finders when nothing fatal
 * came up, since they make elements and boards from the entries. The overload with goals is a
 * separate check that doesn't repeat the first one. No state is kept between calls; the helpers
 * that make samples and walk the lists serve the finders.
 */
namespace Noxa.Switcher;

/// <summary>Looks a level over before a board is made of it, for files that come from anywhere.</summary>
public static partial class LevelCheck
{
    /// <summary>The place of problems with the goals.</summary>
    public const string Goals = "gatherers";

    private const int LargestSide = 32;
    /// <summary>
    /// Holds for each list by itself, and each chain counts as a list of its own.
    /// </summary>
    private const int MostEntries = 5000;
    /// <summary>
    /// Caps the size of an entry's parameter, below zero as well as above, and also the amount of a
    /// goal.
    /// </summary>
    private const int LargestParam = 1_000_000;
    /// <summary>
    /// The message about plain pieces without a colour spells out 1 to 6, so change it along with
    /// this.
    /// </summary>
    private const int MostColors = 6;

    /// <exception cref="FormatException">The level can't be set up; the message names the place and the remedy.</exception>
    public static void Require(Preset preset)
    {
        // Problems hands back a finished list, so the whole check has run before the first throw;
        // mild problems are passed over.
        foreach (var problem in Problems(preset))
            if (problem.IsFatal) throw new FormatException(problem.ToString());
    }

    public static IEnumerable<LevelProblem> Problems(Preset preset)
    {
        // Kept as a list because it is searched first and returned afterwards; the iterator would
        // otherwise run twice.
        List<LevelProblem> problems = [.. FindBadEntries(preset)];
        // An unknown kind or a place beside the board would make the deeper finders fail on the
        // entry instead of naming it.
        if (problems.Exists(problem => problem.IsFatal)) return problems;
        return
        [
            .. problems, .. FindCarriedOff(preset), .. FindTangledStrings(preset), .. FindSwallowedKeys(preset), .. FindStuckCages(preset),
        ];
    }

    private static IEnumerable<LevelProblem> FindBadEntries(Preset preset)
    {
        // Ends the search, for what follows divides by the columns and looks up cells by them; 0
        // columns would throw there.
        if (preset.Columns is < 1 or > LargestSide || preset.Rows is < 1 or > LargestSide)
        {
            yield return Fatal("cols, rows", $"a board of {preset.Columns} × {preset.Rows} cells; each side must have 1 to {LargestSide}");
            yield break;
        }
        // Later lookups by x + y * columns rely on this count. The product can't overflow, as both
        // sides are at most 32 by now.
        if (preset.Tiles.Count != preset.Columns * preset.Rows)
        {
            yield return Fatal(
                "tiles",
                $"{preset.Tiles.Count} cells for {preset.Columns} × {preset.Rows}; list {preset.Columns * preset.Rows}, row by row");
            yield break;
        }
        if (preset.Colors is < 1 or > MostColors) yield return Fatal("colors", $"{preset.Colors} colours; use 1 to {MostColors}");

        // Cells are listed row by row: with 9 columns, index 20 is x 2, y 2, which the message
        // calls row 3, cell 3.
        for (int i = 0; i < preset.Tiles.Count; i++)
            if (ProblemOf(preset.Tiles[i]) is { } text)
                yield return Fatal(PlaceOf("tiles", new Position(i % preset.Columns, i / preset.Columns)), text);

        foreach (var (list, entries) in EntriesOf(preset))
        {
            if (entries.Count > MostEntries) yield return Fatal(list, $"{entries.Count} entries; {MostEntries} are the most");
            // ProblemOf goes first, so that no sample is made of an entry it refuses; an entry
            // gets one problem at most from this loop.
            foreach (var entry in entries)
                if (ProblemOf(preset, entry) is { } text) yield return Fatal(PlaceOf(list, entry), text);
                else if (entry.Color == ElementColor.None && Sample(entry) is DrivingCollector and not IColorChange)
                    yield return new LevelProblem(
                        PlaceOf(list, entry), $"this {entry.Type} has no colour and keeps all pieces from others; give it one", false);
        }
        foreach (var chain in preset.Chains)
        {
            // An empty chain has no position to name. Links of kinds the catalog doesn't know are
            // left to the loop above, which goes through the chains too.
            if (chain.Count == 0) yield return Fatal("chains", "one has no elements; drop it");
            foreach (var link in chain)
                if (ElementCatalog.Knows(link.Type) && Sample(link) is not ChainElement)
                    yield return Fatal(PlaceOf("chains", link), $"{link.Type} is no part of a chain; list it under entities");
        }
        // The place is tested again because the loop above reports a switcher beside the board
        // without stopping, and the lookup in Tiles would then miss its cell.
        foreach (var cover in preset.Switchers)
            if (IsOnBoard(preset, cover.Position)
                && preset.Tiles[cover.Position.x + cover.Position.y * preset.Columns].CellState == GameBoard.CellState.Blocked)
                yield return Fatal(PlaceOf("switchers", cover), "there is no cell to cover; open the cell or drop the switcher");
        // EntriesOf doesn't list the bonuses, so their places have to be tested here.
        foreach (var bonus in preset.Bonuses)
            if (!IsOnBoard(preset, bonus.Position))
                yield return Fatal(PlaceOf("bonuses", bonus.Position), "lies beside the board; move it");
        foreach (var drop in preset.Drops)
            if (CheckDrop(drop) is { } problem) yield return problem;
    }

    /// <summary>
    /// Returns the first problem that applies, or null. The order matters: the fatal tests come
    /// first, and CanFallIn lets just Pillow and kinds the catalog knows get as far as
    /// Element.Create.
    /// </summary>
    private static LevelProblem? CheckDrop(PresetDrop drop)
    {
        if (!IsKind(drop.Type)) return Fatal("drops", $"there is no element {(int)drop.Type}");
        if (!CanFallIn(drop.Type)) return Fatal("drops", $"{drop.Type} can't fall in; place it on the board instead");
        if (drop is { Type: ElementType.Pillow, Color: not ElementColor.Randomized })
            return Fatal("drops", "a drop of plain pieces brings no colour with it; ask for colour -1 or for another kind");
        var newcomer = Element.Create(drop.Type, ElementColor.None);
        if (newcomer is ICollector)
            return new LevelProblem("drops", $"{drop.Type} collects nothing when it falls in; place it on the board", false);
        // Blocking alone is no problem, since a blocker that can go opens its column again.
        if (newcomer.IsBlockingPosition() && StaysForGood(newcomer))
            return new LevelProblem("drops", $"{drop.Type} stays in the top row for good and closes it; place it on the board", false);
        if (newcomer is IFixedMatchable && drop.Color != ElementColor.Randomized)
            return new LevelProblem("drops", $"{drop.Type} is matched by its colour; ask for any (-1)", false);
        return null;
    }

    /// <summary>Goals that can't be reached however well one plays, as far as the level's text tells.</summary>
    public static IEnumerable<LevelProblem> Problems(Preset preset, IEnumerable<Requirement> goals)
    {
        Requirement[] all = [.. goals];
        foreach (var drop in preset.Drops)
            if (!IsWanted(drop.Type, preset, all))
                yield return new LevelProblem(
                    "drops", $"{drop.Type} falls in only until 8 moves are left, for no goal asks for it; place enough of it instead",
                    false);
        // A goal can bring two problems, one for its kind or colour and one for its amount.
        // FindBadEntries hasn't run here, so Colors may be 0; the colour test is then skipped, or
        // no colour would seem to fall in.
        foreach (var goal in all)
        {
            if (goal.Type == RequirementsParser.Uncountable)
                yield return new LevelProblem(Goals, "names a floor that nobody can collect", false);
            else if (!IsKind(goal.Type)) yield return new LevelProblem(Goals, $"there is no element {(int)goal.Type}", false);
            else if (goal.Type == ElementType.Pillow && preset.Colors > 0 && !Comes(preset, goal.Color))
                yield return new LevelProblem(
                    Goals, $"asks for {goal.Color} pieces, but only the first {preset.Colors} colours fall in", false);
            if (goal.Amount > LargestParam) yield return new LevelProblem(Goals, $"asks for {goal.Amount} of {goal.Type}", false);
        }
        foreach (var problem in FindVainGoals(preset, all)) yield return problem;
    }

    /// <summary>
    /// An element on the board that has the kind as its DynamicElementType counts as a demand too,
    /// even if no goal names it.
    /// </summary>
    internal static bool IsWanted(ElementType type, Preset preset, Requirement[] goals) =>
        goals.Any(goal => goal.Type == type) || preset.Elements.Any(element => element.DynamicElementType == type);

    private static LevelProblem Fatal(string place, string text) => new(place, text, true);

    internal static string PlaceOf(string list, PresetElement entry) => PlaceOf(list, entry.Position);

    /// <summary>Counted from 1, as in the drawings of levels.</summary>
    private static string PlaceOf(string what, Position cell) => $"{what} at row {cell.y + 1}, cell {cell.x + 1}";

    /// <summary>
    /// Made without the entry's colour, so read nothing from it that depends on colour; IsPainted
    /// makes its own element for that reason.
    /// </summary>
    private static Element Sample(PresetElement entry) =>
        Element.Create(entry.Type, ElementColor.None, 0, entry.AdditionalParam, entry.Direction);

    /// <summary>
    /// What leaves again by itself, like a lock without keys, or leaves its cell open would keep the refill going for ever.
    /// </summary>
    public static bool CanFallIn(ElementType type) =>
        type == ElementType.Pillow
        || (ElementCatalog.Knows(type)
            && Element.Create(type, ElementColor.None) is { PassThru: null, Type: not ElementType.None } sample
            && sample is not (BigElement or BonusElement or ITileElement or ChainElement)
            && sample is not (IDependencyLocker or IDestroyWhenNoElementIsPresent)
            && !sample.CanBeRemoved());

    /// <summary>
    /// Ask this before looking into Tiles, where a wrong x can hit a cell of another row: x -1, y 1
    /// with 9 columns gives index 8, the end of the first row.
    /// </summary>
    private static bool IsOnBoard(Preset preset, Position place) =>
        place.x >= 0 && place.y >= 0 && place.x < preset.Columns && place.y < preset.Rows;

    private static bool IsKind(ElementType type) => Enum.IsDefined(type) && type != ElementType.None;

    /// <summary>Do pieces of the colour come again and again?</summary>
    internal static bool Comes(Preset preset, ElementColor color) => FallsIn(preset, color) || IsPainted(preset, color);

    /// <summary>
    /// The colour's index in ColorMapping is its number, and index 0 doesn't count. With 4 colours,
    /// the one at index 4 falls in and the one at index 5 doesn't; a missing colour gives -1 and
    /// fails as well.
    /// </summary>
    private static bool FallsIn(Preset preset, ElementColor color) =>
        Array.IndexOf(preset.ColorMapping, color) is >= 1 and var number && number <= preset.Colors;

    private static bool IsPainted(Preset preset, ElementColor color) =>
        preset.Elements.Exists(entry =>
            Element.Create(entry.Type, entry.Color) is PuppetGenerator painter && painter.GeneratingColor == color);

    private static string? ProblemOf(PresetTile tile)
    {
        if (!Enum.IsDefined(tile.CellState) || tile.CellState == GameBoard.CellState.NotDefined)
            return $"there is no floor {(int)tile.CellState}";
        bool isTrack = tile.CellState is GameBoard.CellState.Rail or GameBoard.CellState.Road or GameBoard.CellState.MarsRoad;
        return isTrack && tile is not PresetChainTile ? "a track needs its part and layout: [floor, part, layout]" : null;
    }

    /// <summary>
    /// Gives the first reason to refuse the entry, or null. JutsOut makes a sample, so it has to
    /// come after the tests of kind, parameter and catalog.
    /// </summary>
    private static string? ProblemOf(Preset preset, PresetElement entry)
    {
        if (!IsOnBoard(preset, entry.Position)) return "lies beside the board; move it";
        // A blank keeps its cell empty until pieces fall in.
        if (entry.Type == ElementType.None && preset.Elements.Contains(entry)) return null;
        if (!IsKind(entry.Type)) return $"there is no element {(int)entry.Type}";
        // Widened to long first, because Math.Abs throws for the smallest int.
        if (Math.Abs((long)entry.AdditionalParam) > LargestParam) return $"its parameter {entry.AdditionalParam} is out of reason";
        if (!Enum.IsDefined(entry.Color)) return $"there is no colour {(int)entry.Color}";
        if (!ElementCatalog.Knows(entry.Type)) return $"{entry.Type} can't be placed; it only comes up in play";
        if (JutsOut(preset, entry)) return $"{entry.Type} covers several cells and juts over the edge; move it";
        return entry.Type == ElementType.Pillow && entry.Color == ElementColor.None
            ? "a plain piece needs a colour: 1 to 6, or -1 for any"
            : null;
    }

    /// <summary>
    /// Goes by the full width and height of the shape, even where its outer cells are empty. Two
    /// cells wide at x 7 fits 9 columns, as 7 + 2 is 9; at x 8 it juts out. Single cells were
    /// tested by IsOnBoard.
    /// </summary>
    private static bool JutsOut(Preset preset, PresetElement entry)
    {
        if (Sample(entry) is not BigElement big) return false;
        bool[,] shape = big.GetShape();
        return entry.Position.x + shape.GetLength(0) > preset.Columns || entry.Position.y + shape.GetLength(1) > preset.Rows;
    }

    private static IEnumerable<PresetElement> EntriesOf(Preset preset, ElementType type) =>
        EntriesOf(preset).SelectMany(list => list.Entries).Where(entry => entry.Type == type);

    /// <summary>
    /// The names are the ones that messages show. A list left out here escapes the checks that walk
    /// the entries.
    /// </summary>
    private static IEnumerable<(string List, List<PresetElement> Entries)> EntriesOf(Preset preset)
    {
        yield return ("entities", preset.Elements);
        yield return ("lockers", preset.Cages);
        yield return ("milks", preset.Milks);
        yield return ("switchers", preset.Switchers);
        yield return ("collectors", preset.Collectors);
        yield return ("experiments", preset.Experiments);
        foreach (var chain in preset.Chains) yield return ("chains", chain);
    }
}
