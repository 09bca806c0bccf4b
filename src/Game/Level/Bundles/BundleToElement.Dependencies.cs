/*
 * Answers which further bundle a kind of thing needs, by looking it up in fixed tables and asking
 * the other half of the class for the bundle's name. There is a table for direct needs of
 * elements, lockers and switchers each, one for drops and one for needs at second hand.
 * ElementContainer lets one table point at elements, lockers, switchers or tiles alike. Each
 * lookup returns an empty string when the kind has no entry or when WasInitialized is still false,
 * so a caller can't tell these two apart.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>Kinds that bring others onto the board: a pump needs its balloons, a bee nest its bees.</summary>
public sealed partial class BundleToElement
{
    /// <summary>
    /// Each kind names one need, and a lookup goes a single step: Pump leads to Balloon and returns
    /// the name of Balloon's bundle. With this way of filling the table a repeated key doesn't
    /// throw; the later entry silently replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<ElementType, ElementContainer> EntitiesDependencies = new()
    {
        [ElementType.Pump] = new(ElementType.Balloon),
        [ElementType.Mill] = new(ElementType.FlourSack),
        [ElementType.Hedgehog] = new(ElementType.Apple),
        [ElementType.Sheepfold] = new(ElementType.Sheep),
        [ElementType.CoffeeMill] = new(ElementType.CoffeeCup),
        [ElementType.Toaster] = new(ElementType.Toast),
        [ElementType.Toadstool] = new(ElementType.SickPillow),
        [ElementType.BananaTree] = new(ElementType.Banana),
        [ElementType.Pigsty] = new(ElementType.Pig),
        [ElementType.CandyBarMachine] = new(ElementType.CandyBar),
        [ElementType.Paint] = new(GameBoard.CellState.PaintTile),
        [ElementType.TestTube] = new(GameBoard.CellState.ChemicalTile),
        [ElementType.BeeNest] = new(LockerType.Bee),
        [ElementType.GreenLeaves] = new(LockerType.Ladybug),
        [ElementType.Flower] = new(LockerType.Butterfly),
        [ElementType.FrogPlate] = new(LockerType.Frog),
        [ElementType.CoffeeSack] = new(LockerType.CoffeeBean),
        [ElementType.CandyMachine] = new(LockerType.HamsterCandy),
        [ElementType.TennisMachine] = new(LockerType.TennisBall),
        [ElementType.SnotGenerator] = new(GameBoard.CellState.SnotTile),
        [ElementType.AntHill] = new(LockerType.Ant),
        [ElementType.PopcornGenerator] = new(ElementType.Popcorn),
        [ElementType.Toolbox] = new(ElementType.Hammer),
        [ElementType.SnowMachine] = new(GameBoard.CellState.SnowTile),
        [ElementType.OrangeTree] = new(ElementType.Orange),
        [ElementType.Jukebox] = new(ElementType.Vinyl),
        [ElementType.Totem] = new(LockerType.Mask),
        [ElementType.OctopusChest] = new(ElementType.Octopus),
        [ElementType.Log] = new(ElementType.LogCutted),
        [ElementType.Foodtruck] = new(ElementType.Hamburger),
        [ElementType.Slingshot] = new(ElementType.Ball),
        [ElementType.Tower] = new(ElementType.Bat),
        [ElementType.Igloo] = new(ElementType.Penguin),
        [ElementType.BeachStand] = new(LockerType.DivingMask),
        [ElementType.MagicScroll] = new(ElementType.ChristmasSock),
        [ElementType.Volcano] = new(LockerType.Sparkle),
        [ElementType.CactusMonster] = new(LockerType.Maracas),
        [ElementType.Pinata] = new(ElementType.PinataCandy),
        [ElementType.Fox] = new(LockerType.FurHat),
        [ElementType.DustBunny] = new(LockerType.DustBunnyLocker),
        [ElementType.DustBall] = new(ElementType.DustBunny),
        [ElementType.SpaceStation] = new(ElementType.Satellite),
        [ElementType.SewingMachine] = new(LockerType.Scarf),
        [ElementType.Hammock] = new(ElementType.Koala),
        [ElementType.Sundew] = new(LockerType.FairyWings),
        [ElementType.Telescope] = new(LockerType.CosmonautHelmet),
        [ElementType.Racoon] = new(LockerType.Trash),
        [ElementType.DiscoMonster] = new(GameBoard.CellState.GlitterTile),
        [ElementType.CandyMonster] = new(ElementType.SwirlCandy),
        [ElementType.Moose] = new(ElementType.MapleSyrup),
        [ElementType.Toad] = new(LockerType.MushroomPileus),
        [ElementType.Goblin] = new(GameBoard.CellState.PaperTile),
        [ElementType.CoffeeStand] = new(ElementType.TakeawayCoffee),
        [ElementType.IceCastle] = new(ElementType.Penguin),
        [ElementType.ToiletPaper] = new(LockerType.Mummy),
        [ElementType.TrojanHorse] = new(LockerType.Shield),
    };

    private static readonly Dictionary<ElementType, ElementContainer> DropDependencies = new()
    {
        [ElementType.Diamond] = new(LockerType.Diamond),
    };

    /// <summary>What the things need that a kind needs.</summary>
    private static readonly Dictionary<ElementType, ElementContainer> IndirectDependencies = new()
    {
        [ElementType.DustBall] = new(LockerType.DustBunnyLocker),
    };

    /// <summary>
    /// Some pairs point at each other: the Frog locker needs FrogPlate, and FrogPlate needs the
    /// Frog locker; Toad and MushroomPileus do the same. Code that follows needs from one to the
    /// next has to remember what it has visited, or it won't end.
    /// </summary>
    private static readonly Dictionary<LockerType, ElementType> LockersDependencies = new()
    {
        [LockerType.Aquarium] = ElementType.Fish,
        [LockerType.Bathtub] = ElementType.Duck,
        [LockerType.Goose] = ElementType.GooseFeather,
        [LockerType.Frog] = ElementType.FrogPlate,
        [LockerType.AirShip] = ElementType.HangGlider,
        [LockerType.PopcornBean] = ElementType.PopcornGenerator,
        [LockerType.Sparkle] = ElementType.BurnedPillow,
        [LockerType.MushroomPileus] = ElementType.Toad,
    };

    /// <summary>
    /// Plain element types are enough here and for the lockers, as what they need is an element in
    /// each case.
    /// </summary>
    private static readonly Dictionary<SwitcherType, ElementType> SwitchersDependencies = new()
    {
        [SwitcherType.JellyCake] = ElementType.CakeJellyBall,
        [SwitcherType.Fossil] = ElementType.Mammoth,
    };

    /// <summary>Dependencies are unknown until somebody has asked for a bundle's name.</summary>
    public string GetDependency(ElementType type) => Find(EntitiesDependencies, type);

    /// <summary>
    /// WasInitialized is tested first, so GetBundleName isn't asked before the names are known.
    /// </summary>
    public string GetDependency(LockerType type) =>
        WasInitialized && LockersDependencies.TryGetValue(type, out var needed) ? GetBundleName(needed) : "";

    public string GetDependency(SwitcherType type) =>
        WasInitialized && SwitchersDependencies.TryGetValue(type, out var needed) ? GetBundleName(needed) : "";

    public string GetDropDependency(ElementType type) => Find(DropDependencies, type);

    /// <summary>
    /// The second step is written down, not worked out: DustBall needs DustBunny, which needs
    /// DustBunnyLocker, and the table leads from DustBall straight to that locker. A new chain of
    /// this sort needs its own entry.
    /// </summary>
    public string GetIndirectDependency(ElementType type) => Find(IndirectDependencies, type);

    /// <summary>
    /// Lockers and switchers have no needs at second hand, so the answer doesn't depend on the type
    /// or on WasInitialized.
    /// </summary>
    public string GetIndirectDependency(LockerType type) => "";

    public string GetIndirectDependency(SwitcherType type) => "";

    /// <summary>
    /// Shared by the three tables keyed by element; the container chooses the overload of
    /// GetBundleName that fits its sort.
    /// </summary>
    private string Find(Dictionary<ElementType, ElementContainer> table, ElementType type) =>
        WasInitialized && table.TryGetValue(type, out var needed) ? needed.FindBundle(this) : "";

    /// <summary>One kind of thing on the board, of whichever sort.</summary>
    public sealed class ElementContainer
    {
        /// <summary>
        /// Each constructor sets one value together with its flag. The other values keep their
        /// enum's default, which may look like a real kind, so read a value only after its flag.
        /// </summary>
        public ElementContainer(ElementType type) => (Type, IsElement) = (type, true);

        public ElementContainer(LockerType type) => (CageType, IsCage) = (type, true);

        public ElementContainer(SwitcherType type) => (SwitcherType, IsSwitcher) = (type, true);

        public ElementContainer(GameBoard.CellState tile) => (Tile, IsTile) = (tile, true);

        public ElementType Type { get; }

        public LockerType CageType { get; }

        public SwitcherType SwitcherType { get; }

        public GameBoard.CellState Tile { get; }

        public bool IsElement { get; }

        public bool IsSwitcher { get; }

        public bool IsCage { get; }

        public bool IsTile { get; }

        /// <summary>
        /// Exactly one flag is set by whichever constructor ran, so what is neither element, cage
        /// nor switcher must be a tile. A fifth sort would need its own branch before the last one,
        /// or it would be looked up as a tile. The map is passed in because the containers sit in
        /// static tables and belong to no single map.
        /// </summary>
        internal string FindBundle(BundleToElement map) =>
            IsElement ? map.GetBundleName(Type)
            : IsCage ? map.GetBundleName(CageType)
            : IsSwitcher ? map.GetBundleName(SwitcherType)
            : map.GetBundleName(Tile);
    }
}
