namespace Noxa.Switcher;

public static partial class LevelCheck
{
    /// <summary>A cover that falls or moves takes its content along: it would tear one cell out of an element of several.</summary>
    private static IEnumerable<LevelProblem> FindCarriedOff(Preset preset)
    {
        foreach (var (list, covers) in new[] { ("lockers", preset.Cages), ("switchers", preset.Switchers) })
        {
            foreach (var cover in covers)
            {
                if (!Travels(Sample(cover))) continue;
                foreach (var entry in preset.Elements.Concat(preset.Experiments))
                    if (entry.Type != ElementType.Pillow && Sample(entry) is BigElement big
                        && CellsOf(big, entry.Position).Contains(cover.Position))
                        yield return Fatal(
                            PlaceOf(list, cover), $"this {cover.Type} would carry off a part of the {entry.Type}; put it on a piece");
            }
        }
    }

    /// <summary>A lock opens when all of its keys are turned, and nobody can turn one that it covers.</summary>
    private static IEnumerable<LevelProblem> FindSwallowedKeys(Preset preset)
    {
        foreach (var cover in preset.Switchers)
        {
            if (Sample(cover) is not IDependencyLocker locker) continue;
            foreach (var (_, entries) in EntriesOf(preset))
                if (entries.Exists(key => key.Position == cover.Position && key.Type == locker.GetDependencyKeyType()
                    && (locker.GetDependencyKeyColor() == ElementColor.None || key.Color == cover.Color)))
                    yield return new LevelProblem(
                        PlaceOf("switchers", cover), $"this {cover.Type} covers a key that opens it; move one of them", false);
        }
    }

    /// <summary>Some cages open only when their piece is matched, and nothing else ever is.</summary>
    private static IEnumerable<LevelProblem> FindStuckCages(Preset preset)
    {
        foreach (var cage in preset.Cages)
        {
            if (Sample(cage) is not { Matchable: not null, PassThru: null } sample) continue;
            foreach (var (_, entries) in EntriesOf(preset))
                if (entries != preset.Cages && entries != preset.Switchers
                    && entries.Exists(content => content.Position == cage.Position && !OpensWith(sample, content)))
                    yield return new LevelProblem(
                        PlaceOf("lockers", cage), $"this {cage.Type} opens only when its piece is matched; put it on a piece", false);
        }
    }

    /// <summary>A duck buoy puts a piece of its own in the place of whatever it held.</summary>
    private static bool OpensWith(Element cage, PresetElement content) =>
        content.Type is ElementType.Pillow or ElementType.None || (cage is not IDynamicCage && Sample(content).Matchable is not null);

    internal static bool Travels(Element cover) =>
        cover is IMovable or ISwappable || (cover.PassThru is null && !cover.IsBlockingPosition());
}
