/*
 * Builds a nine by nine level around one Meeting: a goal kind, another kind and perhaps a cover
 * over the goal. Meet opens all cells, Invite works out what is needed and settles it, Cover lays
 * the covers, and a last look at IsRefused decides between a level and null. The amounts gather in
 * a dictionary that Want enlarges while Invite walks it by index. Settle then tries random free
 * cells and chooses the way of laying by what a sample of the kind turns out to be.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>Levels in which two kinds meet, with all that they need to come to an end.</summary>
public sealed partial class LevelMixer
{
    private const int Side = 9;
    private const int EachKind = 2;
    private const int MeetingMoves = 150;
    private const int MostOfNeed = 16;
    private const int UsualParam = 2;
    private const int UsualRate = 12;
    private const int Tries = 30;

    /// <summary>Late enough for all rules of play.</summary>
    private const int Number = 10;

    /// <summary>Everything that an author can place and ask for, but for what leaves in time and is a matter of luck.</summary>
    public static readonly ElementType[] Goals =
    [
        .. Kinds.Where(kind => kind != ElementType.Pillow && RequirementsParser.CanBeGoal(kind) && CanBePlaced(kind)
            && Sample(kind) is not ITimedElement),
    ];

    /// <summary>Whoever sets off another kind.</summary>
    private static readonly ILookup<ElementType, ElementType> Triggers = Kinds.Where(CanBePlaced)
        .Select(kind => (Kind: kind, Sample: Sample(kind)))
        .ToLookup(it => (it.Sample as ITriggerOther)?.GetTriggeringType() ?? ElementType.None, it => it.Kind);

    /// <summary>
    /// Keyed by what is made, so that a need that can't be placed itself is met by placing its
    /// maker. Kinds that make nothing are listed under None.
    /// </summary>
    private static readonly ILookup<ElementType, ElementType> Makers = Kinds.Where(CanBePlaced)
        .ToLookup(kind => (Sample(kind) as IGenerator)?.GetGeneratedElementType() ?? ElementType.None);

    /// <summary>
    /// Sets only the seed, the colours and the size. The caller still has to fill preset.Tiles row
    /// by row, and free, before anything is placed.
    /// </summary>
    private LevelMixer(int seed, int side)
    {
        random = new Random(seed);
        preset = new Preset { Colors = 4, Columns = side, Rows = side };
    }

    public static IEnumerable<ElementType> AllCovers => Covers.Where(CanBePlaced);

    /// <returns>Null where the kinds don't fit together.</returns>
    public static LevelFile? Meet(Meeting meeting, int seed)
    {
        var mixer = new LevelMixer(seed, Side);
        // Row by row, as TileAt reckons: i = 10 is the cell x = 1, y = 1.
        for (int i = 0; i < Side * Side; i++)
        {
            mixer.preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
            mixer.free.Add(new(i % Side, i / Side));
        }
        // The order counts: Cover looks for entries of the goal, which Invite has to place first,
        // and IsRefused judges the finished board.
        if (!mixer.Invite(meeting) || (meeting.Cover != ElementType.None && !mixer.Cover(meeting.Goal, meeting.Cover)) || mixer.IsRefused)
            return null;
        // Asks for two at most, for fewer where the supply is smaller, and for one even where the
        // supply comes out as zero.
        int most = (int)Math.Min(EachKind, new LevelSupply(mixer.preset).Of(meeting.Goal));
        var goal = new Requirement(meeting.Goal, ColorOf(meeting.Goal), Math.Max(1, most));
        return new LevelFile($"{meeting}", Number, MeetingMoves, PresetParser.DumpToJson(mixer.preset, [goal]));
    }

    /// <summary>
    /// The "is var" pattern holds for any value and only gives the category a name for the next
    /// test.
    /// </summary>
    private static bool CanBePlaced(ElementType kind) =>
        IsPlaceable(kind) && LevelEditorMetadata.GetElementCategory(kind) is var category
        && category is not (LevelEditorMetadata.ElementCategory.NotEditable or LevelEditorMetadata.ElementCategory.Bonuses
            or LevelEditorMetadata.ElementCategory.Booster)
        && !LevelEditorMetadata.IsPath(kind)
        && kind is not (ElementType.GoldTile or ElementType.InfiniteGoldTile or ElementType.PassingTile or ElementType.PassingElement);

    /// <summary>What blocks its cell would close the top row.</summary>
    private static bool CanRainDown(ElementType kind) =>
        kind == ElementType.Pillow
        || (LevelCheck.CanFallIn(kind) && Sample(kind) is not IDependencyKey && !Sample(kind).IsBlockingPosition());

    /// <summary>
    /// A throwaway element, asked for its interfaces, its shape and its needs. It doesn't go into
    /// the preset itself.
    /// </summary>
    private static Element Sample(ElementType kind) =>
        Element.Create(kind, ColorOf(kind), 1, UsualParam, Direction.Right, ElementType.Diamond);

    private static ElementColor ColorOf(ElementType kind) =>
        LevelEditorMetadata.HasColors(kind) ? ElementColor.Red : ElementColor.None;

    /// <summary>What one of them needs, and how many of that.</summary>
    private static IEnumerable<(ElementType Kind, int Amount)> WantsOf(Element element)
    {
        // Only the food is multiplied by the appetite. A collector with 5 left to take that also
        // waits for a key gives (food, 5) and (key, 1).
        int appetite = element is ICollector ? Math.Max(1, Appetite.LeftOf(element)) : 1;
        foreach (var need in NeedsOf(element))
            yield return (need, element is ICollector collector && collector.GetCollectingType() == need ? appetite : 1);
        // NeedsOf tells whom this element sets off; this adds those who set off this element. A
        // kind without triggers gives an empty sequence.
        foreach (var trigger in Triggers[element.Type]) yield return (trigger, 1);
    }

    /// <summary>Places both kinds, then whatever they and the cover need.</summary>
    /// <returns>Whether there was room for both.</returns>
    private bool Invite(Meeting meeting)
    {
        // What is collected while its taker is still covered is lost to it.
        var food = (Sample(meeting.Goal) as ICollector)?.GetCollectingType() ?? ElementType.Pillow;
        // A goal that collects nothing has Pillow as its food, which can rain down, so only
        // collectors of something else can be turned away here.
        if (meeting.Cover != ElementType.None && !CanRainDown(food)
            && Sample(meeting.Goal) is not (IDependencyLocker or IProceduralChainEater))
            return false;
        // The loops below reach the entries by index and count on their staying in the order in
        // which they were added, goal first.
        var needed = new Dictionary<ElementType, int> { [meeting.Goal] = EachKind };
        needed.TryAdd(meeting.Other, EachKind);
        // One guest only where goal and other are the same kind, as TryAdd then changes nothing.
        int guests = needed.Count;
        // Each cell has a cover of its own.
        if (meeting.Cover != ElementType.None) Want(meeting.Cover, CellsOf(Sample(meeting.Goal), default).Count, needed);
        // Count is read anew in each round, so what Want adds is asked for its own needs in turn.
        // An entry already passed may still be raised, but isn't asked again. A Meeting that is
        // alone skips this.
        for (int i = 0; i < needed.Count && !meeting.IsAlone; i++) Want(needed.ElementAt(i).Key, 1, needed);
        // The guests come first and get the best choice of cells. Without room for one of them the
        // meeting fails, while a need that finds no room is let go.
        for (int i = 0; i < needed.Count; i++)
            for (var (kind, amount) = needed.ElementAt(i); amount > 0; amount--)
                if (!Settle(kind) && i < guests) return false;
        return true;
    }

    private void Want(ElementType kind, int times, Dictionary<ElementType, int> needed)
    {
        foreach (var (need, amount) in WantsOf(Sample(kind)))
        {
            if (need == kind || need == ElementType.Pillow) continue;
            // Food that can fall rains from the top in addition to the pieces placed below.
            if (CanRainDown(need) && Sample(kind) is ICollector collector && collector.GetCollectingType() == need)
                preset.Drops.Add(new PresetDrop(need, ElementColor.Randomized, UsualRate));
            bool isMade = !CanBePlaced(need);
            var source = isMade ? Makers[need].FirstOrDefault() : need;
            // For something placed directly, an amount of 3 for one taker gives 3 * 1 * 2 = 6, and
            // an amount of 20 would give 40, cut to 16. Makers don't scale with the amount: two
            // will do.
            int count = isMade ? EachKind : Math.Min(MostOfNeed, amount * times * EachKind);
            // Counts are only raised, so a second kind with a smaller need doesn't take away from
            // the first.
            if (source != ElementType.None && needed.GetValueOrDefault(source) < count) needed[source] = count;
        }
    }

    /// <returns>Whether there was room.</returns>
    private bool Settle(ElementType kind)
    {
        var sample = Sample(kind);
        int before = free.Count;
        // Success is read off free: up to 30 random places are tried until cells have been taken
        // from it. A new way of laying must therefore take its cells there too.
        for (int i = 0; i < Tries && free.Count == before; i++)
        {
            var place = Pick(free);
            if (sample is IElementOnTrack traveller) LayTrack(kind, traveller.GetTrackType(), place);
            else if (sample is Laser) AimRedLasers(place);
            else if (sample is ChainElement and not PathTile) LayChain(kind, place);
            else if (PresetParser.IsTileType(kind)) LayFloor(kind, place);
            else Stand(kind, sample, place);
        }
        return free.Count < before;
    }

    /// <summary>
    /// Unlike the floor that Place lays, this one takes its cell out of free, so no other kind is
    /// settled on it.
    /// </summary>
    private void LayFloor(ElementType kind, Position place)
    {
        TileAt(place).CellState = LevelEditorMetadata.GetTileCellState(kind);
        free.Remove(place);
    }

    private void AimRedLasers(Position place)
    {
        AimLasers(place);
        // AimLasers draws its colour at random, but a goal that names a colour names red. Earlier
        // pairs are painted again without harm, being red already.
        foreach (var laser in preset.Elements)
            if (laser.Type == ElementType.Laser) laser.Color = ElementColor.Red;
    }

    private void Stand(ElementType kind, Element sample, Position place)
    {
        var direction = Pick(Directions);
        // It would fall back as often as it climbs.
        if (sample is MonsterTruck) direction = Direction.Right;
        var color = ColorOf(kind);
        // Built anew with the direction just drawn, since the sample faces right and the shape may
        // depend on the direction.
        var cells = CellsOf(Element.Create(kind, color, 1, UsualParam, direction), place);
        if (sample is YoyoBase) cells.AddRange(Enumerable.Range(0, place.y).Select(y => new Position(place.x, y)));
        if (!TryTake(cells)) return;
        // A cover with a switching state gets 1 in place of the usual 2.
        int param = PresetParser.IsSwitcherType(kind) && sample is DynamicSwitcher cover && cover.IsSwitchingState() ? 1 : UsualParam;
        ListFor(kind).Add(new PresetElement(place, kind, color, param, direction, DynamicTypeOf(sample)));
    }

    private static ElementType DynamicTypeOf(Element sample) => sample is TvSet or AdjustTvSet ? ElementType.Diamond : ElementType.None;

    /// <summary>
    /// Arms are tried from the top, so a switcher or a locker goes to its own list whatever its
    /// category says.
    /// </summary>
    private List<PresetElement> ListFor(ElementType kind) => LevelEditorMetadata.GetElementCategory(kind) switch
    {
        _ when PresetParser.IsSwitcherType(kind) => preset.Switchers,
        _ when PresetParser.IsLockerType(kind) => preset.Cages,
        LevelEditorMetadata.ElementCategory.Collector => preset.Collectors,
        LevelEditorMetadata.ElementCategory.Experiment => preset.Experiments,
        LevelEditorMetadata.ElementCategory.Milk => preset.Milks,
        _ => preset.Elements,
    };

    /// <returns>Whether any of them could be covered.</returns>
    private bool Cover(ElementType kind, ElementType cover)
    {
        // Copied before any cover is added, as kind and cover may share one list. Chains are
        // searched as well because ListFor doesn't lead to them.
        PresetElement[] entries = [.. ListFor(kind).Concat(preset.Chains.SelectMany(chain => chain)).Where(entry => entry.Type == kind)];
        var list = ListFor(cover);
        int covered = 0;
        foreach (var entry in entries)
        {
            foreach (var cell in CellsOf(Element.Create(kind, entry.Color, 1, entry.AdditionalParam, entry.Direction), entry.Position))
            {
                if (list.Exists(other => other.Position == cell)) continue;
                list.Add(new PresetElement(cell, cover, ColorOf(cover), 1));
                // Each cover is tried on the whole board and taken back if the level is then
                // refused. On a board refused for another reason no cover stays unless it mends
                // that, and the result is false.
                if (IsRefused) list.RemoveAt(list.Count - 1);
                else covered++;
            }
        }
        return covered > 0;
    }
}
