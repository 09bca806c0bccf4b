/*
 * Enters the elements that change colour into the catalog, each with its factory and traits;
 * numbers come from the order's Param.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Elements that take new colours in play.</summary>
internal static class ColorChangerKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Cloud, order => new Cloud(order.Param), BlocksPosition | NotCollectedByGold);
        catalog.Add(ElementType.OctopusChest, _ => new OctopusChest(), Solid);
        // The oven gets its colour in the constructor, unlike the others here.
        catalog.Add(ElementType.UnicornOven, order => new UnicornOven(order.Param, order.Color), Solid);
        catalog.Add(ElementType.MagicBox, order => new MagicBox(order.Param), Solid | LocksTile);
        catalog.Add(ElementType.MagicCart, order => new MagicCart(order.Param), Solid | NotCollectedByGold);
    }
}
