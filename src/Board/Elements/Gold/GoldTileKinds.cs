/*
 * Enters the gold elements in the catalog, each as a factory with optional traits. The factories
 * ignore their order, since none of these elements takes a parameter.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Gold tiles and what lays them.</summary>
internal static class GoldTileKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.GoldTile, _ => new GoldTile());
        catalog.Add(ElementType.InfiniteGoldTile, _ => new InfiniteGoldTile(), NoTileUnderneath);
        catalog.Add(ElementType.GoldMixture, _ => new GoldMixture(), Solid | NotCollectedByGold);
        catalog.Add(ElementType.Lighthouse, _ => new Lighthouse(), Solid);
    }
}
