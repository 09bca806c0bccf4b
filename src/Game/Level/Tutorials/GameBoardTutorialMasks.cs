using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Leaves the cells bright that a step is about, and lets its pointers point.</summary>
public sealed class GameBoardTutorialMasks : Component
{
    private static readonly Vector2 TileSize = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    public GameBoardTutorialArrow Arrow = null!;

    /// <summary>Cuts the windows.</summary>
    public PopupMasks Windows = null!;

    private bool[] TileMap = [];
    private int Width, Height;
    private TutorialStep? currentTutorialStep;
    private DeviceOrientation currentOrientation;
    private float zoom;

    public void Generate(int width, int height, TutorialStep tutorialStep)
    {
        Clear(fromController: false);
        Arrow.Generate(tutorialStep.Arrows);
        (zoom, currentTutorialStep, Width, Height, TileMap) =
            (Camera.Main?.OrthographicSize ?? 0, tutorialStep, width, height, tutorialStep.Mask ?? []);
        if (TileMap.Length > 0 && TileMap.Length != width * height)
            Logger.LogWarning($"A tutorial's mask has {TileMap.Length} cells instead of {width * height}.", this);
        var floor = SceneObjectUtil.FindRecursiveInScene<GameBoardBackgroundTiles>(World.Current.Scenes.Active);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (IsMasked(x, y) && floor?.GetTile(x, y) != GameBoardBackgroundTiles.Tile.Blocked)
                    Windows.GenerateFromWorld(GameBoardBaseOffset.PlaceOf(new Position(x, y)), TileSize);
    }

    /// <param name="fromController">The step is over; otherwise it is only drawn anew.</param>
    public void Clear(bool fromController)
    {
        Arrow.Clear();
        Windows.Clear();
        if (fromController) currentTutorialStep = null;
    }

    /// <summary>Whether the cell stays bright.</summary>
    public bool IsMasked(int x, int y) =>
        x >= 0 && y >= 0 && x < Width && y < Height && x + y * Width < TileMap.Length && TileMap[x + y * Width];

    protected override void Start() => currentOrientation = Input.deviceOrientation;

    /// <summary>The board moves when the device is turned, and when the window gets another shape.</summary>
    protected override void Update()
    {
        if (currentTutorialStep is null) return;
        bool isTurned = Input.deviceOrientation != currentOrientation && NotchFitter.IsOrientationAllowed(Input.deviceOrientation);
        if (isTurned) currentOrientation = Input.deviceOrientation;
        if (isTurned || zoom != (Camera.Main?.OrthographicSize ?? 0)) Generate(Width, Height, currentTutorialStep);
    }
}
