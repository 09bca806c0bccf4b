using System.Numerics;

namespace Noxa;

/// <summary>Makes a thing on the map feel the pointer.</summary>
public sealed class MapTarget : Component
{
    /// <summary>In the object's own space.</summary>
    public Rect Area;

    /// <summary>Carries the area along when it moves within the object.</summary>
    public Transform? Joint;

    /// <summary>Of several things under the pointer the one with the highest order gets it.</summary>
    public int Order;

    /// <summary>What lies under a point of the map, or nothing.</summary>
    public static MapTarget? Find(Vector2 worldPoint)
    {
        MapTarget? found = null;
        foreach (var target in World.Current.Track<MapTarget>())
            if ((found is null || target.Order >= found.Order) && target.Covers(worldPoint)) found = target;
        return found;
    }

    private bool Covers(Vector2 worldPoint) =>
        Matrix3x2.Invert((Joint ?? Transform).WorldMatrix, out var toOwn) && Area.Contains(Vector2.Transform(worldPoint, toOwn));
}
