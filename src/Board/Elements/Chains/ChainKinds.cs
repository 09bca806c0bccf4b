/*
 * Enters the chain parts in the element catalogue, each type with a factory and its traits. The
 * factories ignore their argument and give a new part without a root, so ChainRoot has to be set
 * before the part can act in a chain. Building alone gets Solid without the two removal traits.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

internal static class ChainKinds
{
    private const ElementTraits PartTraits = Solid | BlocksTilesOnRemoval | NoTileOnRemoval;

    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.WoolenSnake, _ => new WoolenSnakeChain(), PartTraits);
        // Both types share one class, so nothing but their ElementType tells them apart here.
        catalog.Add([ElementType.CarrotChain, ElementType.Quartz], _ => new CarrotChain(), PartTraits);
        catalog.Add([ElementType.JellySnake, ElementType.Grapes], _ => new JellySnake(), PartTraits);
        catalog.Add(ElementType.Dragon, _ => new Dragon(), PartTraits);
        catalog.Add(ElementType.FilmReel, _ => new FilmReel(), PartTraits);
        catalog.Add(ElementType.Ostrich, _ => new Ostrich(), PartTraits);
        catalog.Add(ElementType.Gingerbread, _ => new Gingerbread(), PartTraits);
        catalog.Add(ElementType.Sandwich, _ => new Sandwich(), PartTraits);
        catalog.Add(ElementType.BuenoChain, _ => new BuenoChain(), PartTraits);
        catalog.Add(ElementType.PumpkinChain, _ => new PumpkinChain(), PartTraits);
        catalog.Add(ElementType.Building, _ => new Building(), Solid);
    }
}
