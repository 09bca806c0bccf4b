/*
 * Fills the catalog with a factory and a set of traits for eaters and collectors. A factory gets
 * an order and builds the element from it, or ignores it where the class has its own numbers or is
 * told them later. Plain eaters go through Configure, which has to set their fields before OnInit
 * makes a counter out of them.
 */
using static Noxa.Switcher.ElementTraits;

namespace Noxa.Switcher;

/// <summary>Collectors and eaters.</summary>
internal static class CollectorKinds
{
    /// <summary>
    /// TeddyBear and VintageVacuum use this set too, so a change here reaches more than the eaters.
    /// </summary>
    private const ElementTraits EaterTraits = BlocksPosition | NoTileUnderneath;

    public static void Enter(ElementCatalog catalog)
    {
        EnterEaters(catalog);
        EnterCollectors(catalog);
    }

    private static void EnterEaters(ElementCatalog catalog)
    {
        AddEater(ElementType.ToastMonster, ElementType.Toast);
        AddEater(ElementType.NutEater, ElementType.Nut);
        AddEater(ElementType.Dog, ElementType.DogBone);
        AddEater(ElementType.GingerLady, ElementType.Gingerbread);
        AddEater(ElementType.CakeMonster, ElementType.CakeJellyBall);
        AddEater(ElementType.StoneTroll, ElementType.Quartz);
        AddEater(ElementType.Siren, ElementType.Pearl);
        AddEater(ElementType.Scientist, ElementType.ChemicalTile);
        // The fixed 4 wins over the number in the order, which is not read for this type.
        AddEater(ElementType.Triceratops, ElementType.DinoBone, 4);
        AddEater(ElementType.DartBoard, ElementType.DartCollectible, 4);
        AddEater(ElementType.PuzzleMonster, ElementType.PuzzlePiece, 4);
        // Written out because AddEater always passes no colour, and this one needs the colour of
        // the order. Pillow as food also makes EaterBase wait for the end of the collection before
        // it is full.
        catalog.Add(
            ElementType.PillowMonster, order => Configure(new EaterBase(), order.Param, ElementType.Pillow, order.Color), EaterTraits);

        // These get no amount here: SetNumberOfDependencyLockers tells them. It has to come after
        // OnInit, which would replace the counter with one made from a NeededTriggerCount of 0.
        AddDependencyEater(ElementType.DonutMonster, ElementType.Donut);
        AddDependencyEater(ElementType.LemonMonster, ElementType.LemonJuiceCup);
        AddDependencyEater(ElementType.JellyMonster, ElementType.JellySnake);
        AddDependencyEater(ElementType.MilkMonster, ElementType.Bottle);
        // The food is itself a collector, entered below: a ShrimpsCoctail takes its shrimps first
        // and is then an unlocked key for the whale. Elephant and PeanutButter work the same way.
        AddDependencyEater(ElementType.Whale, ElementType.ShrimpsCoctail);
        AddDependencyEater(ElementType.Elephant, ElementType.PeanutButter);
        AddDependencyEater(ElementType.Caterpillar, ElementType.Grapes);
        AddDependencyEater(ElementType.Pyramid, ElementType.Scarab);
        catalog.Add(ElementType.PizzaMonster, _ => new PizzaMonster(ElementType.PizzaSlice, ElementColor.None), EaterTraits);
        catalog.Add(ElementType.ChocolateMonster, _ => new ChocolateMonster(ElementType.ChocolateTile, ElementColor.None), EaterTraits);

        // The food comes from the order's DynamicType and DynamicColor, so the same class collects
        // pieces in one level and something else in another.
        catalog.Add(ElementType.TvSet, order => Configure(new TvSet(), order.Param, order.DynamicType, order.DynamicColor), EaterTraits);
        catalog.Add(
            ElementType.Computer, order => Configure(new Computer(), order.Param, order.DynamicType, order.DynamicColor), EaterTraits);
        // Not an EaterBase, so Configure cannot serve it. It keeps the same three values and hands
        // them to the TvSet that replaces it.
        catalog.Add(
            ElementType.AdjustTvSet,
            order => new AdjustTvSet(order.DynamicType, order.DynamicColor, order.Param),
            Solid | NoTileOnRemoval);

        // Only a missing amount falls back to order.Param; an explicit 0 would be kept.
        void AddEater(ElementType type, ElementType food, int? amount = null) =>
            catalog.Add(type, order => Configure(new EaterBase(), amount ?? order.Param, food, ElementColor.None), EaterTraits);

        void AddDependencyEater(ElementType type, ElementType food) =>
            catalog.Add(type, _ => new DependencyEater(food, ElementColor.None), EaterTraits);
    }

    private static void EnterCollectors(ElementCatalog catalog)
    {
        catalog.Add(ElementType.BasketballBasket, order => new BasketballBasket(order.Param), Solid);
        catalog.Add(ElementType.Bird, _ => new Bird(), BlocksTiles | NoTileUnderneath);
        catalog.Add(ElementType.CanOfPaint, order => new CanOfPaint(order.Param), Solid);
        catalog.Add(ElementType.Cat, _ => new Cat(), Solid);
        catalog.Add(ElementType.ChristmassTree, _ => new ChristmassTree(), Solid);
        catalog.Add(ElementType.CoconutDrink, order => new CoconutDrink(order.Param), Solid);
        catalog.Add(ElementType.FireflyJar, _ => new FireflyJar(), Solid | NotCollectedByGold);
        catalog.Add(ElementType.Hamster, _ => new Hamster(), Solid);
        catalog.Add(ElementType.PeanutButter, _ => new PeanutButter(), Solid);
        catalog.Add(ElementType.ShrimpsCoctail, _ => new ShrimpsCoctail(), Solid);
        catalog.Add(ElementType.Lizard, _ => new Lizard(), Solid);
        catalog.Add(ElementType.MachineMonster, _ => new MachineMonster(), Solid);
        catalog.Add(ElementType.MachineMonsterSafe, order => new MachineMonsterSafe(order.Param), Solid);
        catalog.Add(ElementType.MiniGolfField, _ => new MiniGolfField(), Solid | BlocksTilesOnRemoval);
        catalog.Add(ElementType.Rabbit, _ => new Rabbit(), Solid | LocksTile);
        catalog.Add(ElementType.SandCastle, order => new SandCastle(order.Param), Solid);
        catalog.Add(ElementType.SnowMan, order => new SnowMan(order.Param), Solid);
        catalog.Add(ElementType.TeddyBear, _ => new TeddyBear(), EaterTraits);
        catalog.Add(ElementType.VintageVacuum, order => new VintageVacuum(order.Param), EaterTraits);
    }

    private static EaterBase Configure(EaterBase eater, int amount, ElementType food, ElementColor color)
    {
        // OnInit reads this field, so it must be written before the element is initialised; a
        // later change would not reach the counter.
        eater.NeededTriggerCount = amount;
        eater.DependencyElementType = food;
        eater.DependencyElementColor = color;
        return eater;
    }
}
