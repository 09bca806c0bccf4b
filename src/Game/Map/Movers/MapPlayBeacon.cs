using System.Numerics;

namespace Noxa;

/// <summary>The big play sign beside the pin of the player's level.</summary>
public sealed class MapPlayBeacon : MapProgressMover, IMapHover
{
    private const float Enlargement = 2;
    private const float Distance = 0.6f;
    private const float HoverGrowth = 1.1f;

    /// <summary>Up to here the player's eye is led upwards, along the road.</summary>
    private const int LastLevelBelowBeacon = 7;

    public MapPlayBeaconButtonController? BeaconController;

    /// <summary>Seen while the player's level holds coins.</summary>
    public SceneObject? Coin;

    private Vector3 BaseScale;
    private Rect bounds;

    public Vector2 Size => bounds.Size;

    public bool CanBePressed => true;

    /// <summary>Its own level counts, not the one given.</summary>
    public override Vector3 GetTargetPosition(Level level) => BeaconController?.ClampToCamera(Level) ?? Transform.LocalPosition;

    /// <summary>From a level's pin to the beacon, which swings aside where it would hide another pin or leave the window.</summary>
    public Vector3 GetOffset(MapLevelPins pins, Level level)
    {
        var wanted = new Vector2(0, (level.ToInt() <= LastLevelBelowBeacon ? Distance : -Distance) * BaseScale.Y);
        var pin = pins.GetPinWorldPos(level).AsVector2();
        var offset = PinSurroundings.Turn(wanted, PinSurroundings.FindTurn(pins, level, pin, wanted, Size.X / 2));
        return new Vector3(MapCameraProjectionController.KeepInView(pin.X + offset.X, Size.X) - pin.X, offset.Y, 0);
    }

    public override void UpdateLevel() => Level = MapController.PlayerPreviousLevel;

    public void PlayLevel() => BeaconController?.PlayLevel();

    public void StartHover() => Transform.LocalScale = BaseScale * HoverGrowth;

    public void EndHover() => Transform.LocalScale = BaseScale;

    protected override void Awake()
    {
        BaseScale = Transform.LocalScale *= Enlargement;
        bounds = GetComponent<MapTarget>()!.Area.Transform(Transform.WorldMatrix);
    }

    protected override void OnEnable()
    {
        var coins = Coins.instance;
        coins?.EventChanged += UpdateCoins;
        PlayerProgress.OnProgressChanged += UpdateCoins;
        UntilDisabled(() =>
        {
            coins?.EventChanged -= UpdateCoins;
            PlayerProgress.OnProgressChanged -= UpdateCoins;
        });
        UpdateCoins();
    }

    /// <summary>The coin goes with its round.</summary>
    protected override void Update()
    {
        if (Coins.instance is { IsExpired: true }) UpdateCoins();
    }

    private void UpdateCoins()
    {
        if (!Coin.IsAlive()) return;
        Coin.Active = PlayerProgress.instance?.CurrentLevel is { } level && level.IsValid()
            && Coins.instance?.IsActive(level, isNightmare: false) == true;
    }
}
