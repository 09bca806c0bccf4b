/*
 * Sets the map root's local height to the bottom safe inset, scaled by MapLayout.Unit, plus the
 * controller's MapOffsetY, or 0 without a controller; Fit does this only once a notch size is
 * reported.
 */
using System.Numerics;

namespace Noxa;

/// <summary>Raises the map above what a phone's lower edge takes away.</summary>
public sealed class MapNotchFitter : PortraitFitter
{
    public SceneObject? MapRootObject;
    public MapController? MapController;

    public void SetupScreen()
    {
        if (!MapRootObject.IsAlive()) return;
        float inset = NotchConfigurator.GetSafeInsetBottomInPixels(Orientation) * MapLayout.Unit;
        MapRootObject.Transform.LocalPosition = new Vector3(0, inset + (MapController?.MapOffsetY ?? 0), 0);
    }

    protected override void Fit()
    {
        if (NotchConfigurator.HasNotchSizeReported) SetupScreen();
    }
}
