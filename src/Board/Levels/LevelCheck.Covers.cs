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

    private static bool Travels(Element cover) =>
        cover is IMovable or ISwappable || (cover.PassThru is null && !cover.IsBlockingPosition());
}
