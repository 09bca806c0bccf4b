namespace Noxa.Switcher;

/// <summary>
/// The board of one level: two grids of elements and the rules of play, a file for each concern. It draws every random number from one
/// generator and visits cells in fixed orders, so that a level replays from its seed. Fields that only one file needs live there.
/// </summary>
public sealed partial class GameBoard(IMatchFinder matchFinder, IMoveFinder moveFinder, IShuffler shuffler, IMoveCreator moveCreator)
    : IGameBoard
{
    /// <summary>Lists that hold the whole board start at this size: growing there would leave as much again behind.</summary>
    internal const int UsualCells = 81;

    // Pieces and floor, indexed [x, y]. A piece cell that holds nothing is no part of the board; an element of type None is an empty cell.
    private Element?[,] gameBoard = new Element?[0, 0];
    private Element?[,] tiles = new Element?[0, 0];

    private int boardWidth = 10;
    private int boardHeight = 10;
    private int maxColors = 5;

    /// <summary>The side from which a cell takes its next sliding piece: first column x + weight, then x - weight.</summary>
    private sbyte[,] weights = new sbyte[0, 0];

    // The board's one generator. Whoever draws from it draws in an order that replays rely on.
    private Random random = new(0);
    private int currentSeed;

    private BoardState state = BoardState.FirstMove;
    private bool isStable;

    /// <summary>Whatever moves or changes a piece forgets it.</summary>
    private Move? PossibleMove
    {
        get;
        set => (field, hint) = (value, null);
    }

    /// <summary>The move to show, as long as the possible one holds.</summary>
    private Move? hint;

    private Position[]? center;

    /// <summary>How far each element fell since the last collection step, by its id.</summary>
    private readonly Dictionary<int, int> elementFallCount = new(UsualCells);

    /// <summary>The bonuses on the board in the order in which they were placed.</summary>
    private readonly List<BonusElement> BonusElementsOnBoard = [];
    private readonly List<BonusElement> BonusesToAutoActivate = [];
    private bool OverrideBonusesActivation;
    private bool HasMeteorsToActivate;

    private readonly List<IDrop> drops = [];

    private readonly List<ICollector> collectors = [];
    private readonly List<ICollector> requestedCollectors = [];
    private readonly List<ITargetLock> targetLocks = [];
    private readonly List<ITimedElement> timedElements = [];
    private readonly List<INotifyAboutPositionChanged> notifyAboutCurrentPositionElements = [];
    private ISingleActivated? CurrentlyActivatedSingleActivationElement;

    /// <summary>Locks without any key on the board: the colours of the missing keys by the kind of lock.</summary>
    private readonly Dictionary<ElementType, HashSet<ElementColor>> ignoreLockersType = [];

    private readonly List<int> proceduralChainsIds = [];
    private readonly List<Position> infiniteGoldTilesPositions = [];

    /// <summary>The groups of switchers in the order in which they come up.</summary>
    private readonly Queue<int> switchersIds = [];
    private int maxSwitcherId = 1;
    private bool hadFirstId;

    /// <summary>The plain pieces that generators, movers and random helpers choose from.</summary>
    private readonly List<Element> pillowsOnBoard = new(UsualCells);

    private bool spawnDoubleStellarField;
    private bool spawnStrongStellarField;
    private bool spawnStellarCircle;
    private bool spawnMeteorCircle;
    private int spawnedStellarFields;
    private bool GenerateAutoBonuses;

    /// <summary>A swap was made since the last late update.</summary>
    private bool PlayerMoved = true;

    private bool GameEnded;

    public enum BoardLayer
    {
        /// <summary>The floor.</summary>
        Tiles = 0,
        Pillows = 1,
    }

    public enum BoardState
    {
        /// <summary>Set up; the player has not moved yet.</summary>
        FirstMove = 0,
        Moving = 1,
        Matching = 2,

        /// <summary>The player has just made a move.</summary>
        Idle = 3,
    }

    /// <summary>Where the last swap of the player moved a piece to; only the first collection step after the swap knows it.</summary>
    public Position PlayerLastSwappedPosition { get; private set; } = Position.INVALID;

    /// <summary>The piece colours by the colour numbers of the level.</summary>
    public ElementColor[] ColorMapping { get; private set; } = GenerateDefaultColorMapping();

    public GameBoardConstraints Constraints { get; private set; } = null!;

    /// <summary>The boosters won before the level stand on the board.</summary>
    public bool BoosterSpawned { get; set; }

    /// <summary>The level is won, its last bonuses are about to fire.</summary>
    public bool PreEndState { get; set; }

    /// <summary>
    /// New pieces and gold tiles take over the objects of the blanks that they replace, new flights of feathers those of earlier steps.
    /// Only for boards whose listeners keep nothing that is over: views do, while they show it.
    /// </summary>
    public bool Recycles { get; init; }

    public WandData MagicWandData => field ??= new WandData(this);

    /// <summary>The record of the current collection step.</summary>
    public GameBoardStepData StepData { get; } = new();

    public IReadOnlyList<Requirement>? Requirements { get; set; }

    /// <summary>Finds what is shown to the player, and decides nothing else; without it, the board's own finder does.</summary>
    public IMoveFinder? Hints { get; set; }

    public int BoardWidth => boardWidth;

    public int BoardHeight => boardHeight;

    public int MaxColors => maxColors;

    public BoardState State
    {
        get => state;
        internal set => state = value;
    }

    public List<IDrop> Drops => drops;

    /// <summary>One, two or four cells in the middle.</summary>
    public Position[] Center => center ??= CalculateCenter();

    public int BonusCount => BonusElementsOnBoard.Count(bonus => !bonus.Infinite);

    public bool WasFirstMoveMade => state != BoardState.FirstMove;

    public bool GameEndLogic => GameEnded;

    /// <summary>The starting board has settled: from now on falls, swaps and refills are announced.</summary>
    public bool Stable
    {
        get => isStable;
        internal set => isStable = value;
    }

    /// <summary>Starts over with the given grids.</summary>
    internal void UseGrids(Element?[,] pieces, Element?[,] floor, int seed, int colors, ElementColor[] colorMapping)
    {
        gameBoard = pieces;
        tiles = floor;
        boardWidth = pieces.GetLength(0);
        boardHeight = pieces.GetLength(1);
        random = new Random(seed);
        currentSeed = seed;
        maxColors = colors;
        ColorMapping = colorMapping;
        Constraints = new GameBoardConstraints(pieces);
        InitWeights();
        BonusElementsOnBoard.Clear();
    }

    public void AddDrop(IDrop drop) => drops.Add(drop);

    /// <summary>The pieces as text, for logs.</summary>
    public override string ToString() => BoardLogger.ToString(gameBoard);

    private static ElementColor[] GenerateDefaultColorMapping() => [.. PresetParser.GenerateDefaultColorMapping(), ElementColor.Randomized];
}
