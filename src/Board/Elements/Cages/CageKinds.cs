/*
 * Enters cages, and the animals that live in some of them, in the catalog. Each call ties one type
 * or a list of types to a factory, with optional traits that belong to the entry and not to the
 * class. Most factories ignore the order; only the bathtub reads its parameter. The static using
 * lets the trait names stand without a prefix.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Cages and those who jump between them.</summary>
internal static class CageKinds
{
    /// <summary>
    /// Joins the two flags that many entries need together. An entry that needs only one of them,
    /// as Trash does, names it alone.
    /// </summary>
    private const ElementTraits KeepsGoldAway = BlocksTiles | NoTileUnderneath;

    public static void Enter(ElementCatalog catalog)
    {
        catalog.Add(ElementType.Ball, _ => new Ball());
        catalog.Add(ElementType.Banana, _ => new Banana());
        catalog.Add(ElementType.Books, _ => new Books());
        catalog.Add(ElementType.CakeJellyBall, _ => new CakeJellyBall());
        catalog.Add(ElementType.CannonBall, _ => new CannonBall());
        catalog.Add(ElementType.CoffeeCup, _ => new CoffeeCup());
        catalog.Add(ElementType.DartCollectible, _ => new DartCollectible());
        catalog.Add(ElementType.FlourSack, _ => new FlourSack());
        catalog.Add(ElementType.IceCreamMilkDrop, _ => new IceCreamMilkDrop());
        catalog.Add(ElementType.SealBall, _ => new SealBall());

        catalog.Add(ElementType.Box, _ => new Box(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.Bubble, _ => new Bubble(), NotCollectedByGold);
        catalog.Add(ElementType.Spider, _ => new Spider(), KeepsGoldAway);
        catalog.Add(ElementType.Donut, _ => new Donut(), KeepsGoldAway | NotCollectedByGold);
        catalog.Add(ElementType.FurHat, _ => new FurHat());
        // KeepsGoldAway is left out because Mask answers both tile questions itself, and its
        // answers change once it can be removed.
        catalog.Add([ElementType.Mask, ElementType.DivingMask], _ => new Mask(), NotCollectedByGold);
        catalog.Add([ElementType.Coin, ElementType.Clover, ElementType.SpecialItem], _ => new Coin());
        // Fifteen types share Diamond and its trait, so a change to that class reaches them all.
        catalog.Add(
            [
                ElementType.Diamond, ElementType.TennisBall, ElementType.PopcornBean, ElementType.Maracas, ElementType.DustBunnyLocker,
                ElementType.Peanut, ElementType.Scarf, ElementType.FairyWings, ElementType.CosmonautHelmet, ElementType.MapleLeaf,
                ElementType.MushroomPileus, ElementType.Mummy, ElementType.Shield, ElementType.CoffeeBean, ElementType.HamsterCandy,
            ],
            _ => new Diamond(),
            DestroysGoldTile);

        catalog.Add(ElementType.Aquarium, _ => new Aquarium(), KeepsGoldAway);
        // The parameter is the number of gold tiles the bathtub takes. With 0, the first tile laid
        // while the duck is in is already enough, as 1 >= 0.
        catalog.Add(ElementType.Bathtub, order => new Bathtub { NeededTriggerCount = order.Param }, KeepsGoldAway | NoTileOnRemoval);
        catalog.Add(ElementType.Cheese, _ => new Cheese(), KeepsGoldAway);
        catalog.Add(ElementType.Teleporter, _ => new Teleporter(), KeepsGoldAway);
        catalog.Add(ElementType.LaserBeam, _ => new LaserBeam(), KeepsGoldAway);
        catalog.Add(ElementType.Igloo, _ => new Igloo(), KeepsGoldAway);
        catalog.Add(ElementType.ColorEgg, _ => new ColorEgg());
        catalog.Add(ElementType.Trash, _ => new Trash(), NoTileUnderneath);
        catalog.Add(ElementType.GrainTile, _ => new GrainTile());

        // Duck, Fish and Fly are the types that Bathtub, Aquarium and Teleporter name as their
        // intake, and IsAtHome compares exactly these values.
        catalog.Add(ElementType.Duck, _ => new Duck(), Solid | NoTileOnRemoval);
        catalog.Add(ElementType.Fish, _ => new Fish(), BlocksPosition | NoTileUnderneath);
        catalog.Add(ElementType.Fly, _ => new Fly(), Solid | BlocksTilesOnRemoval);
    }
}
