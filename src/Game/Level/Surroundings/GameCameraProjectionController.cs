using System.Collections;

namespace Noxa;

/// <summary>Sizes the level's camera so that the whole board is seen.</summary>
public sealed class GameCameraProjectionController : Component
{
    private const float NarrowestBoard = 4.9f;
    private const float PixelsPerUnit = 100;

    /// <summary>So many times the board's height is seen: goals and boosters need the rest.</summary>
    private const float RoomForHud = 1.95f;

    /// <summary>Seconds between two looks at the screen's shape.</summary>
    public float CheckInterval = 0.5f;

    /// <summary>Room beside the cells, both sides together.</summary>
    public float Margin = 0.15f;

    /// <summary>The board controller is found below it.</summary>
    public SceneObject? GameBoard;

    public static GameCameraProjectionController? instance;

    private GameBoardController? gameBoardController;
    private Camera myCamera = null!;
    private Routine? fitting;
    private float BoardWidth;
    private float BoardHeight;
    private float checkTimeout;
    private float lastScreenRatio;

    /// <summary>Another board has taken the place of the former one.</summary>
    public void SetGameController(GameBoardController controller)
    {
        gameBoardController = controller;
        fitting?.Stop();
        fitting = StartRoutine(FitToBoard());
    }

    public void SafeAreaUpdate()
    {
        var board = gameBoardController!.MeasuredRect;
        BoardWidth = Math.Max(Math.Abs(board.Width), NarrowestBoard) + BoardSpace.CellWidth + Margin;
        float insets = (NotchConfigurator.SafeInsetTopInPixels + NotchConfigurator.SafeInsetBottomInPixels) / PixelsPerUnit;
        BoardHeight = (Math.Abs(board.Height) + BoardSpace.CellHeight + insets) * RoomForHud;
        UpdateCameraProjectionSize(myCamera, Screen.Width, Screen.Height);
    }

    /// <summary>Half the height that is seen: the board fits in both directions.</summary>
    public float GetOrthographicCameraSize(float width, float height) => Math.Max(BoardHeight / 2, BoardWidth / 2 * height / width);

    public void UpdateCameraProjectionSize(Camera camera, float width, float height)
    {
        float size = GetOrthographicCameraSize(width, height);
        if (Math.Abs(size) < 0.1f) Logger.Log($"Setting game camera orthographicSize: {size}");
        camera.OrthographicSize = size;
    }

    protected override void Awake() => myCamera = GetComponent<Camera>()!;

    protected override void OnEnable() => instance = this;

    protected override void OnDisable()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    protected override void Start()
    {
        checkTimeout = CheckInterval;
        lastScreenRatio = ScreenRatio;
        fitting = StartRoutine(FitToBoard());
    }

    protected override void Update()
    {
        if (gameBoardController is not { HasMeasuredRect: true }) return;
        checkTimeout -= Time.SmoothDeltaTime;
        if (checkTimeout > 0) return;
        checkTimeout = CheckInterval;
        if (lastScreenRatio != ScreenRatio) UpdateCameraProjectionSize(myCamera, Screen.Width, Screen.Height);
        lastScreenRatio = ScreenRatio;
    }

    private static float ScreenRatio => Screen.PixelWidth / (float)Screen.PixelHeight;

    private IEnumerator FitToBoard()
    {
        yield return null;
        gameBoardController ??= GameBoard?.GetComponentInChildren<GameBoardController>();
        while (gameBoardController is not { HasMeasuredRect: true }) yield return null;
        SafeAreaUpdate();
    }
}
