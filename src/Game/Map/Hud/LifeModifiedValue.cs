namespace Noxa;

/// <summary>The lives that are seen: rewards on their way are still missing.</summary>
public sealed class LifeModifiedValue : ModifiedIntValue
{
    /// <summary>For whoever shows them beside the map's counter.</summary>
    public static int Shown
    {
        get
        {
            var lives = new LifeModifiedValue();
            lives.UpdateModifiers(MapUiController.HudElementType.Life);
            return Math.Max(0, lives.GetTargetValue());
        }
    }

    public override int GetBaseValue() => Player.instance?.Lives ?? 0;

    /// <summary>Lives beyond the full number are held back only while it is full.</summary>
    public override void UpdateModifiers(MapUiController.HudElementType elementType)
    {
        Modifiers ??= [];
        Modifiers.Clear();
        if (MapUiController.instance is not { } controller || Player.instance is not { } player) return;
        foreach (var modifier in controller.GetModifiers(elementType))
        {
            bool counts = (MapUiController.HudLifeType)modifier.Id switch
            {
                MapUiController.HudLifeType.AddLife => true,
                MapUiController.HudLifeType.ExtraLife => player.Lives == player.MaxLives,
                _ => false,
            };
            if (counts) Modifiers.Add(modifier);
        }
    }
}
