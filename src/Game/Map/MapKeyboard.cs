using Noxa.StateFlow;

namespace Noxa;

/// <summary>Lets the keyboard travel over the map: arrows and page keys scroll, Home leads back to the player, Enter plays on.</summary>
public sealed class MapKeyboard : Component
{
    /// <summary>Pixels a sixtieth of a second.</summary>
    private const float Speed = 16;

    /// <summary>Its momentum carries the view on by nearly its own height.</summary>
    private const float PageSpeed = 110;

    private MapController map = null!;
    private MapPlayBeaconButtonController beacon = null!;

    protected override void Start() => (map, beacon) = (GetComponent<MapController>()!, GetComponent<MapPlayBeaconButtonController>()!);

    protected override void Update()
    {
        if (Flow.instance is { IsBusy: true } || map.IsBusy || MapController.MapTutorialController is { IsActive: true }) return;
        if (EventSystem.Current is { WantsText: true }) return;
        // Down the map is positive, as when a finger drags it.
        if (Input.GetKey(KeyCode.Up)) map.Scroll(-Speed);
        if (Input.GetKey(KeyCode.Down)) map.Scroll(Speed);
        if (Input.GetKeyDown(KeyCode.PageUp)) map.Scroll(-PageSpeed);
        if (Input.GetKeyDown(KeyCode.PageDown)) map.Scroll(PageSpeed);
        if (Input.GetKeyDown(KeyCode.Home) && PlayerProgress.instance is { } progress) map.GlideToLevel(progress.ActualLevel);
        if (Input.GetKeyDown(KeyCode.Return)) beacon.PlayLevel();
    }
}
