/*
 * Enters the bonus types in the catalog, each with a factory that builds its element. Several
 * types share one class and differ, if at all, in the values set on the new object.
 */
namespace Noxa.Switcher;

/// <summary>Bonuses, and what gives them.</summary>
internal static class BonusKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.StellarField, _ => new StellarField { MaxTriggers = 1 });
        catalog.Add(ElementType.DoubleStellarField, _ => new StellarField { MaxTriggers = 2 });
        // MaxTriggers stays 0 here, so the count alone would allow removal after the first
        // activation; Infinite is what prevents it.
        catalog.Add(ElementType.PermanentStellarField, _ => new StellarField { Infinite = true });
        catalog.Add(
            ElementType.StrongStellarField,
            _ => new StellarField { MaxTriggers = 1, ActivatesAll = true, ActivationType = ElementType.StrongStellarFieldStar });
        catalog.Add(
            [ElementType.ColorFeathers, ElementType.ColorFeathersActivated, ElementType.ColorFeathersBooster], _ => new ColorFeathers());
        catalog.Add(ElementType.StellarCircle, _ => new StellarCircle());
        catalog.Add([ElementType.MeteorCircle, ElementType.MeteorCircleActivated], _ => new MeteorCircle());
        // The order's parameter becomes the number of bonuses the bowl gives before it can be
        // removed.
        catalog.Add(ElementType.MagicBowl, order => new MagicBowl(order.Param), ElementTraits.Solid);
    }
}
