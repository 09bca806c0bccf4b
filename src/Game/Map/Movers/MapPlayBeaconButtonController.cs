using System.Collections;
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Keeps the play beacon in the part of the screen that nothing else needs: when its pin is scrolled away, it waits at the edge and moves
/// towards the middle.
/// </summary>
public sealed class MapPlayBeaconButtonController : Component
{
    /// <summary>Share of the beacon's height between it and the edges.</summary>
    private const float Margin = 0.4f;

    public Camera MapCamera = null!;
    public MapPlayBeacon PlayBeacon = null!;

    /// <summary>The popup that a click opens.</summary>
    public LevelPopup? OnClick;

    /// <summary>The free part of the screen.</summary>
    public RectTransform MobileLimiter = null!;

    private MapController mapController = null!;
    private ActionHandler Loader = null!;
    private Vector2 viewPortDown;
    private Vector2 viewPortUp;
    private float beaconOffset;

    public void PlayLevel()
    {
        if (OnClick is null || PlayerProgress.instance?.GetSuggestedLevel(true) is not { } level || !level.IsValid()) return;
        var popup = DataAsset.Copy(OnClick);
        popup.Level = level;
        Loader.QueueAction(popup);
    }

    /// <summary>Beside the level's pin, wherever that is.</summary>
    public Vector3 GetButtonPosition(Level level) =>
        mapController.LevelPinData.GetPinWorldPos(level) + PlayBeacon.GetOffset(mapController.LevelPinData, level);

    public Vector3 GetBeaconPosition(Level level) => ClampToCamera(level);

    public Vector3 ClampToCamera(Level level)
    {
        var (down, up) = (MapCamera.ViewportToWorld(viewPortDown), MapCamera.ViewportToWorld(viewPortUp));
        var place = GetButtonPosition(level);
        float lowest = down.Y + beaconOffset - mapController.MapOffsetY, highest = up.Y - beaconOffset - mapController.MapOffsetY;
        float pushed = Math.Max(0, Math.Max(lowest - place.Y, place.Y - highest)) / 2;
        float toMiddle = (down.X + up.X) / 2 - place.X;
        return place with
        {
            X = place.X + Math.Clamp(toMiddle, -pushed, pushed),
            Y = Math.Max(lowest, Math.Min(highest, place.Y)),
        };
    }

    public void SetupLimiters()
    {
        Layout.RebuildNow(MobileLimiter);
        beaconOffset = PlayBeacon.Size.Y * Margin;
        // Counted on the sheet, which may still lie where the camera was before.
        var sheet = MobileLimiter.GetComponentInParent<Canvas>()!.Root.Transform;
        Span<Vector3> corners = stackalloc Vector3[4];
        MobileLimiter.GetWorldCorners(corners);
        (viewPortDown, viewPortUp) = (ToViewport(corners[3]), ToViewport(corners[1]));

        Vector2 ToViewport(Vector3 corner)
        {
            var place = sheet.InverseTransformPoint(corner);
            return new Vector2(place.X, place.Y) / Screen.Stage.Size + new Vector2(0.5f);
        }
    }

    /// <summary>The window has another shape, or something has joined what stands around the map.</summary>
    public void OnLayoutChanged()
    {
        if (PlayBeacon.BeaconController is not null) StartRoutine(MeasureAgain());
    }

    protected override void OnEnable()
    {
        var items = SpecialItems.instance;
        items?.EventChanged += OnLayoutChanged;
        MapController.OnMoved += OnCameraMoved;
        PlayerProgress.OnProgressChanged += UpdateLevel;
        UntilDisabled(() =>
        {
            items?.EventChanged -= OnLayoutChanged;
            MapController.OnMoved -= OnCameraMoved;
            PlayerProgress.OnProgressChanged -= UpdateLevel;
        });
    }

    protected override void Start()
    {
        (mapController, Loader) = (GetComponent<MapController>()!, GetComponent<ActionHandler>()!);
        StartRoutine(SetUp());
    }

    /// <summary>It moves there when the map shows the step.</summary>
    private void UpdateLevel() => PlayBeacon.Level = PlayerProgress.instance?.CurrentLevel ?? Level.Invalid;

    private void OnCameraMoved()
    {
        bool isPlaced = MapController.PlayerPreviousLevel.IsValid() && PlayBeacon.BeaconController is not null;
        if (isPlaced && !PlayBeacon.PendingAnimation) PlayBeacon.UpdatePosition();
    }

    private IEnumerator MeasureAgain()
    {
        yield return null;
        SetupLimiters();
        OnCameraMoved();
    }

    private IEnumerator SetUp()
    {
        do yield return null;
        while (Player.instance is null || PlayerProgress.instance is null || !MapController.PlayerPreviousLevel.IsValid());
        SetupLimiters();
        PlayBeacon.Level = MapController.PlayerPreviousLevel;
        PlayBeacon.BeaconController = this;
        PlayBeacon.UpdatePosition();
    }
}
