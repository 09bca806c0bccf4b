namespace Noxa.Switcher;

public static partial class LevelCheck
{
    /// <summary>The string of a yoyo or a ball of wool takes the place of whatever it meets, in cages too.</summary>
    private static IEnumerable<LevelProblem> FindTangledStrings(Preset preset)
    {
        if (!preset.Elements.Exists(HasString) && !preset.Experiments.Exists(HasString) && !preset.Collectors.Exists(HasString))
            yield break;
        var pieces = SetUp(WithoutChance(preset), asItIs: true).GetBoardForLayer(GameBoard.BoardLayer.Pillows);
        foreach (var (list, entries) in EntriesOf(preset))
        {
            foreach (var entry in entries)
            {
                var sample = Sample(entry);
                if (entry.Type is ElementType.Pillow or ElementType.YoyoString || LetsStringThrough(sample)) continue;
                if (CellsOf(sample, entry.Position).Any(cell => pieces[cell.x, cell.y].Innermost() is YoyoString))
                    yield return Fatal(
                        PlaceOf(list, entry), $"a string runs through this {entry.Type}; move it out of the way of the yoyo or the wool");
            }
        }
    }

    /// <summary>
    /// No level may be refused only now and then. Of several aquariums or bathtubs one gets its animal by chance, in the place of what it
    /// held, be it a yoyo.
    /// </summary>
    private static Preset WithoutChance(Preset preset) => preset with
    {
        Seed = 0,
        Cages = preset.Cages.FindAll(cage =>
            Sample(cage) is not ICageFillableByRandom || preset.Cages.Count(other => other.Type == cage.Type) == 1),
    };

    private static bool HasString(PresetElement entry) => entry.Type != ElementType.Pillow && Sample(entry) is YoyoBase or WoolBall;

    /// <summary>Covers that open whatever they hold, and then give it back.</summary>
    private static bool LetsStringThrough(Element element) =>
        element is CartoonBoxMascot
        || (element is CageElement { Matchable: null, PassThru: null } cage && cage.GetIntakeType() == ElementType.None);

    internal static IEnumerable<Position> CellsOf(Element element, Position start)
    {
        bool[,] shape = (element as BigElement)?.GetShape() ?? new[,] { { true } };
        for (int x = 0; x < shape.GetLength(0); x++)
            for (int y = 0; y < shape.GetLength(1); y++)
                if (shape[x, y]) yield return start + new Position(x, y);
    }
}
