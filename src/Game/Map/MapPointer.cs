/*
 * On each Update it looks up the MapTarget under the pointer, ends the hover on the old target
 * before starting it on the new one, and shrinks a pressable target when the button goes down.
 * While the flow is busy or the pointer is over the UI, nothing counts as found, so hover and
 * press both end. Disabling the component also undoes a press.
 */
using System.Numerics;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells things on the map when the pointer comes over them, and makes them give way under it while it is pressed.</summary>
public sealed class MapPointer : Component
{
    private const float PressedScale = 0.94f;

    public Camera MapCamera = null!;

    private MapTarget? under;
    private Transform? pressed;
    private Vector3 formerScale;

    protected override void Update()
    {
        bool isFree = Flow.instance is not { IsBusy: true } && EventSystem.Current?.IsPointerOverUi() != true;
        var now = isFree ? MapTarget.Find(Flat(MapCamera.ScreenToWorld(Input.mousePosition))) : null;
        // Undone before a new press is taken, since Press would otherwise store the shrunken scale
        // as the former one.
        if (pressed is not null && (!Input.GetMouseButton(0) || !ReferenceEquals(now?.Transform, pressed))) Release();
        if (!ReferenceEquals(now, under))
        {
            if (under.IsAlive()) under.GetComponent<IMapHover>()?.EndHover();
            under = now;
            under?.GetComponent<IMapHover>()?.StartHover();
        }
        if (under is not null && Input.GetMouseButtonDown(0) && under.GetComponent<IMapHover>() is { CanBePressed: true })
            Press(under.Transform);
    }

    protected override void OnDisable() => Release();

    private void Press(Transform thing)
    {
        (pressed, formerScale) = (thing, thing.LocalScale);
        thing.LocalScale = formerScale * PressedScale;
    }

    private void Release()
    {
        if (pressed.IsAlive()) pressed.LocalScale = formerScale;
        pressed = null;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
