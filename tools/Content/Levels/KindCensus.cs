using Noxa.Levels;
using Noxa.Switcher;

namespace Noxa.Content;

/// <summary>Finds the kinds that no player would ever meet, because no level places, drops or produces them.</summary>
internal static class KindCensus
{
    private static readonly ElementType[] Exceptions =
    [
        // The player brings them.
        ElementType.GoldMixtureBooster, ElementType.WandBooster, ElementType.TrippleWandBooster, ElementType.StarBallBooster,
        ElementType.MagicTornadoBooster, ElementType.ColorFeathersBooster, ElementType.DynamiteBooster, ElementType.BombBooster,

        // Events and nightmares lay them into any level.
        ElementType.Coin, ElementType.Clover, ElementType.SpecialItem, ElementType.NightmareGhost,

        // Acts only when a generator makes it, and none does: the squid stains pieces itself.
        ElementType.Ink,

        // Blanks, and what a bonus becomes in flight.
        ElementType.None, ElementType.PassingElement,
        ElementType.ColorFeathersActivated, ElementType.MeteorCircleActivated, ElementType.StrongStellarFieldStar,
    ];

    public static IEnumerable<ElementType> FindMissing(IEnumerable<LevelDrawing> levels) =>
        Enum.GetValues<ElementType>().Where(ElementCatalog.Knows).Except(Exceptions).Except(levels.SelectMany(KindsOf));

    private static IEnumerable<ElementType> KindsOf(LevelDrawing level)
    {
        var preset = PresetParser.Parse(level.Data, seed: 0, randomizeColors: false);
        ElementType[] supplied = [.. new LevelSupply(preset).Kinds];
        bool hasGaps = preset.Tiles.Exists(tile => tile.CellState == GameBoard.CellState.Passable);
        ElementType[] gaps = hasGaps ? [ElementType.PassingTile] : [];
        return [.. supplied, .. supplied.SelectMany(CompanionsOf), .. gaps];
    }

    /// <summary>What comes with a kind without being a supply for goals: its string or beam, and what it turns into.</summary>
    private static IEnumerable<ElementType> CompanionsOf(ElementType kind)
    {
        var element = Element.Create(kind, ElementColor.None);
        if (element is IProceduralChain chain) yield return chain.GetChainElement().Type;
        if (element is not ITypeChanger changer) yield break;
        changer.ChangeType();
        yield return element.Type;
    }
}
