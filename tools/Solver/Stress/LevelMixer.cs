/*
 * Turns a seed into a small random level whose goal is a number of red pieces. Mix lays the floor,
 * works off a queue of kinds to which Add appends what they need, lays covers and dumps the preset
 * as JSON. Two fields carry the state: preset gathers the level, and free holds the cells still
 * open to new elements. The tiles have to be laid first, row by row, since TileAt and LayTrack
 * reach them by index. The draws come from one seeded generator, so their order decides what a
 * seed gives.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>
/// Makes small levels in which any kinds of elements meet, each where the level files keep its like. What a kind needs to act (a key, food,
/// a track) often comes with it, and covers lie over other elements as well as over pieces.
/// </summary>
public sealed partial class LevelMixer
{
    private const int MostKinds = 6;
    private const int MostOfKind = 3;
    private const int Moves = 12;

    /// <summary>
    /// Enum.GetValues repeats a value that has several names; Distinct keeps such a kind from being
    /// drawn more often.
    /// </summary>
    private static readonly ElementType[] Kinds = [.. Enum.GetValues<ElementType>().Where(IsPlaceable).Distinct()];

    private static readonly Direction[] Directions = [Direction.Up, Direction.Down, Direction.Left, Direction.Right];

    /// <summary>
    /// Only cages whose intake is None are kept. A kind without a cage gives null here, which isn't
    /// None, and drops out too.
    /// </summary>
    private static readonly ElementType[] Covers =
    [
        .. LevelNumbers.SwitcherTypeToElementType.Values.Concat(LevelNumbers.LockerTypeToElementType.Values)
            .Where(type => Element.Create(type, ElementColor.None).Cage?.GetIntakeType() == ElementType.None),
    ];

    private static readonly ElementType[] GroupCovers = [ElementType.Climber, ElementType.MetalHead];

    private readonly Random random;
    private readonly Preset preset;
    /// <summary>
    /// CoverElements and Cover lay their covers without taking cells from here.
    /// </summary>
    private readonly List<Position> free = [];

    /// <summary>
    /// Next leaves out its upper bound: 3 to 6 colours, and 4 to 9 columns and rows.
    /// </summary>
    private LevelMixer(int seed)
    {
        random = new Random(seed);
        preset = new Preset { Colors = random.Next(3, 7), Columns = random.Next(4, 10), Rows = random.Next(4, 10) };
    }

    /// <summary>
    /// Checks the whole preset anew at each reading, so a trial is to add an entry, ask, and take
    /// it back. Problems that aren't fatal don't count.
    /// </summary>
    private bool IsRefused => LevelCheck.Problems(preset).Any(problem => problem.IsFatal);

    public static LevelFile Mix(int seed)
    {
        var mixer = new LevelMixer(seed);
        mixer.LayFloor();
        var kinds = new Queue<ElementType>();
        for (int i = mixer.random.Next(1, MostKinds + 1); i > 0; i--) kinds.Enqueue(mixer.Pick(Kinds));
        // Kinds that need each other could keep the queue filled for long, so at most 12 are
        // taken, and what is left in it is dropped.
        for (int i = 0; i < 2 * MostKinds && kinds.TryDequeue(out var kind); i++) mixer.Add(kind, kinds);

        // Where the string of a ball of wool runs shows only when its cat stands.
        if (mixer.IsRefused) mixer.preset.Elements.RemoveAll(entry => entry.Type == ElementType.WoolBall);
        // Has to follow the removal of the wool: while the level is refused for some other reason,
        // covers are taken back as they are laid.
        mixer.CoverElements();
        Requirement[] goals = [new(ElementType.Pillow, ElementColor.Red, mixer.random.Next(5, 120))];
        // Even seeds get level number 10, odd ones 20.
        return new LevelFile($"mix {seed}", seed % 2 == 0 ? 10 : 20, Moves, PresetParser.DumpToJson(mixer.preset, goals));
    }

    private static bool IsPlaceable(ElementType type) => type != ElementType.None && ElementCatalog.Knows(type);

    /// <summary>
    /// An element may pass several of these tests, so the same kind can come twice, and None or
    /// Pillow can be among the results.
    /// </summary>
    public static IEnumerable<ElementType> NeedsOf(Element element)
    {
        if (element is ICollector collector) yield return collector.GetCollectingType();
        if (element is IDependencyLocker locker) yield return locker.GetDependencyKeyType();
        if (element is IMovableOnElements walker) yield return walker.GetElementType();
        if (element is IOnTileGenerator onTile) yield return onTile.GetTileType();
        if (element is ITriggerOther trigger) yield return trigger.GetTriggeringType();
        if (element is IElementOnBoardDependant dependant) yield return dependant.GetDependantType();
        if (element is ICageJumping jumper) yield return jumper.GetNextCageType();
        if (element is IProceduralChain chain) yield return chain.GetEndElementType();
        if (element.Cage is { } cage) yield return cage.GetIntakeType();
    }

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and there is no item at 0.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];

    /// <summary>
    /// Next(100) gives 0 to 99, so Chance(5) holds for 0 to 4.
    /// </summary>
    private bool Chance(int percent) => random.Next(100) < percent;

    private void LayFloor()
    {
        // Compares by place in the enum: only states before Rail are drawn here.
        var floors = GameBoard.CellStateToElementTypeMapping.Keys.Where(state => state < GameBoard.CellState.Rail).ToList();
        var floor = Pick(floors);
        for (int y = 0; y < preset.Rows; y++)
        {
            for (int x = 0; x < preset.Columns; x++)
            {
                // The second chance is asked only if the first fails: 5 in 100 cells are blocked,
                // 19 get the drawn floor and 76 are plain.
                var state = Chance(5) ? GameBoard.CellState.Blocked : Chance(20) ? floor : GameBoard.CellState.Available;
                preset.Tiles.Add(new PresetTile(state));
                // Each cell gets a tile, or the index of TileAt would shift, but nothing may stand
                // on blocked or passable ones.
                if (state is not (GameBoard.CellState.Blocked or GameBoard.CellState.Passable)) free.Add(new(x, y));
            }
        }
    }

    private void Add(ElementType type, Queue<ElementType> others)
    {
        var sample = Element.Create(type, ElementColor.Red, 1, 1, Direction.Right, ElementType.Pillow, ElementColor.Red);
        // A need is left out one time in five, so levels with something missing occur too.
        foreach (var need in NeedsOf(sample))
            if (need != ElementType.Pillow && IsPlaceable(need) && Chance(80)) others.Enqueue(need);
        // One to three tries. A try that finds its cells taken isn't repeated, so fewer may stand
        // in the end. Place draws from free, which must not be empty.
        for (int i = random.Next(1, MostOfKind + 1); i > 0 && free.Count > 0; i--) Place(type, sample);
        // A treasure may always rain. Other kinds must be able to fall and have no cage, and must
        // not block their cell.
        if (sample is Treasure || (sample.Cage is null && !sample.IsBlockingPosition() && LevelCheck.CanFallIn(type)))
            if (Chance(30)) preset.Drops.Add(new PresetDrop(type, ElementColor.Randomized, random.Next(8, 30)));
    }

    /// <summary>One kind of cover goes over some of the elements and over some pieces.</summary>
    private void CoverElements()
    {
        if (!Chance(50)) return;
        // The kind is drawn once, so all the covers of a level are alike and go into one list.
        var cover = Pick(Chance(30) ? GroupCovers : Covers);
        var list = PresetParser.IsSwitcherType(cover) ? preset.Switchers : preset.Cages;
        PresetElement[] entries =
        [
            .. preset.Elements, .. preset.Cages, .. preset.Collectors, .. preset.Experiments, .. preset.Chains.SelectMany(chain => chain),
        ];
        // About one free cell in five, where the cover lies over a plain piece.
        List<Position> cells = [.. free.Where(_ => Chance(20))];
        foreach (var entry in entries)
            if (Chance(50))
                cells.AddRange(CellsOf(Element.Create(entry.Type, entry.Color, 1, entry.AdditionalParam, entry.Direction), entry.Position));
        foreach (var cell in cells)
        {
            // A cell can be listed more than once, or hold an entry of this list already. One
            // entry for each cell is the rule.
            if (list.Exists(other => other.Position == cell)) continue;
            list.Add(new PresetElement(cell, cover, (ElementColor)random.Next(1, preset.Colors + 1), random.Next(1, 4)));
            // The trial entry is the last in the list, so removing by index takes back just that
            // one.
            if (IsRefused) list.RemoveAt(list.Count - 1);
        }
    }

    private void Place(ElementType type, Element sample)
    {
        var place = Pick(free);
        // The first test that holds decides. Rows and entries take their cells from free, but a
        // floor tile or a bonus leaves its cell there, so an element may still come to stand on
        // it.
        if (sample is IElementOnTrack traveller) LayTrack(type, traveller.GetTrackType(), place);
        else if (sample is Laser) AimLasers(place);
        else if (sample is ChainElement) LayChain(type, place);
        else if (PresetParser.IsTileType(type)) TileAt(place).CellState = LevelNumbers.Floors.First(floor => floor.Value == type).Key;
        else if (sample is BonusElement) AddBonus(type, place);
        else AddEntry(type, sample, place);
    }

    private void AddEntry(ElementType type, Element sample, Position place)
    {
        // What can be matched takes its colour at random in play; other kinds get a fixed value
        // from 0 up to the number of colours.
        var color = sample is IMatchable || type == ElementType.Pillow
            ? ElementColor.Randomized
            : (ElementColor)random.Next(0, preset.Colors + 1);
        int param = random.Next(1, 5);
        var direction = Pick(Directions);
        // The shape is asked of an element with the param and direction just drawn, as the sample
        // has fixed ones.
        var cells = CellsOf(Element.Create(type, color, 1, param, direction), place);

        // The string of a yoyo hangs from the top.
        if (sample is YoyoBase) cells.AddRange(Enumerable.Range(0, place.y).Select(y => new Position(place.x, y)));
        // Nothing has been written to the preset so far, so giving up here leaves no half-placed
        // entry.
        if (!TryTake(cells)) return;
        // A cage that takes in a certain kind finds it in its own cell four times in ten. The cell
        // has just been taken, so the two share it on purpose.
        if (sample.Cage?.GetIntakeType() is { } resident and not (ElementType.None or ElementType.Pillow or ElementType.Honey)
            && Chance(40))
            preset.Elements.Add(new PresetElement(place, resident, ElementColor.None));
        // A negative colour isn't passed on to a switcher, which gets None.
        if (PresetParser.IsSwitcherType(type))
            preset.Switchers.Add(new PresetElement(place, type, color < 0 ? ElementColor.None : color, random.Next(0, 4)));
        else if (PresetParser.IsLockerType(type)) preset.Cages.Add(new PresetElement(place, type, ElementColor.None, param, direction));
        else if (sample is Cart || type == ElementType.Rocket)
            preset.Collectors.Add(new PresetElement(place, type, (ElementColor)random.Next(0, 4), random.Next(1, 30)));
        else if (type == ElementType.HoneyPot) preset.Experiments.Add(new PresetElement(place, type, ElementColor.None, param));
        else if (type == ElementType.Bottle) preset.Milks.Add(new PresetElement(place, type, ElementColor.None, param));
        else preset.Elements.Add(new PresetElement(place, type, color, param, direction, Pick(Kinds), (ElementColor)random.Next(0, 4)));
    }

    private void AddBonus(ElementType type, Position place)
    {
        // Bonuses that the level files have no number for are passed over.
        if (!LevelNumbers.BonusTypeToElementType.Values.Contains(type)) return;
        var axis = Chance(50) ? BonusElement.BonusFullAxis.Vertical : BonusElement.BonusFullAxis.Horizontal;
        preset.Bonuses.Add(new PresetBonus(place, type, axis, Direction.None));
    }

    /// <summary>A row of cells to the right or down, from the head to the tail.</summary>
    private void LayChain(ElementType type, Position place)
    {
        // Two to five cells are asked for, but the row ends early at an obstacle or the edge.
        var cells = TakeRow(place, random.Next(2, 6), out bool isRow);
        if (cells.Count < 2) return;
        int steps = random.Next(1, 4);
        // Three cells in a row become head, body and tail with the layouts Left, RightLeft and
        // Right. All links carry the same number of steps.
        preset.Chains.Add([.. cells.Select((cell, i) => (PresetElement)new PresetChain(
            LayoutAt(i, cells.Count, isRow),
            i == 0 ? ChainElement.ChainType.Head : i == cells.Count - 1 ? ChainElement.ChainType.Tail : ChainElement.ChainType.Body,
            cell,
            type,
            ElementColor.None,
            steps))]);
    }

    private void AimLasers(Position place)
    {
        // The whole row leaves free, not just its ends, so no later element comes to stand between
        // the two lasers.
        var cells = TakeRow(place, random.Next(3, 7), out bool isRow);
        if (cells.Count < 2) return;
        var color = (ElementColor)random.Next(0, 3);
        // The pair faces each other along the row and shares one colour. With four cells the
        // lasers stand on the first and the last.
        preset.Elements.Add(new PresetElement(cells[0], ElementType.Laser, color, 0, isRow ? Direction.Right : Direction.Down));
        preset.Elements.Add(new PresetElement(cells[^1], ElementType.Laser, color, 0, isRow ? Direction.Left : Direction.Up));
    }

    private void LayTrack(ElementType type, ElementType floor, Position place)
    {
        var cells = TakeRow(place, random.Next(2, 6), out bool isRow);
        if (cells.Count < 2) return;
        // Looks the mapping up backwards, from the floor element to its cell state. First throws
        // if no state leads to that floor.
        var state = GameBoard.CellStateToElementTypeMapping.First(entry => entry.Value == floor).Key;
        for (int i = 0; i < cells.Count; i++)
        {
            var layout = isRow ? ChainElement.ChainLayout.RightLeft : ChainElement.ChainLayout.UpDown;
            // Replaces the tile that LayFloor put there, whatever its state was.
            preset.Tiles[cells[i].x + cells[i].y * preset.Columns] = new PresetChainTile(state, ChainElement.ChainType.Body, layout);
        }
        var start = Pick(cells);
        if (floor == ElementType.Rail)
        {
            // At most one less than the track, so a train has at least one cell to move into: on
            // four cells it is one to three long.
            int length = random.Next(1, cells.Count);
            for (int i = 0; i < length; i++)
            {
                var part = i == 0 ? ChainElement.ChainType.Head : ChainElement.ChainType.Body;
                var kind = i == 0 ? ElementType.Locomotive : ElementType.LocomotiveWagon;
                // Index 0 is passed for each part, so wagons get the layout of the head, Left or
                // Up.
                preset.Elements.Add(new PresetChain(LayoutAt(0, length, isRow), part, cells[i], kind, ElementColor.None, 0));
            }
            return;
        }
        // Along the track, as another direction would lead off it.
        var direction = isRow ? Pick([Direction.Left, Direction.Right]) : Pick([Direction.Up, Direction.Down]);
        preset.Elements.Add(new PresetElement(start, type, (ElementColor)random.Next(0, 4), random.Next(1, 20), direction));
    }

    /// <summary>
    /// The first arm that fits wins, so a single part, both first and last, counts as the head.
    /// Index 1 of 3 in a row is neither and gives RightLeft.
    /// </summary>
    private static ChainElement.ChainLayout LayoutAt(int index, int count, bool isRow) => (index == 0, index == count - 1, isRow) switch
    {
        (true, _, true) => ChainElement.ChainLayout.Left,
        (true, _, false) => ChainElement.ChainLayout.Up,
        (_, true, true) => ChainElement.ChainLayout.Right,
        (_, true, false) => ChainElement.ChainLayout.Down,
        (_, _, true) => ChainElement.ChainLayout.RightLeft,
        _ => ChainElement.ChainLayout.UpDown,
    };

    /// <summary>
    /// Takes cells to the right or downwards until the length is reached or a cell isn't free;
    /// cells beyond the edge are never in free. Five cells asked from x = 6 on a board of 8 columns
    /// give two. Callers must cope with fewer than they asked for.
    /// </summary>
    private List<Position> TakeRow(Position place, int length, out bool isRow)
    {
        isRow = Chance(50);
        var step = isRow ? new Position(1, 0) : new Position(0, 1);
        var cells = new List<Position>();
        for (int i = 0; i < length && free.Remove(place); i++, place += step) cells.Add(place);
        return cells;
    }

    /// <summary>
    /// All or nothing: if one cell is taken or off the board, free stays as it was.
    /// </summary>
    private bool TryTake(List<Position> cells)
    {
        if (!cells.TrueForAll(free.Contains)) return false;
        free.RemoveAll(cells.Contains);
        return true;
    }

    /// <summary>
    /// The place itself comes first and is always included, which is why (0, 0) of the shape is
    /// skipped. Without a shape the bound is null, the comparison is false and the loop doesn't
    /// run. A full two by two shape gives four cells.
    /// </summary>
    private static List<Position> CellsOf(Element element, Position place)
    {
        List<Position> cells = [place];
        bool[,]? shape = (element as BigElement)?.GetShape();
        for (int x = 0; x < shape?.GetLength(0); x++)
            for (int y = 0; y < shape.GetLength(1); y++)
                if (shape[x, y] && (x, y) != (0, 0)) cells.Add(place + new Position(x, y));
        return cells;
    }

    /// <summary>
    /// Counts on tiles stored row by row: with 7 columns the cell (2, 3) is tile 2 + 3 * 7 = 23.
    /// </summary>
    private PresetTile TileAt(Position place) => preset.Tiles[place.x + place.y * preset.Columns];
}
