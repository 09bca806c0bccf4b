using System.Numerics;

namespace Noxa;

/// <summary>Finds room beside a pin, so that whoever stands there hides no other level.</summary>
internal static class PinSurroundings
{
    private const int Neighbours = 4;
    private const float StepDegrees = 10;
    private const int MostSteps = 12;

    /// <summary>A pin with its stars, which lie over its upper edge.</summary>
    private const float PinRadius = 0.46f, PinRaise = 0.08f;

    /// <summary>How bad it is to be cut by the window's edge.</summary>
    private const float EdgeWeight = 2;

    /// <summary>A step aside must uncover at least this much.</summary>
    private const float StepCost = 0.012f;

    /// <summary>Something round that should stay in sight.</summary>
    /// <param name="Place">Seen from the map's root.</param>
    /// <param name="Radius">In world units.</param>
    /// <param name="Weight">How bad it is to cover it; 1 for a pin.</param>
    public readonly record struct Thing(Vector2 Place, float Radius, float Weight = 1);

    /// <param name="pins">Of all levels.</param>
    /// <param name="level">Its neighbours count.</param>
    /// <param name="joint">What the visitor swings around.</param>
    /// <param name="wanted">From there to the visitor's middle, where nothing is in the way.</param>
    /// <param name="radius">Of the visitor.</param>
    /// <param name="others">What stands there beside the pins.</param>
    /// <returns>Degrees by which to swing, counter-clockwise.</returns>
    public static float FindTurn(MapLevelPins pins, Level level, Vector2 joint, Vector2 wanted, float radius,
        ReadOnlySpan<Thing> others = default)
    {
        var (best, lowest) = (0f, float.MaxValue);
        for (int step = -MostSteps; step <= MostSteps; step++)
        {
            var place = joint + Turn(wanted, step * StepDegrees);
            float inwards = MapCameraProjectionController.KeepInView(place.X, 2 * radius) - place.X;
            float cost = Math.Abs(step) * StepCost + EdgeWeight * Math.Abs(inwards);
            foreach (var thing in others) cost += Covered(thing, place, radius);
            for (int number = Math.Max(1, level.ToInt() - Neighbours); number <= level.ToInt() + Neighbours; number++)
                if (number != level.ToInt() && pins.GetPinWorldPos(new Level(number)) is var pin && pin != Vector3.Zero)
                    cost += Covered(new Thing(new Vector2(pin.X, pin.Y + PinRaise), PinRadius), place, radius);
            if (cost < lowest) (best, lowest) = (step * StepDegrees, cost);
        }
        return best;
    }

    public static Vector2 Turn(Vector2 way, float degrees) =>
        Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    private static float Covered(Thing thing, Vector2 place, float radius) =>
        thing.Weight * Math.Max(0, thing.Radius + radius - Vector2.Distance(thing.Place, place));
}
