/*
 * Holds the fixed tables behind the lookups of LevelEditorMetadata: colours by kind, the kinds
 * that take a colour, the chains, the floors without an element and the kinds of each category.
 * The tables name exceptions, and the lookups fill in the rest: a kind without colours of its own
 * gets the standard ones, and a kind in no category is a plain element. Static fields are set from
 * top to bottom, so a table that builds on another has to stand below it.
 */
using static Noxa.Switcher.ElementColor;
using static Noxa.Switcher.ElementType;
using ElementColor = Noxa.Switcher.ElementColor;
using ElementType = Noxa.Switcher.ElementType;
using GameBoard = Noxa.Switcher.GameBoard;

namespace Noxa;

public static partial class LevelEditorMetadata
{
    /// <summary>
    /// Purple isn't among them; kinds that take it name it in ElementColorSet. GetColors hands out
    /// this very array, so callers must only read it.
    /// </summary>
    private static readonly ElementColor[] StandardElementColors = [Blue, Pink, Green, Red, ElementColor.Orange];

    /// <summary>
    /// A set here replaces the standard colours and doesn't add to them: PuppetGenerator gets
    /// Purple alone, while Cow, which isn't listed, gets the five standard ones. None is a member
    /// of both imported enums and needs its type in front.
    /// </summary>
    private static readonly Dictionary<ElementType, ElementColor[]> ElementColorSet = new()
    {
        [Pillow] = [.. StandardElementColors, Purple],
        [SleepingPillow] = [.. StandardElementColors, Purple],
        [MagicBox] = [ElementColor.None, .. StandardElementColors],
        [PuppetGenerator] = [Purple],
        [MagicCart] = [ElementColor.None, .. StandardElementColors],
        [UnicornOven] = [ElementColor.None, .. StandardElementColors],
    };

    /// <summary>
    /// Tells whether a kind takes a colour at all; which colours it may have is up to
    /// ElementColorSet. A new coloured kind belongs here, and in that table too if the standard set
    /// doesn't suit it.
    /// </summary>
    private static readonly ElementType[] ElementsWithColor =
    [
        Pillow, Cart, MagicCart, FrozenStarLocker, FrozenStar, SleepingPillow, Cloud, Cow, Ufo, MagicKey, MagicKeyLocker, MagicBox,
        PuppetGenerator, LaserSwitch, Laser, ColorPhoto, TNTBarrel, CartoonBoxMascot, MachineMonsterSafe, MachineMonster, PillowMonster,
        OctopusChest, SpaceRover, UnicornOven,
    ];

    /// <summary>
    /// Serves both IsChain and the Chain category, so a kind added here joins both at once. Below
    /// Categories this would still be null when that table takes it in, and searching the category
    /// would throw.
    /// </summary>
    private static readonly ElementType[] Chains =
    [
        WoolenSnake, JellySnake, CarrotChain, Gingerbread, Building, BuenoChain, Dragon, Ostrich, FilmReel, Sandwich, Quartz, Grapes,
        PumpkinChain,
    ];

    /// <summary>
    /// Cell states that are shown by a sprite of their own, named after the state, and not by an
    /// element lying on the cell.
    /// </summary>
    private static readonly GameBoard.CellState[] NonElementTiles =
        [GameBoard.CellState.Available, GameBoard.CellState.Passable, GameBoard.CellState.Blocked];

    /// <summary>Every kind that none of these names is a plain element.</summary>
    private static readonly Dictionary<ElementCategory, ElementType[]> Categories = new()
    {
        [ElementCategory.Experiment] = [Cloud, HoneyPot],
        [ElementCategory.Collector] = [Cart, MagicCart, Rocket],
        [ElementCategory.Chain] = Chains,
        [ElementCategory.Milk] = [Bottle],
        [ElementCategory.Switcher] =
        [
            Gift, Climber, FrozenStarLocker, MagicKeyLocker, Ice, WoodenCage, MetalHead, Rock, TNTBarrel, Suitcase, MetalCage,
            CartoonBoxMascot, FuturisticDoor, Wall, RubyBox, Lychee, JellyCake, Fossil, Tent, Ivy,
        ],
        [ElementCategory.Cage] =
        [
            ColorEgg, Bee, Diamond, Box, Aquarium, Donut, Bubble, Ladybug, Frog, Bathtub, CoffeeBean, Butterfly, HamsterCandy, Cheese,
            Moskito, TennisBall, GingerHouse, DuckBouy, Goose, Ant, NightmareGhost, Spider, AirShip, PopcornBean, Coin, Clover,
            SpecialItem, Mask, DivingMask, Sparkle, Maracas, FurHat, DustBunnyLocker, Peanut, Scarf, FairyWings, DragonFly,
            CosmonautHelmet, Teleporter, MapleLeaf, MushroomPileus, Mummy, Shield,
        ],
        [ElementCategory.Tile] =
        [
            GoldTile, InfiniteGoldTile, Grass, PassingTile, PassingElement, GrainTile, Rail, Road, FrozenGrass, ChocolateTile, DirtTile,
            SnowTile, PaintTile, SnotTile, WoodenTile, ChemicalTile, RubyTile, MarsRoad, MaroccanTile, GlitterTile, PaperTile,
        ],
        [ElementCategory.NotEditable] =
        [
            FlourSack, PlateOnly, ColorFeathersActivated, NotCollectable, CoffeeCup, YoyoString, SickPillow, LaserBeam, BuenoPiece,
            PillowFeather, ComboParticle, PillowCounter, Turtle, SpawnParticle, Banana, NotCollectableDragon, NotCollectableWoolenSnake,
            InvisibleBlocker, MatchableGoldTilesBlockingElement, IceCreamMilkDrop, Books, NotCollectibleOstrich, ColorFeathers,
            NotCollectibleFilmReel, StarsParticle, ColorFeathersBooster, Ball, NotCollectableSandwich, GoldTileGeneratorElement,
            BurnedPillow, CakeJellyBall, SealBall, MeteorCircleActivated, StrongStellarFieldStar, StellarCircleParticle, CannonBall, Ink,
            InkedPillow, Trash, DartCollectible,
        ],
        [ElementCategory.Bonuses] =
        [
            StellarField, PermanentStellarField, DoubleStellarField, StrongStellarField, StellarCircle, MeteorCircle,
        ],
        [ElementCategory.Booster] =
        [
            GoldMixtureBooster, WandBooster, StarBallBooster, MagicTornadoBooster, TrippleWandBooster, DynamiteBooster, BombBooster,
        ],
    };
}
