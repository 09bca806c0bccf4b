using System.Numerics;

namespace Noxa;

/// <summary>Where each level's pin stands, seen from the map's root.</summary>
public sealed class MapLevelPins : DataAsset
{
    /// <summary>In the order of the levels.</summary>
    public Vector3[]? PinWorldPositions;

    /// <summary>The origin for a level without a pin.</summary>
    public Vector3 GetPinWorldPos(Level level) =>
        PinWorldPositions is { } places && level.ToInt() is var number && number >= 1 && number <= places.Length
            ? places[number - 1] : Vector3.Zero;
}
