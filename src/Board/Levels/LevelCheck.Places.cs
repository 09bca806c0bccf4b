/*
 * Finds elements whose place or direction in the preset keeps them from serving a goal.
 * FindMisplaced asks FaultOf about each entry of the goal's type; FaultOf tries rules for single
 * types first and then BarrierOf, which walks the element's way cell by cell. Nearly all of it is
 * read from the preset, but roads are judged on a board that is set up for the purpose.
 */
namespace Noxa.Switcher;

/// <summary>Elements that stand where they can never do what a goal asks for.</summary>
public static partial class LevelCheck
{
    /// <summary>
    /// A fault is told only if too few good entries remain and none of the type can drop in. With 3
    /// asked for and 2 of 4 entries misplaced, 2 are useful, so the last fault found is returned;
    /// had 1 been asked for, the result would be null.
    /// </summary>
    private static string? FindMisplaced(Requirement goal, Preset preset)
    {
        string? fault = null;
        int useful = 0;
        foreach (var entry in EntriesOf(preset, goal.Type))
            if (FaultOf(entry, preset) is { } text) fault = $"{PlaceOf($"{goal.Type}", entry)} {text}";
            else useful++;
        return useful < goal.Amount && preset.Drops.TrueForAll(drop => drop.Type != goal.Type) ? fault : null;
    }

    /// <summary>
    /// The first rule that applies wins. A type whose own condition doesn't hold still falls
    /// through to the barrier test.
    /// </summary>
    private static string? FaultOf(PresetElement entry, Preset preset) => entry.Type switch
    {
        ElementType.Satellite when !HasCell(preset, entry.Position + new Position(0, 1)) => "can't fall any more; place it higher",
        ElementType.VacuumVessel when !HasCell(preset, entry.Position + GameBoard.DirectionToPositionDirection(entry.Direction)) =>
            "has no room before its opening; turn it round",
        ElementType.MonsterTruck when entry.Direction == Direction.Up => "sinks back as often as it climbs; turn it round",
        ElementType.OilBarrel when !IsAimedAt(entry, preset) => "has no OilRobot that faces it; place one in its line",
        ElementType.WoolBall when preset.Elements.Exists(cat => cat.Type == ElementType.Cat && cat.Position.y == entry.Position.y) =>
            "rolls to the Cat and counts for no goal; ask for the Cat",
        ElementType.ColorEgg or ElementType.HoneyPot when preset.Switchers.Exists(cover =>
            cover.Position == entry.Position && cover.Type is ElementType.Climber or ElementType.MetalHead) =>
            "can't open under a cover that comes and goes; take that away",
        ElementType.Car when DrivesInCircles(entry, preset) => "drives in circles for ever; open its road",
        _ when BarrierOf(entry, preset) is { } barrier => $"can't get past the {barrier}; move one of them",
        _ => null,
    };

    /// <summary>
    /// StateAt reports cells off the board as Blocked, so walks that use this test end at the edge.
    /// </summary>
    private static bool HasCell(Preset preset, Position cell) =>
        StateAt(preset, cell.x, cell.y) is not (GameBoard.CellState.Blocked or GameBoard.CellState.Passable);

    /// <summary>Who stands for good in the way of an element that leaves at its end, or of what falls into a pot.</summary>
    private static ElementType? BarrierOf(PresetElement entry, Preset preset)
    {
        var traveller = Sample(entry) as ISwappable;
        // HoneyPot is the one type looked at without being a traveller; its way is taken as Up,
        // whence things fall into it.
        if (traveller is IElementOnTrack or IGenerator or StarOrb || (traveller is null && entry.Type != ElementType.HoneyPot)) return null;
        var way = traveller?.GetDirection() ?? Direction.Up;
        // Some leave after so many steps.
        float last = (traveller as Truck)?.TriggerCount.Needed ?? (traveller as Chameleon)?.TriggerCount.Needed ?? LargestSide;
        foreach (var (_, others) in EntriesOf(preset))
        {
            foreach (var other in others)
            {
                var sample = Sample(other);
                // Something that will move off by itself is no barrier, unless it comes head-on.
                if (!sample.IsBlockingPosition() || !(StaysForGood(sample) || ComesTowards(sample, way))) continue;
                // A large element bars the way with any of its cells, not just the one it is
                // placed by.
                var cells = CellsOf(sample, other.Position).ToList();
                var ahead = entry.Position + GameBoard.DirectionToPositionDirection(way);
                // Starts one cell ahead and stops at a gap or after the last step. A Truck at
                // (2,5) that heads right and needs 4 steps looks at x from 3 to 6; a blocker at 7
                // doesn't matter. The entry listed first is returned, which need not be the
                // nearest.
                for (int i = 1; i <= last && HasCell(preset, ahead); i++, ahead += GameBoard.DirectionToPositionDirection(way))
                    if (cells.Contains(ahead)) return other.Type;
            }
        }
        return null;
    }

    /// <summary>Two who meet head-on bar each other's way. An igloo will let out such a one.</summary>
    private static bool ComesTowards(Element element, Direction way)
    {
        // An igloo is judged by the direction of a fresh element of its intake type.
        if (element is Igloo igloo) element = Element.Create(igloo.GetIntakeType(), ElementColor.None);
        return element is ISwappable other and not (IElementOnTrack or IGenerator or StarOrb or Truck or Chameleon or DuckBouy)
            && other.GetDirection() == GameBoard.GetReverseDirection(way);
    }

    /// <summary>
    /// One robot with the barrel in its direction is enough.
    /// </summary>
    private static bool IsAimedAt(PresetElement barrel, Preset preset) => preset.Elements.Exists(robot =>
        robot.Type == ElementType.OilRobot && GameBoard.IsPositionInDesiredDirection(barrel.Position, robot.Position, robot.Direction));

    /// <summary>
    /// Whether a road is a loop is read from its ChainRoot on a board, so the whole preset is set
    /// up anew for each car asked about. A car that is not on a PathTile gives false.
    /// </summary>
    private static bool DrivesInCircles(PresetElement car, Preset preset) =>
        SetUp(preset, asItIs: true).GetPillowAtPosition(car.Position, GameBoard.BoardLayer.Tiles) is PathTile { ChainRoot.IsLoop: true };
}
