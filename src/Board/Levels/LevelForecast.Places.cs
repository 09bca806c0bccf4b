/*
 * Judges whether an element can still do its part from the cell where it stands, once its covers
 * are off and its needs are met. FindFault asks one question after another and gives the first
 * fault as text, which Explain puts behind the element's place. The answers rest on walls and
 * ground, which LookRound renews before each round, so FindFault may run only after it. LookRound
 * itself calls IsWall and StringOf while ground is still the old one or not yet set, so these two
 * must not read ground.
 */
namespace Noxa.Switcher;

/// <summary>Elements that stand where they can never do their part.</summary>
internal sealed partial class LevelForecast
{
    /// <summary>
    /// Ends the count in IsHitOften for an element that no number of hits makes removable.
    /// </summary>
    private const int MostHits = 50;

    /// <summary>
    /// Rows are counted from the top, so adding this goes down a row and subtracting it goes up.
    /// </summary>
    private static readonly Position Below = new(0, 1);

    private string? FindFault(LevelEntry entry)
    {
        var place = entry.Entry.Position;
        // IsHitOften lets its hits fall on this very object, so its arm has to stay behind those
        // that read the element's state.
        var element = entry.Make();
        // The first arm that holds wins, and a type may have several: a HoneyPot that passes one
        // goes on to the next, and at last to BarrierOf and IsHitOften.
        return element switch
        {
            Satellite when !HasCell(place + Below) => "can't fall any more; place it higher",
            VacuumVessel vessel when !ground.IsOpen(place + StepTo(vessel.Direction)) => "has no room before its opening; turn it round",
            MonsterTruck when entry.Entry.Direction == Direction.Up => "sinks back as often as it climbs; turn it round",
            OilBarrel when !IsAimedAt(place) => "has no OilRobot that faces it; place one in its line",
            WoolBall when FindCat(place) is not null =>
                "rolls to the Cat and counts for no goal; ask for the Cat",
            ColorEgg or HoneyPot when preset.Switchers.Exists(cover =>
                cover.Position == place && cover.Type is ElementType.Climber or ElementType.MetalHead) =>
                "can't open under a cover that comes and goes; take that away",
            Climber when all.Exists(content => entry.LiesOver(content) && LevelCheck.StaysForGood(content.Make())) =>
                "clings to what is never matched; put it on a piece",
            Car when DrivesInCircles(place) => "drives in circles for ever; open its road",
            HoneyPot when !IsOpenToTheTop(place) => "gets no honey there; place it lower, with no hole above it",
            HoneyPot when preset.Elements.Exists(honey =>
                honey.Type == ElementType.Honey && honey.Position.x == place.x && honey.Position.y > place.y) =>
                "counts the Honey below it as its own; take that away",
            Laser laser when laser.LaserDirection is Direction.Left or Direction.Up && !HasPartner(laser, place) =>
                "has no Laser of its colour that faces it; place one or turn it round",
            ILineFeeder feeder when IsShut(feeder, place) => "has no room for all that it lets out; place it elsewhere",
            { Matchable: not null } when (element is Climber || element.IsBlockingPosition()) && !entry.Cells.Any(ground.HasLine) =>
                "is in no line of three cells; open more beside it",
            _ when BarrierOf(element, place) is { } barrier => $"can't get past the {barrier}; move one of them",
            _ when !IsHitOften(entry, element) => "is cut off from new pieces; open the cells above and beside it",
            _ => null,
        };
    }

    private static Position StepTo(Direction direction) => GameBoard.DirectionToPositionDirection(direction);

    /// <summary>
    /// Gaps count as missing here, while IsHole lets them pass. Walls make no difference.
    /// </summary>
    private bool HasCell(Position cell) =>
        LevelCheck.StateAt(preset, cell.x, cell.y) is not (GameBoard.CellState.Blocked or GameBoard.CellState.Passable);

    /// <summary>
    /// In row 0 the range is empty and All would be true, so the first test is what turns the top
    /// row down. For y = 3 the rows 0 to 2 must be free of holes.
    /// </summary>
    private bool IsOpenToTheTop(Position place) =>
        place.y > 0 && Enumerable.Range(0, place.y).All(y => !ground.IsHole(new(place.x, y)));

    /// <summary>The next one comes when the last has gone all the way.</summary>
    private bool IsShut(ILineFeeder feeder, Position place)
    {
        var first = place + ((feeder as BigElement)?.GetEndSpawningPositionOffset() ?? default) + feeder.GetSpawnDirection();
        // If a single product is enough, only the cell where it comes out matters; with more, each
        // must get out of the next one's way.
        bool goesOn = feeder.Generation.Made.Needed > 1 && feeder is not IDestroyableGenerator;
        // FindBarrier starts one cell beyond first, so first needs its own look into walls.
        return !HasCell(first) || walls.ContainsKey(first) || (goesOn && FindBarrier(first, feeder.GetSpawnDirection()) is not null);
    }

    /// <summary>Those that face right or down take their partners along.</summary>
    private bool HasPartner(Laser laser, Position place)
    {
        // The nearest Laser of the same colour decides: if it faces elsewhere, one further on is
        // not asked. Those of other colours are passed over.
        var step = StepTo(laser.LaserDirection);
        for (var cell = place + step; !ground.IsHole(cell); cell += step)
            if (preset.Elements.Find(it => it.Type == ElementType.Laser && it.Color == laser.Color && it.Position == cell) is { } next)
                return next.Direction == GameBoard.GetReverseDirection(laser.LaserDirection);
        return false;
    }

    /// <summary>Who stands for good in the way of an element that leaves at its end, or of what falls into a pot.</summary>
    private ElementType? BarrierOf(Element element, Position place)
    {
        var traveller = element as ISwappable;
        // This must come before the next line, which would send away an arm that can't be swapped.
        // Its way ends at the type it needs.
        if (element is IToElementGenerator arm) return FindBarrier(place, StepTo(arm.GetDirection()), arm.GetNeededElementType());
        if (traveller is IElementOnTrack or IGenerator or StarOrb || (traveller is null && element is not HoneyPot)) return null;
        // What falls comes past it in another row.
        if (!element.IsBlockingPosition() && HasCell(place + Below)) return null;
        // Some leave after so many steps.
        float last = (traveller as Truck)?.TriggerCount.Needed ?? (traveller as Chameleon)?.TriggerCount.Needed ?? float.PositiveInfinity;
        // A HoneyPot that is no traveller looks up, where its honey comes from. With a count of 3,
        // a wall in the fourth cell does no harm.
        return FindBarrier(place, StepTo(traveller?.GetDirection() ?? Direction.Up), last: last);
    }

    /// <param name="place">Where the way begins.</param>
    /// <param name="step">Where it leads.</param>
    /// <param name="end">It goes no further than to one of these.</param>
    /// <param name="last">Nor further than so many cells.</param>
    private ElementType? FindBarrier(
        Position place, Position step, ElementType end = ElementType.None, float last = float.PositiveInfinity)
    {
        // The element may be a wall itself, so its own cell is left out.
        var ahead = place + step;
        for (int i = 1; i <= last && HasCell(ahead); i++, ahead += step)
        {
            // The target is looked for before the walls, since it may be one of them and would
            // then bar the way to itself.
            if (all.Exists(entry => entry.Type == end && entry.Cells.Contains(ahead))) return null;
            // A wall that moves along x doesn't bar a way along y, and the search goes on behind
            // it; on the same axis it bars in both directions.
            if (walls.TryGetValue(ahead, out var barrier) && Bars(barrier, step)) return barrier.Type;
        }
        return null;
    }

    /// <summary>Who travels across gets out of the way. An igloo will let out somebody who comes down.</summary>
    private static bool Bars(Element barrier, Position step) => barrier switch
    {
        Igloo => step == StepTo(Direction.Up),
        ISwappable other => Math.Abs(StepTo(other.GetDirection()).x) == Math.Abs(step.x),
        _ => true,
    };

    /// <summary>Where a ball of wool rolls to.</summary>
    private Position? FindCat(Position wool) =>
        FindCat(wool, StepTo(Direction.Right)) ?? FindCat(wool, StepTo(Direction.Left));

    /// <summary>
    /// Another WoolBall before the Cat ends the search on this side: with wool at x = 2 and 4 and a
    /// Cat at 6, the ball at 2 finds nothing to its right.
    /// </summary>
    private Position? FindCat(Position place, Position step)
    {
        for (var cell = place + step; !ground.IsHole(cell); cell += step)
            if (preset.Elements.Find(it => it.Position == cell && it.Type is ElementType.Cat or ElementType.WoolBall) is { } next)
                return next.Type == ElementType.Cat ? cell : null;
        return null;
    }

    /// <summary>
    /// Asks the preset, so a robot counts even while it is covered or after it has gone.
    /// </summary>
    private bool IsAimedAt(Position barrel) => preset.Elements.Exists(robot =>
        robot.Type == ElementType.OilRobot && GameBoard.IsPositionInDesiredDirection(barrel, robot.Position, robot.Direction));

    /// <summary>
    /// Sets up the whole level to learn how the path is linked; a car without a PathTile under it
    /// gives false.
    /// </summary>
    private bool DrivesInCircles(Position car) =>
        LevelCheck.SetUp(preset, asItIs: true).GetPillowAtPosition(car, GameBoard.BoardLayer.Tiles) is PathTile { ChainRoot.IsLoop: true };

    /// <summary>Where no piece comes any more, those of the start have to do.</summary>
    private bool IsHitOften(LevelEntry entry, Element element)
    {
        if (element is YoyoBase) return element is Anchor || CanClimb(entry, element);
        if (!element.IsBlockingPosition() || element is IMovable or ISwappable or ICageJumping) return true;
        // An element that feels both gold and neighbours is judged by gold alone, and so by its
        // rays.
        bool feelsGold = element.ActivatedByGoldTile();
        if (!feelsGold && !element.ActivatedByNeighbour()) return true;
        int needed = 0;
        // Counts the hits until the element may go. Zero, for a generator or what is removable
        // already, and the full 50 both become one below.
        for (; needed < MostHits && !element.CanBeRemoved() && element is not IGenerator; needed++) Hit(element);
        // Others need one hit at least.
        if (needed is 0 or MostHits) needed = 1;
        // A fed cell gives endless matches. In a closed region of 8 cells 8 / 3 leaves 2, too few
        // for an element that takes 3 hits; 9 cells would do. With no cells the result is 0 and
        // the test fails.
        return ground.MatchesAt([.. feelsGold ? RaysOf(entry) : NeighboursOf(entry)]) >= needed;
    }

    /// <summary>A match has to lift it from each row to the next.</summary>
    private bool CanClimb(LevelEntry entry, Element element)
    {
        // Counts along inside All, which works because the rows come one by one in ascending
        // order. The smallest number must be at least 1, the next at least 2: 5, 1, 2 passes, but
        // 1, 1, 5 fails at the second. Without a string there is nothing to climb and the result
        // is true.
        int rows = 0;
        return StringOf(entry, element).Select(cell => cell + Below)
            .Select(cell => ground.MatchesAt([cell + new Position(-1, 0), cell + new Position(1, 0), cell + Below])).Order()
            .All(matches => ++rows <= matches);
    }

    /// <summary>
    /// From y = 3 it yields rows 2, 1 and 0, gaps included, up to the first hole. Other elements
    /// yield nothing, so LookRound can ask for each entry.
    /// </summary>
    private IEnumerable<Position> StringOf(LevelEntry entry, Element element)
    {
        if (element is not YoyoBase) yield break;
        var cell = entry.Entry.Position - Below;
        for (; LevelCheck.StateAt(preset, cell.x, cell.y) != GameBoard.CellState.Blocked; cell -= Below) yield return cell;
    }

    /// <summary>
    /// Says only who can be a wall; LookRound then drops those that have gone, unless they are an
    /// Igloo or stay for good.
    /// </summary>
    private bool IsWall(Element element) => element switch
    {
        YoyoBase => true,
        // Where there are several groups, each of them is off now and then.
        MetalHead => preset.Switchers.Where(cover => cover.Type is ElementType.Climber or ElementType.MetalHead)
            .DistinctBy(cover => cover.AdditionalParam).Count() == 1,
        _ => element.IsBlockingPosition() && element is not IMovable,
    };

    /// <summary>
    /// Closed cells may slip through, as HasLine looks only at the cells around; MatchesAt drops
    /// them.
    /// </summary>
    private IEnumerable<Position> NeighboursOf(LevelEntry entry) =>
        entry.Cells.SelectMany(cell => LevelGround.Around.Select(step => cell + step)).Where(ground.HasLine);

    /// <summary>
    /// Each ray stops before the first wall or hole. Unlike NeighboursOf it asks for no room for a
    /// line.
    /// </summary>
    private IEnumerable<Position> RaysOf(LevelEntry entry)
    {
        foreach (var cell in entry.Cells)
            foreach (var step in LevelGround.Around)
                for (var next = cell + step; ground.IsOpen(next); next += step) yield return next;
    }

    /// <summary>As hard as one match can.</summary>
    private static void Hit(Element element)
    {
        // Gives each kind of signal in one go, so that IsHitOften needn't know which one the
        // element heeds. The move and the step come before the matches, and the end of the gold
        // after its three tiles.
        element.PlayerMoved();
        element.NewCollectionStep();
        element.NeighbouringCombinationsMatched(LevelGround.LineLength, LevelGround.LineLength);
        for (int i = 0; i < LevelGround.LineLength; i++)
        {
            element.NeighbourMatched([]);
            element.GoldTileCreated();
        }
        element.GoldTilesCreationFinished();
    }
}
