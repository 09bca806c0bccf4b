using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Gives every element of the pieces layer one view and plays on the views what the board has done. The board changes at once, views need
/// time: each change becomes a record in one of the queues here, the board controller advances them and lets the board go on when they are
/// empty. A file for each concern.
/// </summary>
public sealed partial class GameBoardElements : Component
{
    /// <summary>Looks at the board.</summary>
    public Camera? Camera;

    /// <summary>Cuts what comes in from above; views before it are seen whole.</summary>
    public Transform? ZMask;

    public GameBoardElementTemplateMap Pillows = new();

    /// <summary>Made ahead, so that cascades make nothing new.</summary>
    public PreloadPoolData? DefaultPoolData;

    private readonly AudioClip PurplePillowCollectedSound = AudioClip.Named(Sounds.CollectSleepy);
    private readonly SoundSeries PillowsCollectedSounds = SoundSeries.Collects();

    private int boardWidth;
    private int boardHeight;

    /// <summary>The order of the next view: later ones are drawn above earlier ones.</summary>
    private int spawningOrder;

    private ElementPool ElementsPool = null!;

    /// <summary>Pieces that stand for several.</summary>
    public PillowCounterConfigurator PillowCounter { get; private set; } = null!;

    /// <summary>A view begins to move out of its queue.</summary>
    public MovementUpdate? OnMovementStarted;

    public MovementUpdate? OnMovementFinished;

    /// <summary>Parent of all views; the board's own space.</summary>
    public Transform RootTransform => Transform;

    /// <summary>The board is built: called once, before its elements are announced.</summary>
    public void OnInitialized(int width, int height)
    {
        (boardWidth, boardHeight) = (width, height);
        if (ZMask?.SceneObject.GetComponent<DepthMask>() is { } edge)
            edge.Opening = Rect.Around(Vector2.Zero, new Vector2(width * BoardSpace.CellWidth, height * BoardSpace.CellHeight));
        ElementsPool = new ElementPool(Pillows, DefaultPoolData, RootTransform);
        PillowCounter = new PillowCounterConfigurator(ElementsPool);
        StartRoutine(GenerateElementsRoutine());
        StartCollectorFlights();
    }

    public Vector3 BoardCoordinateTo3DPosition(Position position) => BoardSpace.ToPoint(position, boardWidth, boardHeight);

    public Position Board3DPositionToCoordinate(Vector2 point) => BoardSpace.ToCell(point, boardWidth, boardHeight);

    /// <summary>From the upper left cell of a big element to its middle.</summary>
    public static Vector3 CalculateBigElementOffset(BigElement? big) => big?.GetShape() is { } shape
        ? new Vector3((shape.GetLength(0) - 1) * 0.5f * BoardSpace.CellWidth, (shape.GetLength(1) - 1) * -0.5f * BoardSpace.CellHeight, 0)
        : default;

    /// <summary>The depth just before the board's edge.</summary>
    public float GetZInFrontOfMask() => (ZMask?.LocalPosition.Z ?? 0) - 2;

    protected override void Awake() => CreateSelectionBorder();

    protected override void Update()
    {
        FinishFalls();
        KeepWindowsClear();
    }
}
