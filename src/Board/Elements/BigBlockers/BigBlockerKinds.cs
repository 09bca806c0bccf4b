/*
 * Enters four blockers of several cells in the catalog, each with a factory and its traits;
 * OldRadio and StrengthTester take their needed hits from the order's Param.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Blockers of several cells.</summary>
internal static class BigBlockerKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.OldRadio, order => new OldRadio(order.Param), Solid);
        catalog.Add(ElementType.Djinn, _ => new Djinn(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.StrengthTester, order => new StrengthTester(order.Param), Solid | BlocksTilesOnRemoval);
        catalog.Add(ElementType.Pinapple, _ => new Pinapple(), Solid);
    }
}
