/*
 * Enters the collecting generators in the catalogue, each type with a factory and its traits.
 * Backpack and seal have two types each, empty and full, and the constructor flag makes a new one
 * agree with its type. The factories ignore their argument and build a new generator at each call,
 * so no collected amounts are shared.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Generators that make their products of what they collect.</summary>
internal static class CollectingGeneratorKinds
{
    public static void Enter(ElementCatalog catalog)
    {
        // Has to go with false: a full backpack that bears the empty type asks for a type change.
        catalog.Add(ElementType.BackpackEmpty, _ => new Backpack(false), BlocksTiles | NoTileUnderneath);
        catalog.Add(ElementType.BackpackFull, _ => new Backpack(true), BlocksTiles | NoTileUnderneath);
        catalog.Add(ElementType.Seal, _ => new Seal(false), Solid);
        catalog.Add(ElementType.SealWithBall, _ => new Seal(true), Solid);
        catalog.Add(ElementType.Cauldron, _ => new Cauldron(), Solid);
        catalog.Add(ElementType.CoffeeMill, _ => new CoffeeMill(), Solid);
        catalog.Add(ElementType.IceCreamMachine, _ => new IceCreamMachine(), Solid);
        catalog.Add(ElementType.Log, _ => new Log(), Solid);
        catalog.Add(ElementType.Mill, _ => new Mill(), Solid | NotCollectedByGold);
        catalog.Add(ElementType.Moose, _ => new Moose(), Solid);
        catalog.Add(ElementType.PopcornGenerator, _ => new PopcornGenerator(), Solid);
        catalog.Add(ElementType.SockWasher, _ => new SockWasher(), Solid);
        catalog.Add(ElementType.WoodenHorseFactory, _ => new WoodenHorseFactory(), Solid);
        catalog.Add(ElementType.Sundew, _ => new Sundew(), Solid);
    }
}
