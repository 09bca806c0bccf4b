/*
 * Supplies the whole seconds of unlimited lives left, or 0 without a player, plus rewards held
 * back.
 */
namespace Noxa;

/// <summary>Seconds for which losing costs no lives.</summary>
public sealed class ImmortalityModifiedValue : LifeRegenerationModifiedValue
{
    public override int GetBaseValue() => (int)(Player.instance?.ImmortalityTimeLeftInSeconds ?? 0);

    public override void UpdateModifiers(MapUiController.HudElementType elementType)
    {
        // Refilled from scratch each time, keeping only entries whose Id marks immortality.
        Modifiers ??= [];
        Modifiers.Clear();
        foreach (var modifier in MapUiController.instance?.GetModifiers(elementType) ?? [])
            if (modifier.Id == (int)MapUiController.HudLifeType.Immortality) Modifiers.Add(modifier);
    }
}
