using System.Numerics;

namespace Noxa;

/// <summary>Puts an episode's pins in their places. They sleep until all of them are there.</summary>
public sealed class LevelPinSpawner : Component
{
    /// <summary>Seconds from one pin's entrance to the next, beginning at the player.</summary>
    private const float EntranceDelay = 0.035f;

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
            pin.GetComponent<PinPop>()?.Enter(EntranceDelay * Math.Abs(level.ToInt() - player));
            pin.Transform.SetParent(Transform, keepWorldPlace: false);
        }
        SceneObject.Active = true;
    }
}
