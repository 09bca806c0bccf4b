using System.Numerics;

namespace Noxa;

/// <summary>Puts an episode's pins in their places. They sleep until all of them are there.</summary>
public sealed class LevelPinSpawner : Component
{
    /// <summary>Seconds from one pin's entrance to the next, beginning at the player.</summary>
    private const float EntranceDelay = 0.035f;

    /// <summary>Pins farther from the player are out of sight, and have to be there when the map is scrolled to them.</summary>
    private const int Sight = 10;

    public Template Template = null!;

    /// <summary>In the order of the levels.</summary>
    public Vector3[] Positions = [];

    public Level StartingLevel;

    public void Configure()
    {
        int player = PlayerProgress.instance?.ActualLevel.ToInt() ?? 1;
        for (int i = 0; i < Positions.Length; i++)
        {
            var pin = Template.Make();
            var level = new Level(StartingLevel.ToInt() + i);
            pin.Name = $"Level{level}Pin";
            pin.Transform.LocalPosition = Positions[i];
            pin.GetComponentInChildren<LevelPinConfigurator>(includeInactive: true)!.Level = level;
            int distance = Math.Abs(level.ToInt() - player);
            if (!MapController.IsShown && distance <= Sight) pin.GetComponent<PinPop>()?.Enter(EntranceDelay * distance);
            pin.Transform.SetParent(Transform, keepWorldPlace: false);
        }
        SceneObject.Active = true;
    }
}
