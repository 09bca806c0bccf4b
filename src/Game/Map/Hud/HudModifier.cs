namespace Noxa;

/// <summary>Holds a counter of the map back, as long as its reward is still on the way.</summary>
/// <param name="Id">A <see cref="MapUiController.HudLifeType"/> for lives, 0 elsewhere.</param>
/// <param name="Value">Added to what the counter reads.</param>
public readonly record struct HudModifier(int Id, int Value)
{
    public static HudModifier Empty => default;
}
