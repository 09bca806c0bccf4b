namespace Noxa.Switcher;

/// <summary>Elements that stand where they can never do what a goal asks for.</summary>
public static partial class LevelCheck
{
    private static string? FindMisplaced(Requirement goal, Preset preset)
    {
        string? fault = null;
        int useful = 0;
        foreach (var entry in EntriesOf(preset, goal.Type))
            if (FaultOf(entry, preset) is { } text) fault = $"{goal.Type} at [{entry.Position.y}, {entry.Position.x}] {text}";
            else useful++;
        return useful < goal.Amount && preset.Drops.TrueForAll(drop => drop.Type != goal.Type) ? fault : null;
    }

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

    private static bool HasCell(Preset preset, Position cell) =>
        StateAt(preset, cell.x, cell.y) is not (GameBoard.CellState.Blocked or GameBoard.CellState.Passable);

    /// <summary>Who stands for good in the way of an element that leaves at its end.</summary>
    private static ElementType? BarrierOf(PresetElement traveller, Preset preset)
    {
        if (Sample(traveller) is not ISwappable swappable || swappable is IElementOnTrack or IGenerator or StarOrb) return null;
        var step = GameBoard.DirectionToPositionDirection(swappable.GetDirection());
        foreach (var (_, entries) in EntriesOf(preset))
        {
            foreach (var entry in entries)
            {
                var sample = Sample(entry);
                if (!StaysForGood(sample) || !sample.IsBlockingPosition() || sample is ISwappable) continue;
                foreach (var cell in CellsOf(sample, entry.Position))
                    for (var ahead = traveller.Position + step; HasCell(preset, ahead); ahead += step)
                        if (ahead == cell) return entry.Type;
            }
        }
        return null;
    }

    private static bool IsAimedAt(PresetElement barrel, Preset preset) => preset.Elements.Exists(robot =>
        robot.Type == ElementType.OilRobot && GameBoard.IsPositionInDesiredDirection(barrel.Position, robot.Position, robot.Direction));

    private static bool DrivesInCircles(PresetElement car, Preset preset) =>
        SetUp(preset, asItIs: true).GetPillowAtPosition(car.Position, GameBoard.BoardLayer.Tiles) is PathTile { ChainRoot.IsLoop: true };
}
