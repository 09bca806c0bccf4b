using System.Numerics;

namespace Noxa;

/// <summary>Raises the map's root as far as its controller says. A browser has no edge to keep clear of.</summary>
public sealed class MapPositionSetter : Component
{
    public MapController? MapController;
    public SceneObject? MapRoot;

    protected override void Start()
    {
        if (Platform.IsWeb || !MapController.IsAlive() || !MapRoot.IsAlive()) return;
        MapRoot.Transform.LocalPosition = new Vector3(MapRoot.Transform.LocalPosition.X, MapController.MapOffsetY, 0);
    }
}
