using System.Numerics;

namespace Noxa;

/// <summary>Finds room beside a pin, so that whoever or whatever stands there hides no other level.</summary>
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

    /// <summary>What a sign covers of its width: its corners are round.</summary>
    private const float SolidPart = 0.84f;

    /// <summary>A sign may stand a little farther from its pin than it wants to.</summary>
    private static readonly float[] SignReaches = [1, 1.1f, 1.2f];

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

    /// <param name="pin">What the sign belongs to.</param>
    /// <param name="wanted">From there to the sign's middle, where nothing is in the way.</param>
    /// <param name="size">The sign's width and height.</param>
    /// <param name="others">What it must not cover.</param>
    /// <returns>From the pin to the nearest place where it covers nothing, or as little as may be.</returns>
    public static Vector2 FindRoom(Vector2 pin, Vector2 wanted, float size, ReadOnlySpan<Thing> others)
    {
        var (best, lowest) = (wanted, float.MaxValue);
        for (int step = 0; step <= 2 * MostSteps; step++)
            foreach (float reach in SignReaches)
            {
                var place = pin + reach * Turn(wanted, (step % 2 == 0 ? step : -step - 1) / 2 * StepDegrees);
                place.X = MapCameraProjectionController.KeepInView(place.X, size);
                float cost = 0;
                foreach (var thing in others)
                {
                    var aside = Vector2.Max(Vector2.Abs(thing.Place - place) - new Vector2(SolidPart * size / 2), Vector2.Zero);
                    cost += thing.Weight * Math.Max(0, thing.Radius - aside.Length());
                }
                if (cost == 0) return place - pin;
                if (cost < lowest) (best, lowest) = (place - pin, cost);
            }
        return best;
    }

    public static Vector2 Turn(Vector2 way, float degrees) =>
        Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    private static float Covered(Thing thing, Vector2 place, float radius) =>
        thing.Weight * Math.Max(0, thing.Radius + radius - Vector2.Distance(thing.Place, place));
}
