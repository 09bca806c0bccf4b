/*
 * Writes the text of small 9 by 9 levels, one for a given kind of element, so that tests can go
 * through the kinds one by one. For asks a sample element what it depends on, puts the kind at
 * Place and its needs at places further off, and joins the drawing with its legend. Put chooses
 * the shape of the drawing by the sample's class, and Draw gives the cells a letter and the legend
 * a line. Kinds decides what counts as showable, and both lookup tables are built from it on first
 * use.
 */
using Noxa.Engine;
using Noxa.Levels;
using Noxa.Solver.Stress;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>A level for each kind of element: it stands near the upper left corner, and what it needs to act stands far from it.</summary>
internal sealed class Showroom
{
    /// <summary>
    /// Also tells Put whether it draws the kind on show or one of its needs: chain ends and second
    /// cages are added only here.
    /// </summary>
    public static readonly Position Place = new(1, 1);

    private const int Side = 9;

    /// <summary>They come and go within a move, or only others bring them.</summary>
    private static readonly ElementType[] Passing =
    [
        ElementType.None, ElementType.PassingElement, ElementType.InvisibleBlocker,
        ElementType.StrongStellarFieldStar, ElementType.YoyoString,
        ElementType.LaserBeam, ElementType.ColorFeathersActivated, ElementType.MeteorCircleActivated, ElementType.LocomotiveWagon,
    ];

    /// <summary>
    /// Steps of a path with two corners. From (1, 1) it covers (1, 1), (2, 1), (2, 2) and (3, 2).
    /// </summary>
    private static readonly Position[] Bend = [new(0, 0), new(1, 0), new(1, 1), new(2, 1)];

    /// <summary>
    /// Maps what is collected to the first kind, by name, that collects it. DistinctBy drops later
    /// collectors of the same thing, without which ToDictionary would throw on the repeated key.
    /// Kinds that collect nothing share the key None.
    /// </summary>
    private static readonly Lazy<Dictionary<ElementType, ElementType>> Takers = new(() => Kinds
        .Select(kind => (Taker: kind, Taken: (Sample(kind) as ICollector)?.GetCollectingType() ?? ElementType.None))
        .DistinctBy(pair => pair.Taken).ToDictionary(pair => pair.Taken, pair => pair.Taker));

    /// <summary>Some kinds do something only when another one makes them.</summary>
    private static readonly Lazy<Dictionary<ElementType, ElementType>> Triggers = new(() => Kinds
        .Select(kind => (Trigger: kind, Triggered: (Sample(kind) as ITriggerOther)?.GetTriggeringType() ?? ElementType.None))
        .DistinctBy(pair => pair.Triggered).ToDictionary(pair => pair.Triggered, pair => pair.Trigger));

    /// <summary>
    /// Indexed by x, then y; a cell left null is written as a dot.
    /// </summary>
    private readonly string[,] cells = new string[Side, Side];
    private readonly List<string> legend = [];
    private char letter = 'A';

    /// <summary>
    /// Distinct is needed because GetValues repeats a value that has several names. The order by
    /// name makes the choice of takers and triggers repeatable.
    /// </summary>
    public static IEnumerable<ElementType> Kinds =>
        Enum.GetValues<ElementType>().Distinct().Where(type => ElementCatalog.Knows(type) && !Passing.Contains(type))
            .OrderBy(type => type.ToString());

    /// <summary>From the first name that begins so to the last one that begins so.</summary>
    public static IEnumerable<ElementType> Between(string first, string last) =>
        Kinds.Where(kind => string.CompareOrdinal($"{kind}", first) >= 0 && string.CompareOrdinal($"{kind}", $"{last}~") < 0);

    /// <summary>The text of a level file.</summary>
    /// <param name="details">As in a level's drawing: a colour, a number, a direction.</param>
    /// <param name="isCovered">It stands in ice.</param>
    /// <param name="hasTaker">Whoever collects it is there, too.</param>
    /// <param name="hasPlenty">There is enough of what it needs to play it to its end.</param>
    /// <param name="isGoal">It flies to the goals when it goes.</param>
    public static string For(
        ElementType type, string details = "3 right", bool isCovered = false, bool hasTaker = false, bool hasPlenty = false,
        bool isGoal = false)
    {
        var room = new Showroom();
        room.Put(type, Place, isCovered ? $"{details} + Ice 1" : details);
        // Room for five needs, away from the upper left corner; whatever is still in the list when
        // the queue is empty is left out.
        var places = new Queue<Position>([new(6, 1), new(6, 5), new(2, 5), new(2, 7), new(6, 7)]);
        // A kind can be named by several of its interfaces, hence Distinct. None and the passing
        // kinds drop out here because Kinds doesn't hold them.
        var needs = NeedsOf(Sample(type)).Distinct()
            .Where(need => need != type && need != ElementType.Pillow && Kinds.Contains(need)).ToList();
        // The taker goes in front so that it surely gets a place. Plenty is added just when no
        // taker was inserted and the kind is a collector with a single need that fills one cell.
        if (hasTaker && TakerOf(type) is { } taker && !needs.Contains(taker)) needs.Insert(0, taker);
        else if (hasPlenty && needs is [var only] && Sample(type) is ICollector collector && IsSingle(Sample(only)))
            needs.AddRange(PlentyOf(only, collector).Take(places.Count));
        foreach (var need in needs)
            if (places.TryDequeue(out var place)) room.Put(need, place, "3 right");
        return isGoal ? LevelStage.Drawn(room.ToString(), $"9 {type}") : LevelStage.Drawn(room.ToString());
    }

    public static bool CanCover(ElementType type) =>
        Sample(type) is var sample && IsSingle(sample) && sample is not (CageElement or ITileElement or BonusElement or ICageJumping);

    public static ElementType? TakerOf(ElementType type) => Takers.Value.TryGetValue(type, out var taker) ? taker : null;

    /// <summary>
    /// Rows from top to bottom with cells parted by spaces, followed by the legend lines.
    /// </summary>
    public override string ToString() =>
        string.Join('\n', Enumerable.Range(0, Side).Select(y => string.Join(' ', Enumerable.Range(0, Side).Select(x => cells[x, y] ?? ".")))
            .Concat(legend));

    /// <summary>Three in all if its taker doesn't want more, or what it takes to make one ready.</summary>
    private static IEnumerable<ElementType> PlentyOf(ElementType need, ICollector taker) =>
        Sample(need) is ICollector dish && dish.GetCollectingType() is not ElementType.Pillow and var filling
            ? [filling, filling, filling]
            : Enumerable.Repeat(need, Math.Max(3, (int)((taker as ICountingCollector)?.TriggerCount.Needed ?? 0)) - 1);

    /// <summary>
    /// False for what spreads over several cells or needs a track, which can't simply be repeated
    /// or covered.
    /// </summary>
    private static bool IsSingle(Element sample) => sample is not (BigElement or ChainElement or IProceduralChain or IElementOnTrack);

    /// <summary>
    /// An element outside any board, made just to ask for its class, its shape and its needs.
    /// </summary>
    private static Element Sample(ElementType type, Direction direction = Direction.Right) =>
        Element.Create(type, ElementColor.Red, 1, 3, direction, ElementType.Diamond);

    /// <summary>
    /// May yield the same type twice, or None; For sorts that out.
    /// </summary>
    private static IEnumerable<ElementType> NeedsOf(Element element)
    {
        foreach (var need in LevelMixer.NeedsOf(element)) yield return need;
        if (element is IElementOnBoardDependant dependant) yield return dependant.GetDependantType();
        if (element is ITargetLock aiming) yield return aiming.GetTargetElementType();
        if (element is ITriggerOther trigger) yield return trigger.GetTriggeringType();
        if (element is ICageJumping jumper) yield return jumper.GetNextCageType();
        // Looks the other way round: not what this element sets off, but which kind brings it
        // about.
        if (Triggers.Value.TryGetValue(element.Type, out var other)) yield return other;
    }

    private void Put(ElementType type, Position place, string details)
    {
        // The sample must point along the same axis as the drawing, since a big element is asked
        // for its shape below.
        var sample = Sample(type, details.Contains("up") || details.Contains("down") ? Direction.Up : Direction.Right);
        string what = $"{type} {ColourOf(sample)} {details}";
        // The first fitting case wins, so an element with several of these traits is drawn by the
        // one that stands higher.
        switch (sample)
        {
            case PathTile:
                Draw($"{type}", Bend.Select(step => place + step));
                break;
            case IElementOnTrack driver:
                Draw($"{driver.GetTrackType()} + {what}", [place]);
                // The driver stands on the track at its place; bare track runs one cell to its
                // left and along the rest of the bend. For (1, 1) that is (0, 1), (2, 1), (2, 2)
                // and (3, 2).
                Draw($"{driver.GetTrackType()}", [place + new Position(-1, 0), .. Bend[1..].Select(step => place + step)]);
                break;
            case ChainElement:
                // A chain takes two letters in one legend line: the first step of the bend gets
                // the head's, the other three the link's.
                string head = $"{letter++}", link = $"{letter++}";
                foreach (var step in Bend) cells[place.x + step.x, place.y + step.y] = step == default ? head : link;
                legend.Add($"{head} {link} = {type} 2");
                break;
            case BigElement big:
                // The whole rectangle is filled, with the first dimension as width: a 2 by 3 shape
                // at (1, 1) covers x 1 to 2 and y 1 to 3.
                var shape = big.GetShape();
                Draw(
                    sample is TvSet or AdjustTvSet ? $"{what} of Diamond" : what,
                    from x in Enumerable.Range(0, shape.GetLength(0))
                    from y in Enumerable.Range(0, shape.GetLength(1))
                    select place + new Position(x, y));
                break;
            case YoyoBase:
                Draw(what, [place + new Position(0, 1)]);
                break;
            case IProceduralChain chain:
                Draw(what, [place]);
                // The end lies three cells to the right, at (4, 1). For a chain that is merely a
                // need, no end is drawn.
                if (place == Place) Draw($"{chain.GetEndElementType()} red left", [place + new Position(3, 0)]);
                break;
            case ICageJumping jumper when place == Place:
                Draw($"{what} + {jumper.GetNextCageType()} 3", [place]);
                break;
            default:
                Draw(what, [place]);
                break;
        }
    }

    /// <summary>What a colour means something to gets one.</summary>
    private static string ColourOf(Element sample) =>
        sample.Type == ElementType.Pillow || sample is IMatchable and not CageElement or SleepingPillow or CartoonBoxMascot or TNTBarrel
            || sample is not CageElement and not IColorChange
                && Switcher.View.ElementLook.DrawingOf(new(sample.Type, ElementColor.Red)) is { } drawing
                && Drawing.Get(drawing).Data.FindTint("red") > 0
            || sample is Chameleon or FrozenStarLocker or MagicKeyLocker
            ? "red" : "";

    private void Draw(string what, IEnumerable<Position> places)
    {
        // One letter for all the places makes them one legend entry, which is how a big element's
        // cells belong together.
        string own = $"{letter++}";
        foreach (var place in places) cells[place.x, place.y] = own;
        legend.Add($"{own} = {what}");
    }
}
