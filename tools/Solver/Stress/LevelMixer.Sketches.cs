/*
 * Draws a whole level from a seed: some goal kinds, what they need, perhaps a cover, and a few
 * wrong values. Sketch lays the ground, gathers the amounts in one dictionary through Provide,
 * settles them while there is room, covers one of the kinds, and lets Slip spoil entries. The
 * goals are drawn last, from what the finished preset supplies. The draws share one seeded
 * generator, so an added or moved draw changes the levels that seeds give.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>Levels as a designer might sketch them, slips included.</summary>
public sealed partial class LevelMixer
{
    private const int SketchMoves = 200;
    private const int FewestKinds = 2, MostSketchedKinds = 5;
    private const int MostOfSketchedKind = 4;
    private const int LargestWish = 6;

    /// <summary>Cells for plain pieces. On a crowded board luck decides.</summary>
    private const int RoomToPlay = 50;

    /// <returns>A level that may well be impossible.</returns>
    public static LevelFile Sketch(int seed)
    {
        var mixer = new LevelMixer(seed, Side);
        mixer.LayGround();
        var needed = new Dictionary<ElementType, int>();
        // Two to five draws, as the upper bound of Next is left out. A kind drawn twice only has
        // its amount overwritten, so fewer kinds may result.
        for (int i = mixer.random.Next(FewestKinds, MostSketchedKinds + 1); i > 0; i--)
            needed[mixer.Pick(Goals)] = mixer.random.Next(1, MostOfSketchedKind + 1);
        ElementType[] wished = [.. needed.Keys];

        var (hidden, cover) = (mixer.Pick(wished), mixer.Chance(40) ? mixer.Pick([.. AllCovers]) : ElementType.None);
        // Reckons with one cover for each cell: three elements of four cells make 12 covers, and
        // what those need is provided before the covers exist.
        if (cover != ElementType.None) mixer.Provide(cover, needed[hidden] * CellsOf(Sample(hidden), default).Count, needed);
        // Provide may add entries, which this loop then reaches too, so needs of needs are met.
        for (int i = 0; i < needed.Count; i++) mixer.Provide(needed.ElementAt(i).Key, needed.ElementAt(i).Value, needed);

        // The wished kinds were added first and so are settled first. On 81 free cells, placing
        // goes on until at least 31 are taken.
        foreach (var (kind, amount) in needed)
            for (int i = 0; i < amount && mixer.free.Count > RoomToPlay; i++) mixer.Settle(kind);
        if (cover != ElementType.None) mixer.Cover(hidden, cover);
        mixer.Slip();
        return new LevelFile($"sketch {seed}", Number, SketchMoves, PresetParser.DumpToJson(mixer.preset, mixer.WishesFor(wished)));
    }

    /// <summary>Most boards have their corners cut, and some have a hole amidst.</summary>
    private void LayGround()
    {
        for (int i = 0; i < Side * Side; i++) preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
        int corner = random.Next(3);
        for (int y = 0; y < Side; y++)
        {
            for (int x = 0; x < Side; x++)
            {
                // Sums the distances to the nearest side edge and the nearest top or bottom edge.
                // With corner 2 the cells (0, 0), (1, 0) and (0, 1) go, and their like in the
                // other corners; with 1 only the corner cell; with 0 none.
                bool isCut = Math.Min(x, Side - 1 - x) + Math.Min(y, Side - 1 - y) < corner;
                if (isCut || Chance(2)) TileAt(new(x, y)).CellState = GameBoard.CellState.Blocked;
                else free.Add(new(x, y));
            }
        }
    }

    /// <summary>Adds what so many of a kind need, as a rule.</summary>
    private void Provide(ElementType kind, int times, Dictionary<ElementType, int> needed)
    {
        foreach (var (need, amount) in WantsOf(Sample(kind)))
        {
            // One need in ten is forgotten.
            if (need == kind || need is ElementType.Pillow or ElementType.None || Chance(10)) continue;
            var source = CanBePlaced(need) ? need : Makers[need].FirstOrDefault();
            if (source == ElementType.None) continue;
            if (source == need && CanRainDown(need) && Chance(50))
                preset.Drops.Add(new PresetDrop(need, ElementColor.Randomized, UsualRate));
            int count = Math.Min(MostOfNeed, source == need ? amount * times : times);
            // One time in five the count is one short, so 1 can become 0: the kind is then listed
            // but not placed for this need. Max keeps a larger count from before.
            needed[source] = Math.Max(needed.GetValueOrDefault(source), count - (Chance(20) ? 1 : 0));
        }
    }

    /// <summary>A number, a colour or a direction is not what it should be.</summary>
    private void Slip()
    {
        var lists = new[] { preset.Elements, preset.Collectors, preset.Experiments, preset.Milks, preset.Switchers };
        foreach (var entry in lists.SelectMany(list => list))
        {
            // Draws 1 to 4, which may be the old value again. Entries with 0 are left alone.
            if (Chance(20) && entry.AdditionalParam > 0) entry.AdditionalParam = random.Next(1, 5);
            if (Chance(10) && LevelEditorMetadata.HasColors(entry.Type)) entry.Color = Pick(LevelEditorMetadata.GetColors(entry.Type));
            if (Chance(5) && entry.Direction != Direction.None) entry.Direction = Pick(Directions);
        }
    }

    private IEnumerable<Requirement> WishesFor(ElementType[] wished)
    {
        var supply = new LevelSupply(preset);
        // Read after Slip and after failed placements, so a wish names only a kind that the supply
        // still knows.
        var kinds = supply.Kinds.Where(Goals.Contains).ToList();
        if (kinds.Count == 0) yield break;
        // One kind is always added, so there is a goal even if every chance fails; Distinct keeps
        // it from being asked for twice. A supply of 3 gives an amount of 1 to 3.
        foreach (var kind in kinds.Where(kind => wished.Contains(kind) && Chance(60)).Append(Pick(kinds)).Distinct())
            yield return new Requirement(kind, ColorOf(kind), random.Next(1, 1 + (int)Math.Min(LargestWish, supply.Of(kind))));
    }
}
